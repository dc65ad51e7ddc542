import { get, postForm, type Fields } from './call'

export interface NoticeInfo {
  title: string
  content: string
  /** 1 forced update, 2 optional update, 3 plain notice, 4 announcement with a link. */
  type: number
  /** 1: the update comes from the download page in the browser. */
  updateType?: number
  downUrl?: string
  versionName?: string
  /** What an announcement shows: a path of the mobile site or an address. */
  routeUrl?: string
}

interface DefaultFlags {
  tabBarType?: string
  showContactMoreText?: string
}

/** A picture on the home page. Only rows with the state 1 are shown. */
export interface BannerItem {
  imagePath: string
  /** A page of the app, or one of the home page's own actions. */
  toPath: string
  state: string | number
}

/** Settings, notices and versions of the service. */
export const service = {
  getDefaultCfg: get<void, DefaultFlags>('guest/cfg/getDefault'),
  getCfgValue: get<{ cfgName: string; versionCode?: number | string }, string>('guest/cfg/getCfg'),
  isMaintaining: get<{ app_fromPlatform: string; app_env: string; device: string }>('isMaintaining'),
  getUpdateVersion: get<Fields>('/user/updateVersion'),
  queryNotice: get<{ checkUpdate: number; versionCode: number | string }, NoticeInfo | undefined>(
    'queryNotice',
  ),
  getBannerList: postForm<void, BannerItem[]>('user/getBannerList'),
  checkHistoryGuest: get<void, { isHistoryGuest: boolean }>('user/checkHistoryGuest'),
  testWubai: get<Fields>('test/wubai'),
  testFailure: get<Fields>('test/testFailure'),
  checkVersion: get<Fields>('guest/cfg/checkVersion'),
  queryLastVersion: get<Fields>('guest/cfg/lastVersion'),
  checkUpdate: postForm<Fields>('guest/cfg/checkUpdate'),
  getCurrentApi: get<Fields>('getCurrentApi'),
  getCurrentCfgVal: get<Fields>('getCurrentCfgVal'),
  shiftApi: postForm<Fields>('shiftApi'),
  updateMaintainCfg: postForm<Fields>('updateMaintainCfg'),
}
