import { useState } from 'react'
import { goodsCalls } from '../../../core/calls/goods'
import { sourceCalls } from '../../../core/calls/sources'
import { emit } from '../../../core/events'
import { useListen, useMount, useUnmount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { openFor } from '../../../core/routing/openFor'
import { service } from '../../../core/service'
import { d, save } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { PlayType } from '../../../core/types/goods'
import type { ProductSpecGroup } from '../../../core/types/sku'
import type { SourceRecord } from '../../../core/types/source'
import { publishCalls, storedText } from '../../publish/calls'
import { useGoodsForm } from '../../publish/form/useGoodsForm'
import { usePublisher } from '../../publish/form/usePublisher'
import { goodsRequest } from '../../publish/rules/goodsRequest'
import { activeDiscount, activeTemplate, enterpriseValues } from '../../publish/rules/goodsValues'
import { isBranchStore } from '../../publish/rules/productTypeUtils'
import { discountFault, type OfferTerms, skusOfOffer, verifyEmpty, verifySku } from './offerRules'
import {
  isAgencyMode,
  type OfferParams,
  type OfferValues,
  offerValues,
  putOfferTemplate,
  sourceKindOf,
  withEditedSkus,
  withFreshFigures,
} from './offerValues'

const calls = service({ ...publishCalls, ...goodsCalls, ...sourceCalls })

/** For each play type the call of self-sell mode, and that of agency mode. */
const PUBLISH: Partial<Record<PlayType, (typeof calls.newSkuOriginalEvent)[]>> = {
  original: [calls.newSkuOriginalEvent, calls.newSkuAgentOriginalEvent],
  universalRebate: [calls.newSkuRebateEvent, calls.newSkuAgentRebateEvent],
  inreward: [calls.newSkuInternalRewardEvent, calls.newAgentSkuInternalRewardEvent],
}

/** The form that publishes a source as goods: what it loads, its checks, and its request. */
export const useOffer = (params: OfferParams) => {
  const { productData: source, activityType: play = 'original', merchantData: given, go_back_key } = params
  const screen = useScreen()
  const goods = useGoodsForm<OfferValues>(screen, () => ({
    values: offerValues(params),
    status: source ? 'loading' : 'content',
    putTemplate: putOfferTemplate,
  }))
  const { form, values } = goods
  const [merchantData, loadPublisher] = usePublisher(
    given,
    given?.code ?? d.user?.merchantCode,
    enterprise => {
      if (source?.typeCode !== 'service') form.fill({ location: enterpriseValues(enterprise).location })
    },
  )
  const [productSpecList, setProductSpecList] = useState<ProductSpecGroup[]>([])
  const [ableEditeEndTime] = useState(d.ableEditeEndTime)

  const bIsSelf_Sell = source?.storeCode === (merchantData?.code || d.user?.merchantCode)
  const terms: OfferTerms = {
    play,
    isLockInrewardBonus:
      Boolean(source?.isLockInrewardBonus) && isBranchStore(merchantData) && play === 'inreward',
  }

  const loadSpecifications = async ({ code }: SourceRecord) => {
    const answer = await screen.latest(calls.productSpecList(code), 'specifications')
    if (answer?.success) setProductSpecList(answer.data)
    if (answer) form.set({ status: 'content' })
  }

  const loadTemplate = async ({ orderLogisticsTemple }: SourceRecord) => {
    if (!orderLogisticsTemple) return
    const answer = await screen.latest(calls.logisics_detail_info(orderLogisticsTemple.code), 'template')
    if (!answer) return
    if (!answer.success) return toast('获取运费模板失败')
    form.fill({ logisticstempleData: answer.data })
  }

  useListen('locationSelect', form.moveTo)
  useMount(() => {
    if (!source) return
    loadSpecifications(source)
    loadTemplate(source)
  })
  useUnmount(() => save('ableEditeEndTime', true))

  const openSkuEditor = async () => {
    if (!source || form.refuses(discountFault(values))) return
    const edited = await openFor('ProductActivityNewSpecification', {
      activityType: play,
      skuArr: values.skus.map(({ weight, ...sku }) => sku),
      sourceType: sourceKindOf(source),
      productCode: source.code,
      productSpecList,
      bIsSelf_Sell,
      isSelfSellCopy: Boolean(params.isSelfSellCopy),
      isLockSku: source.isLockSku,
      isLockInrewardBonus: terms.isLockInrewardBonus,
      discountPrice: activeDiscount(values),
    })
    if (edited) form.change({ skus: withEditedSkus(form.state.values.skus, edited) })
  }

  const send = async (offered: SourceRecord) => {
    const fresh = bIsSelf_Sell ? await calls.product_info(offered.code) : null
    if (fresh && !fresh.success) return fresh
    const hasTemplate = form.hasEntered('logisticstempleData')
    const present = fresh?.data
      ? {
          ...values,
          skus: withFreshFigures(values.skus, offered, fresh.data),
          ...(!hasTemplate && { logisticstempleData: fresh.data.orderLogisticsTemple ?? null }),
        }
      : values
    return PUBLISH[play]?.[isAgencyMode(params) ? 1 : 0]({
      ...goodsRequest(values, { play, storeCode: merchantData?.code ?? '', draft: 0 }),
      productCode: offered.code,
      productTypeCode: offered.typeCode,
      autoFinishTime: offered.autoFinishTime,
      logistictempCode: activeTemplate(present)?.code ?? (hasTemplate ? '' : undefined),
      skus: JSON.stringify(skusOfOffer(present, terms)),
    })
  }

  const publish = async () => {
    if (form.state.status === 'loading') return
    if (!merchantData) loadPublisher()
    const skuFault = () =>
      values.skus.map(sku => verifySku(sku, values, play, bIsSelf_Sell)).find(Boolean) ?? null
    const fault = verifyEmpty(values, source, merchantData) ?? discountFault(values) ?? skuFault()
    if (form.refuses(fault)) return
    form.set({ status: 'loading' })
    const answer = await send(source!)
    form.set({ status: 'content' })
    if (!answer?.success) return toast(answer?.message)
    emit('ActivityNewSuccess')
    if (isAgencyMode(params)) emit('agentGoodEditeSuccess')
    toast(storedText(answer, 0, '发布成功'))
    screen.exitWith(go_back_key)
  }

  return {
    ...goods,
    play,
    source,
    merchantData,
    bIsSelf_Sell,
    ableEditeEndTime,
    terms,
    openSkuEditor,
    publish,
  }
}
