import { get, postForm } from './call'

/** A company or executive that the user monitors. */
export interface MonitorItem {
  id: string
  type: MonitorKind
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
  monitorSummary?: { totalCount: number; monitorCouponCount?: number | null }
}

/** Something that happened to a company or executive whom the user monitors. */
export interface MonitorChange {
  id: string
  /** 0: unread. */
  readState: number
  entityName: string
  /** "1" risk, "2" warning, "3" notice. */
  level: string
  levelStr: string
  changeType: string
  createTime: string
  /** The key facts by their labels. */
  showFields: Record<string, string>
  /** Whether there is more to read than the key facts. */
  showDetail: boolean
  /** 1: `result` holds values; 2: what they were before and after. */
  column: number
  result: Record<string, string | { before?: string; after?: string }>
}

export type MonitorKind = 'ent' | 'per'

export interface ChangeRequest {
  page: number
  limit: number
  keywords: string
  queryType: MonitorKind
  level: string
  /** Day, week or month: "cd", "cw" and "cm" the current one, "pw" and "pm" the one before. */
  timeType: string
  readState: string
  /** Keys of dimensions, separated by ",". */
  selectDimensionRules: string
}

/** A kind of change that the feed can be narrowed to. */
export interface MonitorDimensionRule {
  dataType: string
  category: string
  dataName: string
}

export interface MonitorSearchReply {
  ENTERPRISES?: { ENTNAME: string; existsMonitor: boolean }[]
  TOTALCOUNT: number
  /** "0": no page follows. */
  ISMORE: string
}

export interface NotifySetting {
  /** 1: changes are sent by mail. */
  pushEmail: number
  email?: string
  pushTimeType?: string
}

export const monitoring = {
  /** Pages count from 0. */
  monitorSearch: get<{ keywords: string; page: number; size: number }, MonitorSearchReply>('monitor/search'),
  checkMonitor: get<{ name: string; keyType: 'ent' }, { state: number; idMonitor?: string }>('monitor/check'),
  getMonitorList: get<
    { keywords: string; page: number; limit: number },
    { records: MonitorItem[]; total: number }
  >('monitor/monitorList'),
  changeList: postForm<ChangeRequest, { records: MonitorChange[] }>('monitor/changeList'),
  /** How many monitored names hold the keywords. */
  monitorCount: get<{ keywords: string; queryType: MonitorKind }, number>('monitor/monitorCount'),
  pushEmailSet: get<{ isPushEmail: number; email: string; timeType: string }>('monitor/pushEmailSet'),
  getNotifySetting: get<void, NotifySetting>('monitor/getNotifySetting'),
  /** By the titles of their groups. */
  dimensionRule: get<{ queryType: MonitorKind }, Record<string, MonitorDimensionRule[]>>(
    'monitor/dimensionRule',
  ),
  readChange: get<{ id: string }>('monitor/readChange'),
  addMonitorNew: postForm<{ entityName: string; keyType: 'ent' }, MonitorChangeReply>('monitor/addMonitor'),
  /** `keyItems`: JSON text of a list of names, with `entityId` for an executive's identity card. */
  batchAddMonitorNew: postForm<{ keyItems: string; keyType: MonitorKind }, MonitorChangeReply>(
    'monitor/batchAddMonitor',
  ),
  renewalMonitorNew: postForm<{ ids: string }, MonitorChangeReply>('monitor/renewalMonitor'),
  /** `ids`: one or several, separated by ",". */
  delMonitorNew: postForm<{ ids: string }, MonitorChangeReply>('monitor/delMonitor'),
}
