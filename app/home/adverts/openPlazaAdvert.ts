import type { AdvertRecord } from '../../core/calls/feeds'
import { jumpProductPlazaPage } from '../../core/routing/checkin'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { jsonParse } from '../../core/utils/json'

/** Opens what an advert of the narrow swiper shows; targets that it doesn't know do nothing. */
export const openPlazaAdvert = ({ pageType, pageUrl, pageParam, title }: AdvertRecord): void => {
  if (!pageUrl) return
  if (pageType === 'web') return openView('HtmlContent', { content: { title, url: pageUrl } })
  if (pageUrl === 'sourcePlaza') return d.user ? jumpProductPlazaPage() : openView('Login')
  if (pageUrl !== 'productDetail') return
  const { eventCode, typeCode } = jsonParse(pageParam) ?? {}
  if (eventCode && typeCode) openView('MerchantProduct', { eventCode, typeCode })
}
