import { config } from '@/config'
import { wechatShare, type SharedPage } from '@/platform/wechat-share'
import { log, logFailure } from './log'

/** Shares a page of the mobile site. Picture and link are paths below the site's own addresses. */
export async function shareWx({ imageUrl, href, ...page }: SharedPage) {
  try {
    await wechatShare.sharePage({
      ...page,
      imageUrl: config.urlAsset + imageUrl,
      href: config.urlMobile + href,
    })
    log('分享成功', href)
  } catch (error) {
    logFailure('分享失败', error)
    throw error
  }
}
