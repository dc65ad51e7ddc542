import { config } from '@/config'
import { installPackage, installsPackages, restart, startNewest } from '@/platform/app-runtime'
import { appVersion } from '@/platform/device-probe'
import { httpTransport } from '@/platform/http-transport'
import { localStore } from '@/platform/local-store'
import { promptUi } from '@/platform/prompt-ui'
import { logFailure } from './log'
import { sleepTimer } from './timing'
import { dateUtils } from './util'

let versionName = ''
export function getCurrentVersion() {
  if (!versionName) {
    versionName = appVersion.name
    void localStore.setLater('app_version', versionName)
  }
  return versionName
}

let versionCode = 0
export function getCurrentVersionCode() {
  if (!versionCode) {
    versionCode = appVersion.code
    void localStore.setLater('app_versionCode', versionCode)
  }
  return versionCode
}

let channel = ''
/** The distribution channel; the one that installed the app first stays. */
export function getAppFromPlatform() {
  channel ||= localStore.get('app_fromPlatform')
  if (!channel) {
    channel = config.appFromPlatform
    void localStore.setLater('app_fromPlatform', channel)
  }
  return channel
}

export function updateStorageVersion() {
  getCurrentVersionCode()
  getCurrentVersion()
  getAppFromPlatform()
}

const skipKey = 'app_skip_next_version'
const today = () => dateUtils.formatDay(new Date())

/** The user put today's update off. */
export const skipNextVersion = () => localStore.set(skipKey, today())

/** 2 on the day on which the user put the update off, else 0. */
export function getCheckUpdateState() {
  if (localStore.get(skipKey) === today()) return 2
  localStore.set(skipKey, '')
  return 0
}

/**
 * Fetches and installs a package; tells the progress in percent and whether it failed. Where no package can be
 * installed, the newest app starts.
 */
export async function installNewVersion(
  url: string | undefined,
  onInstallFailed?: () => void,
  onDownloadFailed?: () => void,
  onProgress?: (percent: number) => void,
) {
  const failDownload = () => {
    promptUi.toast('更新失败')
    onDownloadFailed?.()
  }
  if (!installsPackages) return startNewest().catch(failDownload)
  if (!url) {
    promptUi.toast('更新失败')
    return
  }
  let file: Blob
  try {
    const download = await httpTransport.download(url, onProgress)
    if (download.status !== 200) return failDownload()
    file = download.file
  } catch (error) {
    logFailure('下载失败', error)
    return failDownload()
  }
  promptUi.showLoading('文件安装中...')
  try {
    await installPackage(file)
    promptUi.hideLoading()
    restart()
  } catch (error) {
    logFailure('安装失败', error)
    promptUi.hideLoading()
    promptUi.toast({ title: '安装失败!', icon: 'error' })
    onInstallFailed?.()
  }
}

interface AssetVersion {
  value: string | number
}

let assetVersion: AssetVersion | undefined
let fetching: Promise<AssetVersion> | undefined

async function fetchAssetVersion() {
  try {
    const { status, body } = await httpTransport.request({ url: `${config.urlMobile}/static/version.json` })
    if (status !== 200 || !(body as AssetVersion | null)?.value) throw new Error(`版本文件 ${status}`)
    assetVersion = body as AssetVersion
  } catch (error) {
    logFailure('版本文件', error)
    assetVersion = { value: Date.now() }
  }
  return assetVersion
}

/** How long a second caller waits for the version before it goes on without. */
const patience = 8200

/** The version of the site's pictures, which is added to their addresses. */
export async function getVersion(): Promise<AssetVersion> {
  if (assetVersion) return assetVersion
  if (!fetching) return (fetching = fetchAssetVersion())
  const late = sleepTimer(patience).then(() => (assetVersion ??= { value: 'first' }))
  return Promise.race([fetching, late])
}
