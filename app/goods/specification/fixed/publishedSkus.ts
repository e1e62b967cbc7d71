/** The editor of published goods. Yuan and kilogram texts come in and go out. */
import type { Enterprise } from '../../../core/types/enterprise'
import type { PlayType } from '../../../core/types/goods'
import type { SourceRecord } from '../../../core/types/source'
import { locksOf } from '../../publish/rules/locks'
import {
  amountFault,
  optionalFault,
  partnersFault,
  priceFault,
  weightFault,
  when,
} from '../../publish/rules/skuChecks'
import { earningsText, fenOf, getEarnings, type TypedSku } from '../../publish/rules/typedSku'
import { applyBatch, type Column, column, partnerColumns, present } from '../columns'
import type { EditorSetup } from '../editorSetup'
import type { FixedParams } from './FixedSkuEditor'
import { lockNotes } from './lockNotes'

export type EditeType = '自卖商品' | '代理商品'

/** The 全民赚佣 commission of these SKUs stands in `bonus`. */
export interface PublishedEditorParams extends FixedParams<TypedSku> {
  activityType?: PlayType
  /** The enterprise that sells; the user's own by default. */
  merchantData?: Partial<Enterprise> | null
  productData?: Pick<SourceRecord, 'code' | 'typeCode' | 'returnAble'>
  editeType?: EditeType
  isShowWeight?: boolean
  isLockSku?: boolean | number
  /** The source belongs to the enterprise that sells. */
  bIsSelf_Sell?: boolean
  /** Yuan; only while the form's share discount is on. */
  discountPrice?: string
}

export const typedPublishedSkus = ({ skuArr = [], activityType }: PublishedEditorParams): TypedSku[] =>
  skuArr.map(sku => ({
    ...sku,
    stock: String(sku.stock),
    ...(activityType === 'universalRebate' && { universalRebate_bonus: skuArr.at(-1)?.bonus || '0' }),
  }))

export const editedSkus = (
  skus: TypedSku[],
  { activityType, productData }: PublishedEditorParams,
): TypedSku[] =>
  skus.map(({ url, stock, price, channelPrice, referencePrice, name, properties, ...sku }) => ({
    url,
    stock,
    price,
    channelPrice,
    referencePrice,
    name,
    properties,
    weight: sku.weight,
    ...(activityType === 'inreward' && { bonus: sku.bonus, managerBonus: sku.managerBonus }),
    ...(activityType === 'universalRebate' && { bonus: sku.universalRebate_bonus }),
    ...(productData?.typeCode === 'deposit' && { damagePrice: sku.damagePrice }),
  }))

export const publishedSetup = (
  params: PublishedEditorParams,
  { has365, isBranchStore }: { has365: boolean; isBranchStore: boolean },
): EditorSetup => {
  const { activityType: play, productData, isShowWeight = false, discountPrice } = params
  const isAgent = params.editeType === '代理商品'
  const { isEditable, hasCommissionLock } = locksOf({
    isOwn: Boolean(params.bIsSelf_Sell),
    isBranchStore,
    play,
    isLockSku: params.isLockSku,
    isLockInrewardBonus: productData && params.isLockInrewardBonus,
  })
  const hasPenalty = productData?.typeCode === 'deposit' && productData.returnAble === 1
  const hasPartners = play === 'inreward' && !has365
  return {
    title: '商品规格',
    pictureCaption: '配图',
    hasSharerCommission: play === 'universalRebate',
    columns: present<Column>(
      column('price', '零售价', '输入零售价', !isEditable || hasCommissionLock),
      !isAgent && [column('stock', '库存数', '库存数'), column('referencePrice', '参考价', '输入参考价')],
      hasPenalty && column('damagePrice', '违约金', '输入违约金', isAgent),
      isShowWeight && column('weight', '重量', 'kg/份'),
      hasPartners && partnerColumns(hasCommissionLock),
    ),
    factLines: 2,
    facts: sku =>
      present(
        `零售价：¥${sku.price}`,
        isAgent ? `出厂价：¥${sku.channelPrice || 0}` : `参考价：¥${sku.referencePrice || 0}`,
        isAgent && `收益：¥${earningsText(sku, getEarnings(sku, play, discountPrice, sku.channelPrice))}`,
        `库存：${sku.stock}`,
        isShowWeight && sku.weight && `重量：${sku.weight} kg/份`,
        hasPenalty && `违约金：${sku.damagePrice || 0}`,
        discountPrice && `分享优惠¥${discountPrice}`,
      ),
    notes: lockNotes(isEditable, hasCommissionLock),
    keptInBatch: ['weight', 'referencePrice', 'damagePrice'],
    batch: (skus, batch) => {
      const skuArr = applyBatch(skus, batch)
      const isTooHigh = skuArr.some(sku => fenOf(batch.damagePrice) > fenOf(sku.price))
      return { skuArr, message: isTooHigh ? '违约金不能大于零售价' : '' }
    },
    check: sku =>
      priceFault(sku, '零售价') ??
      optionalFault(sku, 'referencePrice') ??
      when(play === 'universalRebate', () => amountFault(sku, 'universalRebate_bonus', '请填写佣金金额')) ??
      when(hasPartners, () => partnersFault(sku, '合伙人')) ??
      when(isShowWeight, () => weightFault(sku)),
  }
}
