import { FormPage } from '../../component/form/FormPage'
import { Note, Section, TickRow } from '../../component/form/rows'
import { BaseScreen } from '../../shell/BaseScreen'
import { TextSection } from './TextSection'

export interface NatureParams {
  merchantData?: { nature?: number }
  onPress?: (nature: 0 | 1, reason: string) => void
}

interface State {
  nature: 0 | 1
  reason: string
}

/** Whether a company or a person runs the enterprise. */
export default class MerchantNatureSelect extends BaseScreen<NatureParams, State> {
  state: State = { nature: this.params.merchantData?.nature === 0 ? 0 : 1, reason: '' }

  private save = () => {
    this.params.onPress?.(this.state.nature, this.state.reason.trim())
    this.exitView()
  }

  renderContentView() {
    const { nature, reason } = this.state
    return (
      <FormPage title="入驻类型" back={this.getBackView()} right={this.getPressView('保存', this.save)}>
        <Section>
          <TickRow label="企业" checked={nature === 1} onPress={() => this.setState({ nature: 1 })}>
            <Note>需要营业执照</Note>
          </TickRow>
          <TickRow label="个人" checked={nature === 0} onPress={() => this.setState({ nature: 0 })}>
            <Note>需要身份证</Note>
          </TickRow>
        </Section>
        <TextSection
          title="变更原因"
          placeholder="请填写变更原因（选填）"
          multiline
          maxLength={100}
          value={reason}
          onChangeText={text => this.setState({ reason: text })}
        />
      </FormPage>
    )
  }
}
