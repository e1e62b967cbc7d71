import { merchantCanUpgrade, NO_UPGRADE } from '../merchantTypes'
import { d } from '../state'
import { toast } from '../toast'
import { jsonParse } from '../utils/json'
import { jumpProductPlazaPage, merchantUpgradePage } from './checkin'
import { openView } from './open'

export interface Advert {
  pageType: 'app' | 'web'
  /** Name of a target in the app, or a web address. */
  pageUrl?: string
  /** A text or JSON text, as the target needs it. */
  pageParam?: string
  title?: string
}

const upgrade = () => (merchantCanUpgrade() ? merchantUpgradePage() : toast(NO_UPGRADE))

const FOR_USERS: Record<string, () => void> = {
  sourcePlaza: jumpProductPlazaPage,
  channelUpgrade: upgrade,
  learningGarden: () => openView('MineLearningGarden'),
}

const FOR_ALL: Record<string, (param?: string) => void> = {
  merchant: code => code && openView('GuideRealEstate', { code }),
  productRecommend: recommendData =>
    recommendData && openView('Recommend', { typeCode: 'recommend', recommendData }),
  productDetail(param) {
    const eventCode = jsonParse(param)?.eventCode
    if (eventCode) openView('MerchantProduct', { eventCode })
  },
  recommendMerchant: () => openView('RecommendMerchant'),
  specialOfferEvent: () => openView('SpecialOfferEventPage'),
}

const openWeb = ({ pageUrl, pageParam, title }: Advert) => {
  let param: Record<string, string> | null
  try {
    param = JSON.parse(pageParam ?? 'null')
  } catch {
    return
  }
  const { img = '', h5Url = '', wxUrl = '' } = param ?? {}
  openView('Html5Advert', { img, h5Url, wxUrl, content: { title, url: pageUrl } })
}

/** Opens what an advert shows. */
export const adsJumpPage = (advert?: Advert | null): void => {
  if (!advert?.pageUrl) return
  const { pageType, pageUrl, pageParam } = advert
  if (pageType === 'web') return openWeb(advert)
  if (Object.hasOwn(FOR_USERS, pageUrl)) return d.user ? FOR_USERS[pageUrl]() : openView('Login')
  if (Object.hasOwn(FOR_ALL, pageUrl)) FOR_ALL[pageUrl](pageParam)
}
