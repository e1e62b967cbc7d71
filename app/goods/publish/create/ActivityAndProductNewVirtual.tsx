import { Card } from '../../../component/form/FormPage'
import { CategoryRow, DescriptionInput, IndustryRow, TitleInput } from '../form/aboutSections'
import { CVideoAndImg } from '../form/CVideoAndImg'
import { DEPOSIT_NOTE, DeadlineRow, RefundRow, ShareDiscountSection } from '../form/termsSections'
import { VirtualKindRow } from '../form/VirtualKindRow'
import { firstDeadline, type GoodsValues } from '../rules/goodsValues'
import { PublishForm, PublishPrices } from './PublishForm'
import { type PublishParams, usePublishing } from './usePublishing'

/** Publishes virtual goods, or a deposit. */
export default function ActivityAndProductNewVirtual(params: PublishParams) {
  const publishing = usePublishing(params, { kind: 'virtual', successText: '发布商品成功' })
  const { section, values, isWarnTime, merchantData, form } = publishing
  const chooseKind = ({ kind = values.kind }: Partial<GoodsValues>) => {
    form.change({ kind })
    // A deadline that the merchant has chosen stays.
    form.fill({ endTime: firstDeadline(kind) })
  }
  return (
    <PublishForm publishing={publishing}>
      <Card>
        <VirtualKindRow {...section} onChange={chooseKind} />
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
        <DeadlineRow
          {...section}
          isWarn={isWarnTime}
          note={values.kind === 'deposit' ? DEPOSIT_NOTE : undefined}
        />
        <RefundRow {...section} />
      </Card>
    </PublishForm>
  )
}
