/** Addresses and switches that differ between the service's environments. */
interface EnvConfig {
  /** Distribution channel of the build. */
  appFromPlatform: string
  appEnv: 'test' | 'uat' | 'prod' | 'sim'
  /** Ends with "/", like the other two web addresses. */
  urlApi: string
  urlWeb: string
  urlAsset: string
  /** The mobile web site, without a "/" at its end. */
  urlMobile: string
  urlAppDownload: string
  urlAppDownloadAndroid: string
  urlAppDownloadIos: string
  /** 1 shows the entry of the enterprise report, or of the relation graph, on the company page. */
  showReport: number
  showRelation: number
  apkDownloadUrl: string
}

/** Addresses that start with "/" stand on the host that serves the app. */
const here = (address: string) => (address.startsWith('/') ? location.origin + address : address)

const settings = import.meta.env

/** The app's page in the stores, to which phones of every brand are sent. */
const store = settings.VITE_STORE_ANDROID ?? 'https://app.lanxi.example/android'

/** The place that the lists' adverts were sold for. */
export const adPlacement = settings.VITE_AD_PLACEMENT ?? 'lanxi-feeds'

interface Hosts {
  api: string
  web: string
  mobile: string
}

/** The production addresses may be set when the app is built; the others are test hosts. */
const hosts = {
  production: {
    api: settings.VITE_URL_API ?? '/api/',
    web: settings.VITE_URL_WEB ?? '/web/',
    mobile: settings.VITE_URL_MOBILE ?? '/h5',
  },
  test: {
    api: 'https://test.lanxi.example/api/',
    web: 'https://test.lanxi.example/web/',
    mobile: 'https://test.lanxi.example/h5',
  },
}

function record(
  names: Pick<EnvConfig, 'appFromPlatform' | 'appEnv'>,
  { api, web, mobile }: Hosts,
  shareTo = '?shareTo=weixin',
): EnvConfig {
  const urlMobile = here(mobile)
  return {
    ...names,
    urlApi: here(api),
    urlWeb: here(web),
    urlAsset: `${urlMobile}/static/`,
    urlMobile,
    urlAppDownload: `${urlMobile}/pages/share/download/download`,
    urlAppDownloadAndroid: store + shareTo,
    urlAppDownloadIos: 'https://app.lanxi.example/ios',
    showReport: 1,
    showRelation: 1,
    apkDownloadUrl: 'https://app.lanxi.example/lanxi.apk',
  }
}

const environments = {
  dev: record(
    { appFromPlatform: 'xiaomi', appEnv: 'test' },
    { ...hosts.test, api: 'https://dev.lanxi.example/' },
  ),
  uat: record({ appFromPlatform: 'xiaomi', appEnv: 'uat' }, hosts.test),
  prod: record({ appFromPlatform: 'tencent', appEnv: 'prod' }, hosts.production, ''),
  sim: record(
    { appFromPlatform: 'xiaomi', appEnv: 'sim' },
    { ...hosts.production, web: settings.VITE_URL_MAIN_WEB ?? '/' },
  ),
}

export const config = environments[settings.VITE_ENV ?? 'prod']

/** Where the pictures of the news stand; ends with "/". */
export const newsPictures: string = settings.VITE_NEWS_PICTURES ?? `${config.urlApi}news/picture/`

/** The form of a survey service. */
export const questionnaire: string = settings.VITE_QUESTIONNAIRE ?? `${config.urlApi}guest/questionnaire`

/** Number of the report that shows users what they get. */
export const sampleReport: string = settings.VITE_SAMPLE_REPORT ?? 'WEB-SAMPLE'

const [orderNo, ...names] = settings.VITE_SAMPLE_RELATION?.split(',') ?? []

/** The order and companies of a relation graph that shows users what they get. Some builds have none. */
export const sampleRelation = orderNo ? { orderNo, names } : undefined

/** Who runs the service, as the agreements name them. */
export const operator = {
  company: '杭州澜汐数据科技有限公司',
  registeredAddress: '浙江省杭州市滨江区澜汐路1号',
  officeAddress: '浙江省杭州市滨江区澜汐路1号8层',
  email: 'service@lanxi.example',
}

/** How users reach the people behind the service. */
export const contactText: string = settings.VITE_CONTACT ?? `邮箱：${operator.email}`

/** WeChat id of the service's mini program. */
export const miniProgramId: string = settings.VITE_MINI_PROGRAM ?? ''
