/** The checks of the goods forms. Each answers the first fault, which the form then shows. */
import type { PlayType } from '../../../core/types/goods'
import { isVideo } from '../../../core/utils/mediaAddress'
import { fen2yuan, yuanRefusal } from '../../../core/utils/money'
import { number, plainNumber } from '../../../core/utils/numbers'
import { isEmojiCharacter } from '../../../core/utils/texts'
import {
  activeDiscount,
  activeTemplate,
  asksPenalty,
  type GoodsValues,
  type MediaValues,
} from './goodsValues'
import {
  amountFault,
  earningsFault,
  type Fault,
  fault,
  optionalFault,
  partnersFault,
  penaltyFault,
  priceFault,
  stockFault,
  weightFault,
  when,
} from './skuChecks'
import { fenOf, getEarnings, isByWeight, type TypedSku } from './typedSku'

export type FormFault = Fault<string>

type Basics = MediaValues &
  Pick<GoodsValues, 'tagCode' | 'title' | 'description'> & { kind?: string | number }

export const comVerifyEmpty = (values: Basics, merchantData: object | null | undefined): FormFault | null => {
  const { tagCode, title, description, pictureList, videoList, detailPictureList, kind } = values
  return (
    fault('merchantData', !merchantData && '未获取到企业信息') ??
    fault('tagCode', !tagCode && '未获取到商品分类，请选择') ??
    fault('title', !title.trim() && '请填写商品标题') ??
    fault('title', isEmojiCharacter(title) && '商品标题不能包含表情符') ??
    fault('description', isEmojiCharacter(description) && '内容详情不能包含表情符') ??
    fault('pictureList', !pictureList.length && '请上传商品轮播图') ??
    fault('videoList', videoList.length > 0 && !isVideo(videoList[0]) && '商品视频不能为图片') ??
    fault('detailPictureList', !detailPictureList.length && '请上传商品详情图') ??
    fault('kind', (kind ?? '') === '' && '请选择商品途径')
  )
}

export const checkDeadline = (endTime: Date | null, now = Date.now()): FormFault | null =>
  fault('endTime', endTime ? endTime.getTime() <= now && '截止时间必须大于当前时间' : '请设置截止时间')

export const checkDiscountPrice = ({
  switchDiscounts,
  discountPrice,
}: Pick<GoodsValues, 'switchDiscounts' | 'discountPrice'>): Fault | null => {
  if (!switchDiscounts) return null
  const yuan = number(discountPrice)
  return (
    fault('discountPrice', !discountPrice && '请填写优惠金额') ??
    fault('discountPrice', yuan > 0 && yuan < 0.01 && '优惠金额不能小于0.01元') ??
    fault('discountPrice', yuanRefusal(discountPrice))
  )
}

/** Checks the days after which an order for the store is written off. */
export const ableFinitshTime = (days?: string | number | null): FormFault | null => {
  const count = Number(plainNumber(String(days)))
  return (
    fault('autoFinishTime', !days && '核销时间必填且不能为0') ??
    fault('autoFinishTime', Number.isNaN(count) && '核销时间必须为数字') ??
    fault('autoFinishTime', count <= 0 && '核销时间必须大于0') ??
    fault('autoFinishTime', !Number.isInteger(count) && '核销时间必须为整数')
  )
}

export interface SkuTerms {
  play: PlayType
  /** False for an enterprise that works without partner commissions. */
  asksPartners: boolean
  /** The SKUs are another enterprise's: it decides on penalty and weight, and gets the factory price. */
  isAgent?: boolean
  /** False where the form offers no weight although its template charges by it. */
  asksWeight?: boolean
}

export const comVerifyPrice = (sku: TypedSku, values: GoodsValues, terms: SkuTerms): Fault | null =>
  priceFault(sku, '零售价') ??
  stockFault(sku) ??
  optionalFault(sku, 'referencePrice') ??
  checkDiscountPrice(values) ??
  when(terms.play === 'universalRebate', () => amountFault(sku, 'universalRebate_bonus', '请填写佣金金额')) ??
  when(terms.play === 'inreward' && terms.asksPartners, () => partnersFault(sku, '合伙人佣金')) ??
  when(asksPenalty(values) && !terms.isAgent, () =>
    penaltyFault(sku, `零售价${fen2yuan(fenOf(sku.price), true)}`),
  )

export const verifySku = (sku: TypedSku, values: GoodsValues, terms: SkuTerms): Fault | null => {
  const { play, isAgent, asksWeight = isByWeight(activeTemplate(values)) } = terms
  return (
    comVerifyPrice(sku, values, terms) ??
    earningsFault(getEarnings(sku, play, activeDiscount(values), isAgent ? sku.channelPrice : undefined)) ??
    when(asksWeight, () => weightFault(sku, '规格未填写重量，请重新编辑规格'))
  )
}
