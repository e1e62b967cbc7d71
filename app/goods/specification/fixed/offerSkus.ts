/** The editor of new goods made from a stored source: fen come in and go out, yuan are typed. */

import type { PlayType } from '../../../core/types/goods'
import type { SkuEntry } from '../../../core/types/sku'
import type { SourceRecord } from '../../../core/types/source'
import { fen2yuan, yuanOrEmpty } from '../../../core/utils/money'
import { plainNumber } from '../../../core/utils/numbers'
import {
  amountFault,
  earningsFault,
  optionalFault,
  partnersFault,
  priceFault,
  stockFault,
  when,
} from '../../publish/rules/skuChecks'
import { earningsText, fenOf, getEarnings, type SentSku, type TypedSku } from '../../publish/rules/typedSku'
import { type Column, column, partnerColumns, present } from '../columns'
import type { EditorSetup } from '../editorSetup'
import type { FixedParams } from './FixedSkuEditor'
import { lockNotes } from './lockNotes'

export interface OfferEditorParams extends FixedParams<SkuEntry | SentSku> {
  activityType?: PlayType
  sourceType?: SourceRecord['sourceType']
  /** The source belongs to the enterprise that sells. */
  bIsSelf_Sell?: boolean
  /** The goods copy the enterprise's own, so no factory price is paid. */
  isSelfSellCopy?: boolean
  isLockSku?: boolean | number
  /** Yuan; only while the form's share discount is on. */
  discountPrice?: string
}

export const typedOfferSkus = ({ skuArr = [] }: OfferEditorParams): TypedSku[] =>
  skuArr.map(sku => ({
    properties: sku.properties,
    name: sku.name,
    url: sku.url,
    priceYuan: sku.priceYuan,
    suggestedPriceYuan: sku.suggestedPriceYuan,
    stock: String(sku.stock ?? ''),
    price: fen2yuan(sku.price, true),
    bonus: yuanOrEmpty(sku.bonus),
    managerBonus: yuanOrEmpty(sku.managerBonus),
    referencePrice: yuanOrEmpty(sku.referencePrice),
    suggestedPrice: yuanOrEmpty(sku.suggestedPrice),
    universalRebate_bonus: yuanOrEmpty(sku.universalRebate_bonus),
    sharePartnerBonus: fen2yuan(sku.sharePartnerBonus, true),
    causePartnerBonus: fen2yuan(sku.causePartnerBonus, true),
  }))

export const sentOfferSkus = (skus: TypedSku[], params: OfferEditorParams): SentSku[] => {
  const { activityType, sourceType, isLockInrewardBonus, skuArr: given = [] } = params
  const hasPartners = activityType === 'inreward' && !isLockInrewardBonus
  return skus.map((sku, i) => ({
    url: sku.url,
    name: sku.name,
    properties: sku.properties,
    stock: sku.stock === String(given[i].stock) ? given[i].stock : plainNumber(sku.stock),
    price: fenOf(sku.price),
    ...(sku.referencePrice && { referencePrice: fenOf(sku.referencePrice) }),
    ...(sourceType === 'agent' && sku.suggestedPrice && { suggestedPrice: fenOf(sku.suggestedPrice) }),
    ...(hasPartners && sku.bonus && { bonus: fenOf(sku.bonus) }),
    ...(hasPartners && sku.managerBonus && { managerBonus: fenOf(sku.managerBonus) }),
    ...(isLockInrewardBonus && {
      causePartnerBonus: given[i].causePartnerBonus,
      sharePartnerBonus: given[i].sharePartnerBonus,
    }),
    ...(activityType === 'universalRebate' && { universalRebate_bonus: fenOf(sku.universalRebate_bonus) }),
    ...(sku.priceYuan && { priceYuan: sku.priceYuan }),
    ...(sku.suggestedPriceYuan && { suggestedPriceYuan: sku.suggestedPriceYuan }),
  }))
}

export const offerSetup = (params: OfferEditorParams, has365: boolean): EditorSetup => {
  const { activityType: play, isSelfSellCopy, discountPrice } = params
  const isOwn = Boolean(params.bIsSelf_Sell)
  const isEditable = isOwn || !params.isLockSku
  const isLocked = Boolean(params.isLockInrewardBonus)
  const asksPartners = play === 'inreward' && !isLocked && !has365
  const earnings = (sku: TypedSku) =>
    getEarnings(sku, play, discountPrice, isSelfSellCopy ? undefined : sku.priceYuan)
  /** The commissions that the head store has fixed are paid in place of typed ones. */
  const paid = (sku: TypedSku): TypedSku =>
    isLocked ? { ...sku, bonus: sku.sharePartnerBonus, managerBonus: sku.causePartnerBonus } : sku
  return {
    title: '商品规格',
    pictureCaption: '配图',
    hasSharerCommission: play === 'universalRebate',
    columns: present<Column>(
      column('price', '零售价', '输入零售价', !isEditable || isLocked),
      column('stock', '库存', '输入库存', !isOwn),
      column('referencePrice', '参考价', '（选填）'),
      asksPartners && partnerColumns(),
      isLocked && partnerColumns(true, ['sharePartnerBonus', 'causePartnerBonus']),
    ),
    factLines: isSelfSellCopy && !discountPrice ? 1 : 2,
    facts: sku =>
      present(
        !isSelfSellCopy && sku.priceYuan && `出厂价：¥${sku.priceYuan}`,
        !isSelfSellCopy && sku.suggestedPriceYuan && `建议零售价：¥${sku.suggestedPriceYuan}`,
        discountPrice && `分享优惠¥${discountPrice}`,
        `收益：¥${earningsText(sku, earnings(paid(sku)))}`,
      ),
    notes: lockNotes(isEditable, isLocked),
    keptInBatch: ['referencePrice', 'stock'],
    check: sku =>
      priceFault(sku, '零售价') ??
      when(isOwn, () => stockFault(sku)) ??
      optionalFault(sku, 'referencePrice') ??
      when(play === 'universalRebate', () => amountFault(sku, 'universalRebate_bonus', '请填写全民赚佣')) ??
      when(asksPartners, () => partnersFault(sku, '合伙人佣金')) ??
      earningsFault(earnings(sku)),
  }
}
