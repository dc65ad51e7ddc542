import type { Component } from 'vue'
import LoadingFtp from '@/components/loading-ftp/loading-ftp.vue'
import { getRenderInfo } from '@/hooks/risk'
import { laterComponent } from '@/platform/later-component'
import type { MiddlewareDataSource } from '../risk-rows'

/** What the list page shows a dimension with. Pairs of current and past records share one module. */
const listModules: Record<string, () => Promise<Component>> = {
  app_miniprogram: () => import('./app_miniprogram.vue'),
  ent_benefic: () => import('./ent_benefic.vue'),
  change_history: () => import('./change_history.vue'),
}

/** What the page of one record shows it with, where that is more than fields. */
export const recordModules: Record<string, Component | undefined> = {
  ent_benefic: laterComponent(() => import('./ent_benefic_card.vue')),
  risk_graph: laterComponent(() => import('./risk_graph/detail.vue')),
}

export const listModule = (component: string, isPair: boolean) => {
  const load = isPair ? () => import('./record-tabs.vue') : listModules[component]
  return load && laterComponent(load as () => Promise<Component>, LoadingFtp)
}

/** The module that shows a dimension, with all that it needs to know. */
export function openModule(option: Partial<MiddlewareDataSource> & { personid?: string }) {
  const info = getRenderInfo(option.dataType ?? '')
  const dataSource: MiddlewareDataSource = {
    ...option,
    ...info,
    type: Number(option.type) || (option.personid ? 1 : 2),
    id: option.id ?? option.personid ?? option.entid,
  }
  return { module: listModule(info.component, Boolean(info.refs)), dataSource }
}
