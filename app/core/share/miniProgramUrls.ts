import { DEFAULT_PICTURE, SHARE_PAGES } from '../config'
import type { ShareContentType } from '../types/share'

type Pages = Partial<Record<ShareContentType | 'clerkShop', string>>

/** The platform's mini program has one door: the record behind the batch id says which page follows. */
const TRANSFER = 'pages/transfer/index'
const web = (page: string) => `${SHARE_PAGES}/${page}`

/** Where shared things open. No page has a query of its own: "?batchId=" and an id follow. */
export const miniProgramUrls = {
  /** Pages of the platform's mini program. A type without one opens in that for enterprises. */
  MINI_PROGRAMMER_URL: {
    clerk: TRANSFER,
    merchant: TRANSFER,
    estate: TRANSFER,
    shopProduct: TRANSFER,
    estateProject: TRANSFER,
    source: TRANSFER,
    dynamic: TRANSFER,
    pushLive: TRANSFER,
    pullLive: TRANSFER,
    invite: TRANSFER,
    learning_voice: TRANSFER,
    learning_href: TRANSFER,
    temporaryClerk: TRANSFER,
  } as Pages,

  /** Pages of the mini program for enterprises. */
  MINIMERCHANT: {
    layout: 'estatePackage/pages/houseLayout/houseLayout',
    helpCancer: 'helpPackage/pages/answer/answer',
    presowing: 'livePackage/pages/notice/notice',
    clerk: 'clerkPackage/pages/card/card',
    clerkShop: 'clerkPackage/pages/goodsList/goodsList',
  } as Pages,

  /** Web pages, for browsers. */
  MARCHANTURLS: {
    clerk: web('cardsIndex'),
    merchant: web('index'),
    estate: web('index'),
    shopProduct: web('commodityShare'),
    estateProject: web('commodityShare'),
    layout: web('estateType'),
    source: web('supplyDetails'),
    dynamic: web('news'),
    pushLive: web('liveRoom'),
    pullLive: web('liveRoom'),
    learning_voice: web('learningCorner'),
    learning_url: web('learningCorner'),
    helpCancer: web('answer'),
    presowing: web('liveNotice'),
  } as Pages,

  /** Where a share comes from. */
  MINORIGIN: { h5: 'h5', wx: 'wx' },

  /** The picture of a share that has none. */
  DEFAULT_IMAGE: DEFAULT_PICTURE,
}
