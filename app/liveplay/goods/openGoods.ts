import { open } from '../../core/routing/open'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { judgeIsEstate } from '../../core/utils/productLabels'
import { storeApi } from '../api'

/** The room from which goods are opened. */
export interface GoodsOrigin {
  /** The room's enterprise. */
  sceneDT: string
  /** The user code that is credited with a sale. */
  clerk_node?: string
  liveWH: { winWidth: number; winHeight: number }
  addShoppingCarAuto?: boolean
}

export const openGoods = (data: GoodsEvent, origin: GoodsOrigin): void => {
  const typeCode = data.product?.typeCode
  if (!typeCode || !data.code) return
  const estate = typeCode === 'estate' && { eventCode: data.code, clerk_code: origin.clerk_node }
  const options = { ...origin, ...estate, data, typeCode, scene: 'live' }
  if (data.merchant) touchRouterWechat(data.merchant.code, 'event', options)
  else open(judgeIsEstate(typeCode), options)
}

/** The whole record of pushed goods, of which a command holds only the summary. */
export const withGoods = async (code: string, use: (goods: GoodsEvent) => void): Promise<void> => {
  const answer = await storeApi.getEventProductInfo(code)
  if (answer.success) use(answer.data)
  else toast(answer.message)
}
