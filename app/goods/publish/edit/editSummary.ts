import type { GoodsEvent } from '../../../core/types/goods'
import { present } from '../../specification/columns'
import { has365 } from '../rules/productTypeUtils'
import type { TypedSku } from '../rules/typedSku'

/** What the edit form says of one SKU. */
export const editSummary = (
  sku: TypedSku,
  { typeCode: play, product }: GoodsEvent,
  { isAgent, isShowWeight }: { isAgent: boolean; isShowWeight: boolean },
): string[] => {
  const hasPartners = play === 'inreward' && !has365()
  return present(
    isAgent && `出厂价：¥${sku.channelPrice || '暂无'}`,
    `零售价：¥${sku.price}`,
    !isAgent && `参考价：¥${sku.referencePrice || 0}`,
    `库存：${sku.stock}`,
    isShowWeight && sku.weight && `重量：${sku.weight} kg/份`,
    hasPartners && sku.managerBonus && `事业合伙人提成金：¥ ${sku.managerBonus}`,
    hasPartners && sku.bonus && `共享合伙人提成金：¥ ${sku.bonus}`,
    play === 'universalRebate' && sku.bonus && `佣金金额：¥${sku.bonus}`,
    product.typeCode === 'deposit' && `违约金：¥${sku.damagePrice ?? ''}`,
  )
}
