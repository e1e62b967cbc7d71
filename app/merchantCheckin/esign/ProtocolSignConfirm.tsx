import { BigButton } from '../../component/buttons/BigButton'
import { FormPage } from '../../component/form/FormPage'
import { Section } from '../../component/form/rows'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { type } from '../../component/theme'
import type { AgreementRecord } from '../../core/types/agreement'
import { BaseScreen } from '../../shell/BaseScreen'
import { reloadAgreementList, submittingText } from './agreementList'

export interface SignConfirmParams {
  signUrl?: string
  protocolData?: AgreementRecord
  go_back_key?: string
}

/** The last step before the signing service's page. */
export default class ProtocolSignConfirm extends BaseScreen<SignConfirmParams, { refreshing: boolean }> {
  state = { refreshing: false }

  private reload = async () => {
    if (this.state.refreshing) return
    this.setState({ refreshing: true })
    await reloadAgreementList()
    this.setState({ refreshing: false })
  }

  private sign = () => {
    const { signUrl } = this.params
    if (signUrl) this.openView('EsignHtmlContent', { source: signUrl, exitCallback: this.reload })
  }

  renderContentView() {
    const fileName = this.params.protocolData?.fileName ?? ''
    return (
      <FormPage
        title="身份认证"
        back={this.getBackView()}
        onRefresh={this.reload}
        refreshing={this.state.refreshing}
      >
        <AppText style={[type.body, { textAlign: 'center' }]}>{submittingText(fileName)}</AppText>
        <Section title="温馨提示">
          <AppText
            style={[type.body, { marginBottom: w1(12) }]}
          >{`您已顺利完成提交和《${fileName}》相关协议所需资料，现只需轻触确认即可进行签约。`}</AppText>
        </Section>
        <BigButton label="确认签约" onPress={this.sign} />
      </FormPage>
    )
  }
}
