/** The editor of goods with a discount or a sharing commission: fen come in and go out, yuan are typed. */

import type { ProductSpecGroup, SkuEntry } from '../../../core/types/sku'
import { fen2yuan, yuanOrEmpty } from '../../../core/utils/money'
import { amountFault, type Fault, fault, when } from '../../publish/rules/skuChecks'
import { fenOf, type TypedSku } from '../../publish/rules/typedSku'
import { applyBatch, type Column, column, present } from '../columns'
import type { EditorSetup } from '../editorSetup'

/** A figure that the mode does not use comes back as the empty text. */
export type DiscountSku = Omit<SkuEntry, 'priceDis' | 'bonus'> & {
  priceDis?: number | ''
  bonus?: number | ''
}

export interface DiscountEditorParams {
  activityType?: 'discount' | 'reward' | 'discountReward'
  /** A save changes these records themselves and answers them. */
  skuArrData?: DiscountSku[]
  specList?: ProductSpecGroup[]
}

/** Ten million yuan. */
const CAP_FEN = 1_000_000_000

const modeOf = ({ activityType = 'discount' }: DiscountEditorParams) => ({
  IsDiscount: activityType !== 'reward',
  IsReward: activityType !== 'discount',
})

export const typedDiscountSkus = ({ skuArrData = [] }: DiscountEditorParams): TypedSku[] =>
  skuArrData.map(({ name, url, stock, price, priceDis, bonus, channelPrice }) => ({
    name,
    url: url ?? '',
    stock: String(stock),
    price: yuanOrEmpty(price),
    priceDis: yuanOrEmpty(priceDis),
    bonus: yuanOrEmpty(bonus),
    channelPrice: fen2yuan(channelPrice, true),
  }))

export const discountResult = (sku: TypedSku, params: DiscountEditorParams): Partial<DiscountSku> => {
  const { IsDiscount, IsReward } = modeOf(params)
  return {
    price: fenOf(sku.price),
    channelPrice: fenOf(sku.channelPrice),
    url: sku.url,
    priceDis: IsDiscount ? fenOf(sku.priceDis) : '',
    bonus: IsReward ? fenOf(sku.bonus) : '',
    ...(IsDiscount && { discountPrice: fenOf(sku.price) - fenOf(sku.priceDis) }),
  }
}

export const discountSetup = (params: DiscountEditorParams): EditorSetup => {
  const { IsDiscount, IsReward } = modeOf(params)
  const channelPrices = params.skuArrData?.map(sku => sku.channelPrice ?? 0) ?? []

  const check = (sku: TypedSku): Fault | null => {
    const [price, priceDis, bonus] = [sku.price, sku.priceDis, sku.bonus].map(fenOf)
    // The figures of every SKU must lie above the channel prices of all of them.
    const belowChannel = (channel: number) =>
      fault('price', price <= channel && '原价不能小于渠道价') ??
      fault('priceDis', IsDiscount && priceDis <= channel && '折后价不能小于渠道价')
    const [paid, paidName] = IsDiscount ? [priceDis, '折后价'] : [price, '原价']
    return (
      amountFault(sku, 'price', '请填写单价') ??
      when(IsDiscount, () => amountFault(sku, 'priceDis', '请填写折扣价格')) ??
      when(IsReward, () => amountFault(sku, 'bonus', '请填写佣金金额', false)) ??
      channelPrices.map(belowChannel).find(Boolean) ??
      fault('price', price > CAP_FEN && '原价不能超过 1千万') ??
      fault('priceDis', IsDiscount && priceDis > CAP_FEN && '折后价不能超过 1千万') ??
      fault('bonus', IsReward && bonus > CAP_FEN && '佣金金额不能超过 1千万') ??
      fault('priceDis', IsDiscount && priceDis >= price && '折后价需要小于原价') ??
      fault('bonus', IsReward && bonus >= paid && `佣金金额需要小于${paidName}`)
    )
  }

  return {
    title: '商品规格',
    pictureCaption: '上传图片',
    shrinksPictures: true,
    keepsMark: true,
    columns: present<Column>(
      column('price', '单价', '输入单价'),
      IsDiscount && column('priceDis', '折后价', '输入折后价'),
      IsReward && column('bonus', '佣金金额', '输入佣金金额'),
    ),
    factLines: 1,
    facts: sku => [`渠道价¥${sku.channelPrice || 0}`, `库存${sku.stock}`],
    batch: (skus, batch) => {
      const message = check({ price: '', stock: '', ...batch })?.text
      return message ? { message } : { skuArr: applyBatch(skus, batch) }
    },
    check,
  }
}
