import { openView } from '../../core/routing/open'
import { withSign } from '../../core/routing/slowOpening'
import { startOpening } from '../../core/routing/startOpening'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { judgeIsEstate } from '../../core/utils/productLabels'
import { storeApi } from '../api'
import type { Store } from './relatedStores'

/** Parameters that tell the page of goods from which live room it was opened. */
export interface GoodsOrigin {
  /** The code of the room's enterprise. */
  sceneDT: string
  /** The code of the user who is credited with a sale. */
  clerk_node?: string
  liveWH: { winWidth: number; winHeight: number }
  addShoppingCarAuto?: boolean
}

export const openGoods = (data: GoodsEvent, origin: GoodsOrigin): void => {
  const typeCode = data.product?.typeCode
  if (!typeCode || !data.code) return
  const estate = typeCode === 'estate' && { eventCode: data.code }
  // A page in the enterprise's own mini program knows whom to credit by `clerk_code` alone.
  const options = { ...origin, ...estate, clerk_code: origin.clerk_node, data, typeCode, scene: 'live' }
  if (data.merchant) touchRouterWechat(data.merchant.code, 'event', options)
  else openView(judgeIsEstate(typeCode), options)
}

/** Loads the full record of pushed goods, because a command holds only their summary. */
export const withGoods = async (code: string, use: (goods: GoodsEvent) => void): Promise<void> => {
  const answer = await storeApi.getEventProductInfo(code)
  if (answer.success) use(answer.data)
  else toast(answer.message)
}

/** The same where the goods are opened, unless the user has gone to another screen meanwhile. */
export const openWithGoods = (code: string, open: (goods: GoodsEvent) => void): Promise<void> => {
  const isWanted = startOpening(code)
  const opened = withGoods(code, goods => isWanted() && open(goods))
  return withSign(opened, isWanted)
}

/** What this enterprise offers of the same product; the goods themselves when it does not sell it. */
export const offerOf = async (store: Store | null, goods: GoodsEvent): Promise<GoodsEvent> => {
  if (!store || store.code === goods.storeCode) return goods
  const { productCode } = goods
  const query = { storeCode: store.code, productCode, pageIndex: 1, pageLimit: 1 }
  const answer = await storeApi.internalRewardEventPage(query)
  return (answer.success && answer.data.list[0]) || goods
}
