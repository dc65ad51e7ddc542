/** The site on which listed companies disclose their documents. */
const disclosureHost = import.meta.env.VITE_DISCLOSURE_HOST ?? 'disclosure.lanxi.example'

/** Documents from there often cannot be shown, but still be saved; the error page says so. */
export const explainsFailure = (address: string) =>
  address.includes('downloadWebFile') && address.includes(disclosureHost)
