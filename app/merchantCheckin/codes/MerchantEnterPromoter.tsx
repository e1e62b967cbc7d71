import { FormPage } from '../../component/form/FormPage'
import { GatedScreen } from '../../shell/GatedScreen'
import { CodeInput } from './CodeInput'

export interface EnterPromoterParams {
  onPress?: (code: string) => void
  promoterCode?: string
}

/** A referrer's number, which is handed back however the user leaves. */
export default class MerchantEnterPromoter extends GatedScreen<EnterPromoterParams, { code: string }> {
  state = { code: this.params.promoterCode ?? '' }

  protected start() {
    this.onBack(this.leave)
  }

  private leave = () => {
    this.params.onPress?.(this.state.code)
    this.exitView()
  }

  renderContentView() {
    const save = this.getPressView('保存编号', () => this.params.onPress && this.leave())
    return (
      <FormPage title="推荐人编号" back={this.getBackView(this.leave)} right={save}>
        <CodeInput
          placeholder="请输入推荐人编号"
          value={this.state.code}
          onChangeText={code => this.setState({ code })}
        />
      </FormPage>
    )
  }
}
