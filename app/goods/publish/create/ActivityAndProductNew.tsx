import { Card } from '../../../component/form/FormPage'
import { CategoryRow, DescriptionInput, IndustryRow, TitleInput } from '../form/aboutSections'
import { CVideoAndImg } from '../form/CVideoAndImg'
import { CarroSelect } from '../form/controls'
import {
  AutoVerifyDaysInput,
  DeadlineRow,
  FreightTemplateSection,
  PathwayRow,
  RefundRow,
  ShareDiscountSection,
} from '../form/termsSections'
import { PublishForm } from './PublishForm'

/** Publishes goods that are fetched at the store, or delivered. */
export default class ActivityAndProductNew extends PublishForm {
  state = this.initialState('service')

  protected renderSections() {
    const { section, merchantData } = this
    const { values, isWarnTime } = this.state
    const isInStore = values.kind === 'service'
    return (
      <>
        <Card>
          <IndustryRow {...section} />
          <CategoryRow {...section} storeCode={merchantData?.code} />
        </Card>
        <Card>
          <TitleInput {...section} />
          <DescriptionInput {...section} />
        </Card>
        <CVideoAndImg {...section} />
        {this.renderPrices()}
        <Card>
          <ShareDiscountSection {...section} />
          <DeadlineRow {...section} isWarn={isWarnTime} />
          <PathwayRow {...section} />
          {isInStore && <AutoVerifyDaysInput {...section} />}
          {isInStore ? (
            <CarroSelect name="提货地址" value={values.location.addr} valueLines={2} />
          ) : (
            <FreightTemplateSection
              template={values.logisticstempleData}
              merchantData={merchantData}
              onChoose={this.chooseTemplate}
            />
          )}
          <RefundRow {...section} />
        </Card>
      </>
    )
  }
}
