import { APP_NAME } from '../appConstants'
import type { Params } from '../call'
import { shareCalls } from '../calls/share'
import { SERVER_NAME_H5, SHARE_PAGES } from '../config'
import { encode } from '../httpClient'
import { service } from '../service'

const { getShareProductPyqH5Url } = service({ getShareProductPyqH5Url: shareCalls.getShareProductPyqH5Url })

interface Order {
  /** The page: `cardsIndex`, `commodityShare`, `supplyDetails`. */
  sharePath: string
  /** What the platform is told to build the address. */
  record: { higherLevelCode: string } & Params
  /** The page's query where test pages are addressed directly. */
  query: Params
}

/** Address of the web page that shows something to people without the app. Null when it cannot be had, "" without one. */
export const h5Link = async ({ sharePath, record, query }: Order): Promise<string | null> => {
  if (SERVER_NAME_H5 === 'test') return `${SHARE_PAGES}/${sharePath}?${encode(query)}`
  const { success, data } = await getShareProductPyqH5Url({ shareCtx: APP_NAME, sharePath, ...record })
  return success ? (data ?? '') : null
}
