import { config, miniProgramId } from '@/config'
import { promptUi } from '@/platform/prompt-ui'
import { wechatShare } from '@/platform/wechat-share'
import { appendQueryStr } from './util'

export const wechatMissing = '请安装微信'

/** Opens a page of the service's WeChat mini program, which answers through the launch arguments. */
export async function launchMiniProgram(page: string, query: Record<string, string>, onLaunch = () => {}) {
  if (!(await wechatShare.isInstalled())) {
    promptUi.toast(wechatMissing)
    return
  }
  onLaunch()
  await wechatShare.launchMiniProgram({
    id: miniProgramId,
    path: appendQueryStr(page, query),
    type: config.appEnv === 'prod' ? 0 : 2,
  })
}
