import { createRef } from 'react'
import { FormPage } from '../../component/form/FormPage'
import { Row, Section } from '../../component/form/rows'
import {
  AddressLocationInput,
  type AddressLocationInputHandle,
} from '../../component/places/AddressLocationInput'
import { emit } from '../../core/events'
import { toast } from '../../core/toast'
import { AlertDialog } from '../../core/utils/alerts'
import type { FormPlace } from '../apply/applicant'
import { AuditMark, openAuditStandard, showReason } from './AuditMark'
import { MerchantBasicInfoInput, MerchantInchargeInput } from './infoBlocks'
import { MaterialScreen } from './MaterialScreen'
import { editProblem, editRequest } from './materialRules'

/** The enterprise's data with the audit's marks. Only what has changed is handed in. */
export default class MerchantInfoAuditEdit extends MaterialScreen<object> {
  private address = createRef<AddressLocationInputHandle>()

  private get place(): FormPlace {
    return this.address.current?.getData() ?? this.state.record ?? {}
  }

  protected problem() {
    return editProblem(this.block.checkinType, this.state.values, this.place)
  }

  private submit = () => {
    const request = editRequest(this.state.record!, this.state.values, this.place)
    if (!request.items) return toast('你当前没有任何修改')
    if (!request.auditFailItemName) return void this.send(request)
    AlertDialog('提示', `(${request.auditFailItemName})审核不通过，你还未对该项进行修改，确认是否提交`, () =>
      this.send(request),
    )
  }

  protected onSubmitted() {
    emit('MerchantManageEdit')
    this.whenOnTop(this.exitView)
  }

  private chooseNature = () =>
    this.openView('MerchantNatureSelect', {
      merchantData: { ...this.state.record, nature: this.state.values.nature },
      onPress: (nature, reason) => this.change({ nature, reason }),
    })

  renderContentView() {
    const { status, record, values } = this.state
    return (
      <FormPage
        title="企业信息"
        back={this.getBackView()}
        right={this.getPressView('审核标准', openAuditStandard)}
        status={status}
      >
        <MerchantBasicInfoInput {...this.block} />
        {record && (
          <Section>
            <AddressLocationInput
              ref={this.address}
              data={record}
              onPressAudit={() => showReason(record, 'addr')}
            />
          </Section>
        )}
        <MerchantInchargeInput {...this.block} />
        {record?.merchantType === 'merchant' && (
          <Section>
            <Row
              label="入驻类型"
              value={values.nature ? '企业' : '个人'}
              mark={<AuditMark record={record} item="nature" />}
              onPress={this.chooseNature}
            />
          </Section>
        )}
        {this.renderPapers('提交审核', this.submit)}
      </FormPage>
    )
  }
}
