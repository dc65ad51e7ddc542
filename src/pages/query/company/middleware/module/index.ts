import type { Component } from 'vue'
import { laterComponent } from '@/platform/later-component'

/** What the list page shows a dimension with. Pairs of current and past records share one module. */
const listModules: Record<string, () => Promise<Component>> = {
  app_miniprogram: () => import('./app_miniprogram.vue'),
  ent_benefic: () => import('./ent_benefic.vue'),
  change_history: () => import('./change_history.vue'),
}

export const listModule = (component: string, isPair: boolean) => {
  const load = isPair ? () => import('./record-tabs.vue') : listModules[component]
  return load && laterComponent(load as () => Promise<Component>)
}
