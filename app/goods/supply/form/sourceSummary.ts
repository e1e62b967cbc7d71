import { activeTemplate, asksPenalty } from '../../publish/rules/goodsValues'
import { isByPiece, isByWeight, type TypedSku } from '../../publish/rules/typedSku'
import { present } from '../../specification/columns'
import { isVirtualKind, type SourceValues } from './sourceValues'

/** What a source form says of one SKU. A new source and a stored one word their amounts differently. */
export const sourceSummary = (sku: TypedSku, values: SourceValues, isStored: boolean): string[] => {
  const template = activeTemplate(values)
  const sign = isStored && !isVirtualKind(values.kind) ? '¥' : ''
  const commissions = isStored
    ? [
        `事业合伙人佣金：¥${sku.causePartnerBonus || '0.00'}`,
        `共享合伙人佣金：¥${sku.sharePartnerBonus || '0.00'}`,
      ]
    : [`事业合伙人：${sku.managerBonus || 0}`, `共享合伙人：${sku.bonus || 0}`]
  return present(
    `出厂价：¥${sku.price}`,
    values.sourceType === 'agent' && sku.suggestedPrice && `建议零售价：${sign}${sku.suggestedPrice}`,
    `库存：${sku.stock}`,
    isByPiece(template) && '件数：1',
    isByWeight(template) && sku.weight && `重量：${sku.weight}`,
    asksPenalty(values) && `违约金：¥${sku.damagePrice ?? ''}`,
    values.isLockInrewardBonus === 1 && commissions,
  )
}
