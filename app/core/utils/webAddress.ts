import { DOCUMENT_VIEWER, HOST, PAGES, SHARE_PAGES } from '../config'

const parse = (address: string) => {
  try {
    return new URL(address)
  } catch {
    return null
  }
}

const isAmong = (host: string | undefined, ...bases: string[]) =>
  bases.some(base => parse(base)?.host === host)

/** Whether a web address lies on one of the platform's own hosts, or on that of its viewer for documents. */
export const isOfPlatform = (address: string): boolean =>
  isAmong(parse(address)?.host, HOST, PAGES, SHARE_PAGES, `https://${DOCUMENT_VIEWER}`)

const PAY_APPS = ['alipay:', 'alipays:', 'weixin:']

/**
 * Where an address of a web page may lead: to a page in the client's web view, to the system, or nowhere.
 * The apps of the payment channels open only from a pay page.
 */
export const leadsTo = (address: string, paying = false): 'page' | 'system' | null => {
  const url = parse(address)
  if (!url) return null
  const { protocol, host } = url
  if (protocol === 'https:' || address === 'about:blank') return 'page'
  if (protocol === 'http:') return isAmong(host, HOST, PAGES) ? 'page' : null
  if (protocol === 'tel:') return /^tel:\+?[\d-]+$/.test(address) ? 'system' : null
  return paying && PAY_APPS.includes(protocol) ? 'system' : null
}

/** Only pages of the configured host speak to the client. */
export const isOwnPage = (origin: string): boolean => parse(origin)?.origin === parse(PAGES)?.origin
