import type { GoodsOpening } from '../core/routing/goods'
import { openView } from '../core/routing/open'
import { touchRouterWechat } from '../core/routing/wechatRoute'
import type { GoodsEvent } from '../core/types/goods'
import { judgeIsEstate } from '../core/utils/productLabels'

/** Opens goods from a list: in their enterprise's own mini program, as a short video, or on their page. */
export const openGoods = (data: GoodsEvent, from: Omit<GoodsOpening, 'data'> = {}): void => {
  const kind = data.product?.typeCode
  const opening: GoodsOpening = {
    data,
    ...from,
    ...(kind === 'estate' && { eventCode: data.code, typeCode: kind }),
  }
  if (data.merchant) touchRouterWechat(data.merchant.code, 'event', opening)
  else openView(judgeIsEstate(kind), opening)
}
