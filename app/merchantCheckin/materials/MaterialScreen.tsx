import { View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { AgreementRow, type LoadStatus } from '../../component/form/rows'
import { colors } from '../../component/theme'
import { enterpriseCalls } from '../../core/calls/enterprise'
import { type EditRequest, merchantEditCalls } from '../../core/calls/merchantEdit'
import { getCheckinType } from '../../core/checkinConstants'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { AuditedEnterprise } from '../../core/types/enterprise'
import { GatedScreen } from '../../shell/GatedScreen'
import { CHECKIN_AGREEMENT } from '../parts/agreements'
import type { BlockProps } from './infoBlocks'
import { type Materials, materialsOf } from './materialRules'
import { AlbumUpload, CommitmentLetterCheck, MerchantDocsUpload } from './pictureBlocks'

const { merchantInfoAuditEvent } = service(enterpriseCalls)
const { bizMerchantEditData } = service(merchantEditCalls)

interface State {
  status: LoadStatus
  record: AuditedEnterprise | null
  values: Materials
}

/** What the two material forms share: the record, the values, the papers and the submission. */
export abstract class MaterialScreen<P extends object> extends GatedScreen<P, State> {
  state: State = { status: 'loading', record: null, values: materialsOf(null) }

  protected abstract problem(): string
  protected abstract onSubmitted(): Promise<void> | void

  protected get block(): BlockProps<Materials> {
    const { record, values } = this.state
    return { checkinType: getCheckinType(record), record, values, onChange: this.change }
  }

  protected valuesOf(record: AuditedEnterprise | null): Materials {
    return materialsOf(record)
  }

  protected async start() {
    const answer = await merchantInfoAuditEvent()
    if (!answer.success) toast(answer.message)
    const record = answer.success ? answer.data : null
    this.setState({ status: 'content', record, values: this.valuesOf(record) })
  }

  protected change = (patch: Partial<Materials>) =>
    this.setState(({ values }) => ({ values: { ...values, ...patch } }))

  protected async send(request: EditRequest) {
    this.setState({ status: 'loading' })
    const { success, message } = await bizMerchantEditData(request)
    if (success) await this.onSubmitted()
    this.setState({ status: 'content' })
    toast(message)
  }

  /** The pictures, the ticks and the button, which is grey while something is missing. */
  protected renderPapers(label: string, onComplete: () => void) {
    const { record, values } = this.state
    const submit = () => (this.problem() ? toast(this.problem()) : onComplete())
    return (
      <>
        <AlbumUpload {...this.block} />
        {record && <MerchantDocsUpload {...this.block} />}
        {values.nature === 0 && (
          <CommitmentLetterCheck
            checked={values.isCommitted}
            onPress={() => this.change({ isCommitted: !values.isCommitted })}
          />
        )}
        <View>
          <BigButton
            label={label}
            backgroundColor={this.problem() ? colors.hint : colors.main}
            onPress={submit}
          />
          <AgreementRow
            links={[CHECKIN_AGREEMENT]}
            checked={values.isAgreed}
            onPress={() => this.change({ isAgreed: !values.isAgreed })}
          />
        </View>
      </>
    )
  }
}
