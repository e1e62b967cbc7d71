import type { GoodsEvent } from '../../core/types/goods'
import type { SkuSelection } from '../../core/types/sku'
import { format } from '../../core/utils/dates'
import { fen2yuan } from '../../core/utils/money'
import { returnAbleOf } from '../../core/utils/returnAble'
import { selectedSku } from '../skuSelection'

/** What the buyer must know and accept before the order is placed. */
export interface OrderNotice {
  title: string
  text: string
  /** Stands in red under the text. */
  redLine: string
  leave: string
}

/** What a refund costs, in fen. */
export const penaltyText = (penalty: number): string => `如需退款商家将扣除违约金¥${fen2yuan(penalty)}`

/** When vouchers for a visit to the shop are used up by themselves; "" for other goods. */
export const writeOffText = ({ product: { typeCode, autoFinishTime } }: GoodsEvent): string =>
  typeCode === 'service' && autoFinishTime ? `支付成功${autoFinishTime}天后，自动核销` : ''

/** Told to whoever would buy several vouchers for several visits: the first one uses them all. */
export const severalText = (event: GoodsEvent, count: number): string =>
  count > 1 && writeOffText(event) ? '同一订单的商品，到店时一次核销' : ''

/** Told of goods that nobody refunds; "" where refunds are on, or the data say nothing of them. */
export const noRefundText = (event: GoodsEvent): string => {
  if (returnAbleOf(event) !== 0) return ''
  return event.product.typeCode === 'deposit' ? '该定金商品不可退款' : '该商品不可退款'
}

/** Null for goods that can be ordered without a word. */
export const orderNotice = (event: GoodsEvent, selection: SkuSelection): OrderNotice | null => {
  const penalty = (selectedSku(event, selection)?.damagePrice ?? 0) * selection.buyNum
  if (event.product.typeCode === 'deposit' && returnAbleOf(event) === 1 && penalty) {
    return {
      title: '支付提醒',
      text: penaltyText(penalty),
      redLine: event.endTime ? `截止时间：${format(event.endTime, 'YYYY-MM-DD HH:mm:00')}` : '',
      leave: '返回',
    }
  }
  const text = writeOffText(event)
  return text
    ? { title: '核销期限', text, redLine: severalText(event, selection.buyNum), leave: '取消' }
    : null
}
