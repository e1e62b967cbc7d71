/** What the form that publishes a source checks, says of a SKU, and sends for it. */
import type { PlayType } from '../../../core/types/goods'
import type { SourceRecord } from '../../../core/types/source'
import { fen2yuan, getMaxPriceFen } from '../../../core/utils/money'
import { plainNumber } from '../../../core/utils/numbers'
import { activeTemplate } from '../../publish/rules/goodsValues'
import {
  checkDeadline,
  checkDiscountPrice,
  comVerifyEmpty,
  type FormFault,
} from '../../publish/rules/productFormVerify'
import { capText, type Fault, fault, weightFault, when } from '../../publish/rules/skuChecks'
import { fenOf, isByWeight, type SentSku, sentWeight } from '../../publish/rules/typedSku'
import { present } from '../../specification/columns'
import type { OfferValues, WorkingSku } from './offerValues'

export interface OfferTerms {
  play: PlayType
  /** The head store has fixed the partner commissions of this branch. */
  isLockInrewardBonus: boolean
}

export const verifyEmpty = (
  values: OfferValues,
  source: SourceRecord | undefined,
  merchantData?: object | null,
): FormFault | null => {
  if (!source) return fault('productData', '出现异常，请联系管理员！')
  return (
    comVerifyEmpty(values, merchantData) ??
    when(
      source.typeCode !== 'deposit',
      () =>
        checkDeadline(values.endTime) ??
        fault(
          'endTime',
          values.endTime.getTime() > (source.endTime ?? Number.POSITIVE_INFINITY) &&
            '截止时间必须小于货源时间',
        ),
    )
  )
}

export const discountFault = (values: OfferValues): Fault | null =>
  fault(
    'discountPrice',
    values.switchDiscounts === 1 &&
      Number.parseFloat(plainNumber(values.discountPrice)) === 0 &&
      '优惠金额不能小于0.01元',
  ) ?? checkDiscountPrice(values)

/** Fen. The factory price and locked commissions are left to the SKU editor and to the platform. */
const verifyEarnings = (sku: WorkingSku, values: OfferValues, play: PlayType) =>
  sku.price -
  (play === 'universalRebate' ? (sku.universalRebate_bonus ?? 0) : 0) -
  (play === 'inreward' ? (sku.managerBonus ?? 0) + (sku.bonus ?? 0) : 0) -
  (values.switchDiscounts ? fenOf(values.discountPrice) : 0)

/** Only the owner of the source can enter its weights, so an agent is not asked for them. */
export const verifySku = (
  sku: WorkingSku,
  values: OfferValues,
  play: PlayType,
  isOwn: boolean,
): Fault | null =>
  fault('price', !sku.price && '零售价未填写，请编辑商品规格及价格') ??
  fault('price', sku.price > getMaxPriceFen() && `零售价不能超过${capText()}`) ??
  fault(
    'universalRebate_bonus',
    play === 'universalRebate' && !sku.universalRebate_bonus && '佣金金额未填写，请编辑商品规格及价格',
  ) ??
  fault('price', verifyEarnings(sku, values, play) <= 0 && '收益必须大于0') ??
  when(isOwn && isByWeight(activeTemplate(values)), () => weightFault(sku))

const commissionsOf = (sku: WorkingSku, { play, isLockInrewardBonus }: OfferTerms) => {
  if (play === 'universalRebate') return { bonus: sku.universalRebate_bonus }
  if (isLockInrewardBonus)
    return { bonus: sku.sharePartnerBonus || 0, managerBonus: sku.causePartnerBonus || 0 }
  return play === 'inreward' ? { bonus: sku.bonus || 0, managerBonus: sku.managerBonus || 0 } : {}
}

/** The items of the request, one for each SKU. */
export const skusOfOffer = (values: OfferValues, terms: OfferTerms): SentSku[] => {
  const template = activeTemplate(values)
  return values.skus.map(sku => ({
    price: sku.price,
    stock: sku.stock,
    properties: sku.properties,
    url: sku.url,
    ...commissionsOf(sku, terms),
    ...(sku.referencePrice ? { referencePrice: sku.referencePrice } : {}),
    ...(values.switchDiscounts === 1 && { discountPrice: fenOf(values.discountPrice) }),
    ...sentWeight(sku, template),
    ...(sku.damagePrice ? { damagePrice: sku.damagePrice } : {}),
  }))
}

const amount = (label: string, fen?: number) => (fen ? label + fen2yuan(fen) : '')

export const offerSummary = (sku: WorkingSku, isForAgents: boolean, terms: OfferTerms): string[] => {
  const hasPartners = terms.play === 'inreward' && !terms.isLockInrewardBonus
  return present(
    `零售价：¥${fen2yuan(sku.price)}`,
    isForAgents && sku.priceYuan && `出厂价：¥${sku.priceYuan}`,
    isForAgents && sku.suggestedPrice !== undefined && `建议零售价：¥${fen2yuan(sku.suggestedPrice)}`,
    amount('参考价：¥', sku.referencePrice),
    `库存：${sku.stock}`,
    terms.play === 'universalRebate' && amount('全民赚佣：', sku.universalRebate_bonus),
    terms.isLockInrewardBonus && [
      `事业合伙人佣金：¥${fen2yuan(sku.causePartnerBonus)}`,
      `共享合伙人佣金：¥${fen2yuan(sku.sharePartnerBonus)}`,
    ],
    hasPartners && amount('事业合伙人佣金：', sku.managerBonus),
    hasPartners && amount('共享合伙人佣金：', sku.bonus),
  )
}
