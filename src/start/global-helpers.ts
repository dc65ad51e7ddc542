import type { App } from 'vue'
import { authStore } from '@/common/auth-store'
import { bus } from '@/common/bus'
import { $lx } from '@/common/lanxi'
import { hideLoading, showLoading } from '@/common/loading'
import { $api, globalRequest } from '@/common/request'
import { config } from '@/config'
import { $auth } from '@/hooks/auth'

const helpers = {
  $store: { auth: authStore },
  $request: { globalRequest },
  $api,
  $lx,
  $url: config.urlApi,
  $lxConfig: config,
  $showLoading: showLoading,
  $hideLoading: hideLoading,
  $auth,
  $eventBus: bus,
}

type Helpers = typeof helpers

declare module 'vue' {
  // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- adds the helpers to every template
  interface ComponentCustomProperties extends Helpers {}
}

/** What every template reaches by name. */
export const globalHelpers = {
  install: (app: App) => void Object.assign(app.config.globalProperties, helpers),
}
