import { isSample } from './sample-mode'

export interface SharedPage {
  /** A chat, or the moments of the user's friends. */
  scene: 'WXSceneSession' | 'WXSceneTimeline'
  title: string
  summary: string
  imageUrl: string
  href: string
}

interface MiniProgram {
  /** The program's WeChat id. */
  id: string
  /** Its page with the query. */
  path: string
  /** 0 the released version, 2 the trial version. */
  type: 0 | 2
}

const simulated = () => import('./simulated/wechat')

/** The phone's own share window knows every app; without one there is only WeChat, if at all. */
async function share(data: ShareData, scene?: SharedPage['scene']) {
  if (navigator.canShare?.(data)) await navigator.share(data)
  else if (!isSample || !(await (await simulated()).askShare(data, scene)))
    throw new Error('Nothing was shared')
}

export const wechatShare = {
  isInstalled: async () => isSample && (await simulated()).isInstalled(),

  sharePage: ({ scene, title, summary, href }: SharedPage) =>
    share({ title, text: summary, url: href }, scene),

  shareImage(picture: Blob) {
    const name = `lanxi.${picture.type.split('/')[1] ?? 'png'}`
    return share({ files: [new File([picture], name, { type: picture.type })] }, 'WXSceneSession')
  },

  /** Opens a mini program of WeChat. It answers through the launch arguments. */
  async launchMiniProgram(program: MiniProgram) {
    if (isSample && (await wechatShare.isInstalled())) await (await simulated()).openMiniProgram(program.path)
    else throw new Error('WeChat is not installed')
  },
}
