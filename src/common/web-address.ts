import { config } from '@/config'

function originOf(address: string) {
  try {
    const { protocol, origin } = new URL(address)
    return protocol === 'http:' || protocol === 'https:' ? origin : undefined
  } catch {
    return undefined
  }
}

/** Addresses that come from data open only when they are web addresses. */
export const isWebAddress = (address: string) => originOf(address) !== undefined

const ownOrigins = new Set([config.urlApi, config.urlWeb, config.urlAsset, config.urlMobile].map(originOf))

/** Whether the service itself answers there: only then may the address carry the login. */
export const isOwnAddress = (address: string) => {
  const origin = originOf(address)
  return origin !== undefined && ownOrigins.has(origin)
}

/** A page of the mobile site, which is the same build as the app. */
export const isSiteAddress = (address: string) =>
  isWebAddress(address) && `${address}/`.startsWith(`${config.urlMobile}/`)

const privateHost =
  /^https?:\/\/(10(\.\d{1,3}){3}|172\.(1[6-9]|2\d|3[01])(\.\d{1,3}){2}|192\.168(\.\d{1,3}){2})(:\d+)?(\/|$)/

export const isPrivateAddress = (address: string) => privateHost.test(address)
