import { Card } from '../../../component/form/FormPage'
import { CategoryRow, DescriptionInput, IndustryRow, TitleInput } from '../form/aboutSections'
import { CVideoAndImg } from '../form/CVideoAndImg'
import { DEPOSIT_NOTE, DeadlineRow, RefundRow, ShareDiscountSection } from '../form/termsSections'
import { VirtualKindRow } from '../form/VirtualKindRow'
import { PublishForm } from './PublishForm'

/** Publishes virtual goods, or a deposit. */
export default class ActivityAndProductNewVirtual extends PublishForm {
  state = this.initialState('virtual')
  protected successText = '发布商品成功'

  protected renderSections() {
    const { section } = this
    const { values, isWarnTime } = this.state
    return (
      <>
        <Card>
          <VirtualKindRow {...section} />
          <IndustryRow {...section} />
          <CategoryRow {...section} storeCode={this.merchantData?.code} />
        </Card>
        <Card>
          <TitleInput {...section} />
          <DescriptionInput {...section} />
        </Card>
        <CVideoAndImg {...section} />
        {this.renderPrices()}
        <Card>
          <ShareDiscountSection {...section} />
          <DeadlineRow
            {...section}
            isWarn={isWarnTime}
            note={values.kind === 'deposit' ? DEPOSIT_NOTE : undefined}
          />
          <RefundRow {...section} />
        </Card>
      </>
    )
  }
}
