import type { PlayType } from '../../../core/types/goods'
import type { GoodsKind } from '../../../core/types/source'
import {
  amountFault,
  capFault,
  earningsFault,
  optionalFault,
  partnersFault,
  penaltyFault,
  priceFault,
  stockFault,
  suggestedFault,
  weightFault,
  when,
} from '../../publish/rules/skuChecks'
import {
  type Charging,
  earningsText,
  getEarnings,
  isByWeight,
  type TypedSku,
} from '../../publish/rules/typedSku'
import { type Column, column, partnerColumns, present } from '../columns'
import type { EditorSetup } from '../editorSetup'
import type { SpecificationData } from '../matrix'
import type { SkuEditorParams } from '../SkuEditor'

/** Goods under a play type, a source for the own warehouse, or a source offered to agents. */
export type SpeType = `onSelf-${PlayType}` | 'productSource_self_sell' | 'productSource_agent'

interface FreeParams extends SkuEditorParams {
  /** The result of the last save. */
  skuArrData?: SpecificationData | null
  speType?: SpeType
  productTypeCode?: GoodsKind | null
  /** Yuan; only while the form's share discount is on. */
  discountPrice?: string
}

export interface PhysicalEditorParams extends FreeParams {
  logisticstempleData?: Charging
  /** The source locks the partner commissions, so they are typed in any mode. */
  isShowInrewardView?: boolean | number
  relatePath?: string
}

export interface VirtualEditorParams extends FreeParams {
  returnAble?: number
  isLockInrewardBonus?: boolean | number
}

/** The parts of the setup that the physical and the virtual editor have in common. */
const modeOf = ({ speType, discountPrice }: FreeParams, isLocked: boolean, asksPartners: boolean) => {
  const play = /^onSelf-(.+)/.exec(speType ?? '')?.[1] as PlayType | undefined
  const isRebate = play === 'universalRebate'
  const priceStr = play ? '零售价' : '出厂价'
  const hasPartners = (play === 'inreward' || isLocked) && asksPartners
  const earnings = (sku: TypedSku) => getEarnings(sku, play, discountPrice)
  return {
    play,
    priceStr,
    hasPartners,
    earnings,
    isForAgents: speType === 'productSource_agent',
    columns: present<Column>(
      column('price', priceStr, `输入${priceStr}`),
      column('stock', '库存', play ? '请输入库存数量' : '请输入库存'),
      hasPartners && partnerColumns(),
    ),
    basicFault: (sku: TypedSku) =>
      priceFault(sku, priceStr) ??
      stockFault(sku) ??
      optionalFault(sku, 'referencePrice') ??
      when(isRebate, () => amountFault(sku, 'universalRebate_bonus', '请填写佣金金额')),
    setup: {
      title: '规格和价格',
      pictureCaption: '配图',
      hasSharerCommission: isRebate,
      keptInBatch: isLocked ? ['referencePrice', 'bonus', 'managerBonus'] : ['referencePrice'],
      factLines: isRebate || discountPrice ? 1 : 0,
      facts: sku =>
        present(
          discountPrice && `分享优惠¥${discountPrice}`,
          isRebate && `全民赚佣收益：¥${earningsText(sku, earnings(sku))}`,
        ),
    } satisfies Partial<EditorSetup>,
  }
}

const REFERENCE = column('referencePrice', '参考价', '（选填）')

const cappedSuggestion = (sku: TypedSku, label: string) =>
  suggestedFault(sku, label, '出厂价') ?? capFault(sku, 'suggestedPrice', `${label}不能超过`)

export const physicalSetup = (params: PhysicalEditorParams, asksPartners: boolean): EditorSetup => {
  const mode = modeOf(params, Boolean(params.isShowInrewardView), asksPartners)
  const { play, isForAgents, hasPartners } = mode
  const isWeighed = params.productTypeCode === 'logistics' && isByWeight(params.logisticstempleData)
  return {
    ...mode.setup,
    hint: play ? '请完善规格参数，参考价为其他平台售卖价' : '请完善规格参数',
    columns: present<Column>(
      mode.columns,
      play && REFERENCE,
      isForAgents && column('suggestedPrice', '建议价', '请输入建议价'),
      isWeighed && column('weight', '重量', '份/kg'),
    ),
    check: sku =>
      mode.basicFault(sku) ??
      when(
        hasPartners && play === 'inreward',
        () =>
          amountFault(sku, 'bonus', '请填写共享合伙提成') ??
          amountFault(sku, 'managerBonus', '请填写事业合伙提成'),
      ) ??
      when(hasPartners, () => optionalFault(sku, 'bonus', 'managerBonus')) ??
      when(isForAgents, () => cappedSuggestion(sku, '建议价')) ??
      when(isWeighed, () => weightFault(sku)) ??
      when(play, () => earningsFault(mode.earnings(sku))),
    refusal: skus => (skus[0]?.productSpecs ? '' : '没有添加规格，不能进行保存哦！'),
  }
}

export const virtualSetup = (params: VirtualEditorParams, asksPartners: boolean): EditorSetup => {
  const mode = modeOf(params, Boolean(params.isLockInrewardBonus), asksPartners)
  const hasPenalty = params.productTypeCode === 'deposit' && (params.returnAble ?? 1) === 1
  return {
    ...mode.setup,
    hint: '请先选择商品规格',
    columns: present<Column>(
      mode.columns,
      REFERENCE,
      mode.isForAgents && column('suggestedPrice', '建议零售价', '请输入'),
      hasPenalty && column('damagePrice', '违约金', '输入违约金'),
    ),
    check: sku =>
      mode.basicFault(sku) ??
      when(mode.hasPartners, () => partnersFault(sku, '合伙提成')) ??
      when(mode.isForAgents, () => cappedSuggestion(sku, '建议零售价')) ??
      when(hasPenalty, () => penaltyFault(sku, mode.priceStr)) ??
      when(mode.play, () => earningsFault(mode.earnings(sku))),
  }
}

/** The setup of `SkuChannelPriceEditor`. It has no checks, and its batch panel also writes empty values. */
export const channelSetup: EditorSetup = {
  title: '规格和价格',
  pictureCaption: '上传图片',
  shrinksPictures: true,
  columns: [
    column('price', '渠道价', '输入渠道价'),
    column('stock', '库存', '输入库存'),
    column('suggestedPrice', '建议零售价', '输入建议零售价'),
  ],
  opensEmptyBatch: true,
  batch: (skus, { price = '', stock = '', suggestedPrice = '', url }) => ({
    skuArr: skus.map(sku => ({ ...sku, price, stock, suggestedPrice, url: url || sku.url })),
  }),
  check: () => null,
}
