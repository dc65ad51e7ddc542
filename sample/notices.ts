import type { NoticeInfo } from '../src/api/service'

const packageUrl = '/api/file/lanxi.apk'

/** One notice of each type, by the name under which the setting `NOTICE` brings it: `NOTICE=update npm start`. */
const notices: Record<string, NoticeInfo> = {
  'forced-update': {
    type: 1,
    title: '请更新到新版本',
    content: '当前版本已停止服务，请更新后继续使用。',
    versionName: '5.0.0',
    downUrl: packageUrl,
  },
  update: {
    type: 2,
    title: '发现新版本5.0.0',
    content: '1. 企业主页打开更快<br>2. 修复了一些问题',
    versionName: '5.0.0',
    downUrl: packageUrl,
  },
  notice: {
    type: 3,
    title: '服务通知',
    content: '7月1日0:00至2:00进行系统维护，<b>期间无法查询</b>，请您提前安排。',
  },
  link: {
    type: 4,
    title: '个人信息清单',
    content: '您现在可以查看澜汐收集了您的哪些信息。',
    routeUrl: '/pages/user/setting/privacy/index',
  },
}

const postponed = '2'

/** A user who put an update off is asked again the next day. */
export function currentNotice(checkUpdate: string) {
  const notice = notices[process.env.NOTICE ?? '']
  return notice?.type === 2 && checkUpdate === postponed ? undefined : notice
}
