import { toggleOrientation } from '@/common/device'
import { logFailure } from '@/common/log'
import { forgetLogin } from '@/common/login'
import { plusStatistic, type StatParams } from '@/common/statistics'
import { isWebAddress } from '@/common/web-address'
import { askForFrame, resumeForFrame } from '@/components/qh-ai-robot/answers'
import { leaveToOtherDevice } from '@/hooks/other-device'
import { evokePermissionSetting } from '@/hooks/permissions'
import { httpTransport } from '@/platform/http-transport'
import { localStore } from '@/platform/local-store'
import { mediaAccess } from '@/platform/media-access'
import { pageStack } from '@/platform/page-stack'
import { promptUi } from '@/platform/prompt-ui'
import { wechatShare } from '@/platform/wechat-share'

/** Fetches a picture for the album or a chat and tells what became of it. */
async function withPicture(url: string, use: (file: Blob) => Promise<unknown>, done: string, failed: string) {
  let picture: { status: number; file: Blob }
  try {
    if (!isWebAddress(url)) throw new Error('不是网页地址')
    picture = await httpTransport.download(url)
  } catch (error) {
    logFailure('图片下载', error)
    promptUi.toast('下载失败')
    return
  }
  if (picture.status !== 200) {
    promptUi.toast('图片下载失败')
    return
  }
  try {
    await use(picture.file)
    promptUi.toast({ title: done, icon: 'success' })
  } catch (error) {
    logFailure(failed, error)
    if (String(error).includes('access')) evokePermissionSetting()
    promptUi.toast(failed)
  }
}

const saveImageToPhotosAlbum = (url: string) =>
  withPicture(url, (file) => mediaAccess.saveImage(file), '保存成功', '保存失败')

const shareImageToWechat = (url: string) =>
  withPicture(url, (file) => wechatShare.shareImage(file), '分享成功', '分享失败')

/** What the app does with each message of a hosted page; any other message is ignored. */
export const reactions = {
  risk_orderNo: ({ data }: { data: unknown }) => localStore.set('risk_orderNo', data),
  plusStatistic: ({ message }: { message?: { type: string; evt: StatParams } }) =>
    message && plusStatistic(message.type, message.evt),
  setScreenOrientation: ({ options }: { options?: { orientation?: boolean } }) =>
    toggleOrientation(options?.orientation === true),
  saveImageToPhotosAlbum: ({ imageUrl }: { imageUrl: string }) => saveImageToPhotosAlbum(imageUrl),
  shareImageToWechat: ({ imageUrl }: { imageUrl: string }) => shareImageToWechat(imageUrl),
  logout() {
    forgetLogin(['user', 'token'])
    pageStack.switchTab('/pages/me/me')
  },
  askAssistant: askForFrame,
  resumeAnswer: resumeForFrame,
  otherDevicesAuth: () => leaveToOtherDevice(),
}
