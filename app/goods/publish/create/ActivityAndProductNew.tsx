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
import { PublishForm, PublishPrices } from './PublishForm'
import { type PublishParams, usePublishing } from './usePublishing'

/** Publishes goods that are fetched at the store, or delivered. */
export default function ActivityAndProductNew(params: PublishParams) {
  const publishing = usePublishing(params, { kind: 'service' })
  const { section, values, isWarnTime, merchantData, form } = publishing
  const isInStore = values.kind === 'service'
  return (
    <PublishForm publishing={publishing}>
      <Card>
        <IndustryRow {...section} />
        <CategoryRow {...section} storeCode={merchantData?.code} />
      </Card>
      <Card>
        <TitleInput {...section} />
        <DescriptionInput {...section} />
      </Card>
      <CVideoAndImg {...section} />
      <PublishPrices publishing={publishing} />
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
            onChoose={form.chooseTemplate}
          />
        )}
        <RefundRow {...section} />
      </Card>
    </PublishForm>
  )
}
