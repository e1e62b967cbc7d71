import { useRef } from 'react'
import { findPoint } from '../../../account/address/findPoint'
import { Card } from '../../../component/form/FormPage'
import { useChange, useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { getProductTypeCodeName } from '../../../core/utils/productLabels'
import { type GoodsEventRequest, pickupCalls } from '../calls'
import { CategoryRow, DescriptionInput, IndustryRow, TitleInput } from '../form/aboutSections'
import { CVideoAndImg } from '../form/CVideoAndImg'
import { PickupAddressSection } from '../form/PickupAddressSection'
import {
  AutoVerifyDaysInput,
  DeadlineRow,
  FreightTemplateSection,
  PathwayRow,
  RefundRow,
  ShareDiscountSection,
} from '../form/termsSections'
import type { GoodsValues } from '../rules/goodsValues'
import { PublishForm, PublishPrices } from './PublishForm'
import { publishProduct } from './publishProduct'
import { type PublishParams, usePublishing } from './usePublishing'

const { merchant_address_select } = service(pickupCalls)

export interface FormSectionConfig {
  /** Hides the section, whose values still count. Media and prices are always shown. */
  hidden?: boolean
  /** Called with each new value of the section; for the prices once at each submit. */
  getValue?: (value: unknown) => void
}

type SectionKey =
  | 'categoryByIndustry'
  | 'categoryByGood'
  | 'titleComponet'
  | 'descriptionComponet'
  | 'videoAndImg'
  | 'specifucation'
  | 'discounts'
  | 'endTimeComponet'
  | 'pathway'
  | 'returnMoney'

export type FormSections = Partial<Record<SectionKey, FormSectionConfig>>

/** Which section reports a value, and in what form. */
const REPORTS: [keyof GoodsValues, SectionKey, ((value: any) => unknown)?][] = [
  ['tagCode', 'categoryByIndustry'],
  ['categoryList', 'categoryByGood'],
  ['title', 'titleComponet'],
  ['description', 'descriptionComponet'],
  ['pictureList', 'videoAndImg', data => ({ type: 'swiper', data })],
  ['videoList', 'videoAndImg', data => ({ type: 'videoList', data })],
  ['detailPictureList', 'videoAndImg', data => ({ type: 'detailPictureList', data })],
  ['discountPrice', 'discounts'],
  ['endTime', 'endTimeComponet'],
  ['kind', 'pathway', getProductTypeCodeName],
  ['switchSalesReturn', 'returnMoney'],
]

/**
 * A form of physical goods with a pick-up address of their own, whose holder can watch and hide its sections.
 */
export function GoodsForm(props: PublishParams & FormSections) {
  const screen = useScreen()
  const publishing = usePublishing(props, { kind: 'logistics', send })
  const { section, values, isWarnTime, play, merchantData, form } = publishing
  const reported = useRef(values)

  useMount(async () => {
    const merchantCode = merchantData?.code || d.user?.merchantCode
    if (!merchantCode) return
    const answer = await screen.latest(merchant_address_select(merchantCode))
    if (!answer?.success) return
    const { data: stored } = answer
    form.fill({ addressData: stored })
    // Buyers would be led to the enterprise if the map did not answer when the address was stored.
    if (stored?.street && !stored.lng && !form.hasEntered('location'))
      form.fill({ addressData: { ...stored, ...(await findPoint(stored)) } })
  })

  useChange(values, () => {
    for (const [field, key, shape] of REPORTS) {
      const value = values[field]
      if (value !== reported.current[field]) props[key]?.getValue?.(shape ? shape(value) : value)
    }
    reported.current = values
  })

  function send(request: GoodsEventRequest) {
    const { single, skuArr, logisticstempleData, kind, addressData } = form.state.values
    props.specifucation?.getValue?.({ ...single, customSkuArr: skuArr, logisticstempleData })
    return publishProduct({
      request,
      play,
      addressData: kind === 'service' && form.hasEntered('addressData') ? addressData : null,
      callBackFn: screen.exitView,
    })
  }

  const shows = (key: SectionKey) => !props[key]?.hidden
  const isInStore = values.kind === 'service'
  return (
    <PublishForm publishing={publishing} privateBadge="私域流量">
      <Card>
        {shows('categoryByIndustry') && <IndustryRow {...section} />}
        {shows('categoryByGood') && <CategoryRow {...section} storeCode={merchantData?.code} />}
      </Card>
      <Card>
        {shows('titleComponet') && <TitleInput {...section} maxLength={40} />}
        {shows('descriptionComponet') && <DescriptionInput {...section} maxLength={200} />}
      </Card>
      <CVideoAndImg {...section} />
      <PublishPrices publishing={publishing} />
      <Card>
        {shows('discounts') && <ShareDiscountSection {...section} name="是否有分享优惠" />}
        {shows('endTimeComponet') && <DeadlineRow {...section} isWarn={isWarnTime} />}
        {shows('pathway') && <PathwayRow {...section} />}
        {isInStore ? (
          <AutoVerifyDaysInput {...section} />
        ) : (
          <FreightTemplateSection
            name="选择运费模板"
            template={values.logisticstempleData}
            merchantData={merchantData}
            onChoose={form.chooseTemplate}
          />
        )}
      </Card>
      {isInStore && <PickupAddressSection {...section} />}
      <Card>{shows('returnMoney') && <RefundRow {...section} />}</Card>
    </PublishForm>
  )
}
