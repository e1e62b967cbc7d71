import { BigButton } from '../../component/buttons/BigButton'
import { Page, PageFoot } from '../../component/layout/Page'
import { LoginGate } from '../../component/states/LoginGate'
import { WebFrame } from '../../component/web/WebFrame'
import { RechargeRule } from '../../core/appConstants'
import { BaseScreen } from '../../shell/BaseScreen'

export interface BalanceRechargeRuleParams {
  /** What follows the rules. Without it the page has no button. */
  sureFunc?: () => void
  sureText?: string
}

/** The rules of the member balance. */
export default class BalanceRechargeRule extends BaseScreen<BalanceRechargeRuleParams> {
  private sure = () => {
    this.params.sureFunc?.()
    this.exitView()
  }

  private renderPage = () => {
    const { sureFunc, sureText = '下一步' } = this.params
    const foot = sureFunc && (
      <PageFoot>
        <BigButton label={sureText} onPress={this.sure} />
      </PageFoot>
    )
    return (
      <Page back={this.getBackView()} title="预充值规则" scroll={false} foot={foot}>
        <WebFrame url={RechargeRule} />
      </Page>
    )
  }

  renderContentView() {
    return <LoginGate view={this.renderPage} />
  }
}
