import { Card } from '../../../component/form/FormPage'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { getProductTypeCodeName } from '../../../core/utils/productLabels'
import { type GoodsEventRequest, pickupCalls } from '../calls'
import { CategoryRow, DescriptionInput, IndustryRow, TitleInput } from '../form/aboutSections'
import { CVideoAndImg } from '../form/CVideoAndImg'
import type { GoodsFormState } from '../form/GoodsFormScreen'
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
import { PublishForm } from './PublishForm'
import { publishProduct } from './publishProduct'

const { merchant_address_select } = service(pickupCalls)

export interface FormSectionConfig {
  /** The section keeps its values, and is only not shown. Media and prices always show. */
  hidden?: boolean
  /** Told each new value of the section; that of the prices once for each submit. */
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

/** A form of physical goods with a pick-up address of their own, whose holder can watch and hide its sections. */
export class GoodsForm extends PublishForm<FormSections> {
  state = this.initialState('logistics')
  protected privateBadge = '私域流量'

  async componentDidMount() {
    super.componentDidMount()
    const merchantCode = this.merchantData?.code || d.user?.merchantCode
    if (!merchantCode) return
    const answer = await this.latest(merchant_address_select(merchantCode), 'address')
    if (answer?.success && !this.state.values.addressData) this.fill({ addressData: answer.data })
  }

  componentDidUpdate(_: unknown, before: GoodsFormState) {
    for (const [field, key, shape] of REPORTS) {
      const value = this.state.values[field]
      if (value !== before.values[field]) this.props[key]?.getValue?.(shape ? shape(value) : value)
    }
  }

  protected send(request: GoodsEventRequest) {
    const { single, skuArr, logisticstempleData, kind, addressData } = this.state.values
    this.props.specifucation?.getValue?.({ ...single, customSkuArr: skuArr, logisticstempleData })
    return publishProduct({
      request,
      play: this.play,
      addressData: kind === 'service' ? addressData : null,
      callBackFn: this.exitView,
    })
  }

  protected renderSections() {
    const { section, merchantData } = this
    const { values, isWarnTime } = this.state
    const shows = (key: SectionKey) => !this.props[key]?.hidden
    const isInStore = values.kind === 'service'
    return (
      <>
        <Card>
          {shows('categoryByIndustry') && <IndustryRow {...section} />}
          {shows('categoryByGood') && <CategoryRow {...section} storeCode={merchantData?.code} />}
        </Card>
        <Card>
          {shows('titleComponet') && <TitleInput {...section} maxLength={40} />}
          {shows('descriptionComponet') && <DescriptionInput {...section} maxLength={200} />}
        </Card>
        <CVideoAndImg {...section} />
        {this.renderPrices()}
        <Card>
          {shows('discounts') && <ShareDiscountSection {...section} name="是否有分享优惠" />}
          {shows('endTimeComponet') && <DeadlineRow {...section} isWarn={isWarnTime} />}
          {shows('pathway') && <PathwayRow {...section} />}
          {isInStore ? (
            <AutoVerifyDaysInput {...section} />
          ) : (
            <FreightTemplateSection
              name="选择运费模版"
              template={values.logisticstempleData}
              merchantData={merchantData}
              onChoose={this.chooseTemplate}
            />
          )}
        </Card>
        {isInStore && <PickupAddressSection {...section} />}
        <Card>{shows('returnMoney') && <RefundRow {...section} />}</Card>
      </>
    )
  }
}
