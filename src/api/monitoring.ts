import { get, postForm, type Fields } from './call'

/** A company or executive that the user monitors. */
export interface MonitorItem {
  id: string
  type: 'ent' | 'per'
  entityName: string
  /** Of an executive: the number of the identity card. */
  entityId?: string
  /** 2: expired. */
  monitorState: number
  startDate: string
  endDate: string
}

export interface MonitorChangeReply {
  /** 1 and 2: done; -1: wrong request; -10 and -11: the list is full; anything else failed. */
  code: number
  msg?: string
  /** Objects that are monitored now, and how many more can be without paying. */
  monitorSummary?: { totalCount: number; monitorCouponCount?: number }
}

export const monitoring = {
  monitorSearch: get<Fields>('monitor/search'),
  checkMonitor: get<{ name: string; keyType: 'ent' }, { state: number; idMonitor?: string }>('monitor/check'),
  getMonitorList: get<
    { keywords: string; page: number; limit: number },
    { records: MonitorItem[]; total: number }
  >('monitor/monitorList'),
  changeList: postForm<Fields>('monitor/changeList'),
  monitorCount: get<Fields>('monitor/monitorCount'),
  pushEmailSet: get<Fields>('monitor/pushEmailSet'),
  getNotifySetting: get('monitor/getNotifySetting'),
  dimensionRule: get<Fields>('monitor/dimensionRule'),
  readChange: get<Fields>('monitor/readChange'),
  addMonitorNew: postForm<{ entityName: string; keyType: 'ent' }, MonitorChangeReply>('monitor/addMonitor'),
  batchAddMonitorNew: postForm<Fields>('monitor/batchAddMonitor'),
  renewalMonitorNew: postForm<Fields>('monitor/renewalMonitor'),
  /** `ids`: one or several, separated by ",". */
  delMonitorNew: postForm<{ ids: string }, MonitorChangeReply>('monitor/delMonitor'),
}
