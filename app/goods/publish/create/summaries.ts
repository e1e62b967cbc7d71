import type { PlayType } from '../../../core/types/goods'
import { present } from '../../specification/columns'
import { activeTemplate, asksPenalty, type GoodsValues } from '../rules/goodsValues'
import { isByPiece, isByWeight, type TypedSku } from '../rules/typedSku'

/** What a publishing form says of one built SKU. */
export const skuSummary = (sku: TypedSku, values: GoodsValues, play: PlayType): string[] => {
  const template = activeTemplate(values)
  const sharerLabel = ['virtual', 'deposit'].includes(values.kind) ? '佣金金额：' : '全民赚佣金额：'
  return present(
    `零售价：¥${sku.price}`,
    `参考价：¥ ${sku.referencePrice || 0}`,
    `库存：${sku.stock}`,
    play === 'universalRebate' && sku.universalRebate_bonus && sharerLabel + sku.universalRebate_bonus,
    play === 'inreward' && sku.managerBonus && `事业合伙人：${sku.managerBonus}`,
    play === 'inreward' && sku.bonus && `共享合伙人：${sku.bonus}`,
    asksPenalty(values) && `违约金：¥${sku.damagePrice ?? ''}`,
    isByPiece(template) && '件数：1',
    isByWeight(template) && sku.weight && `重量：${sku.weight}`,
  )
}
