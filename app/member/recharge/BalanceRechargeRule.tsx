import { BigButton } from '../../component/buttons/BigButton'
import { Page, PageFoot } from '../../component/layout/Page'
import { gated } from '../../component/states/LoginGate'
import { WebFrame } from '../../component/web/WebFrame'
import { RechargeRule } from '../../core/appConstants'
import { useScreen } from '../../core/hooks/useScreen'

export interface BalanceRechargeRuleParams {
  /** What follows the rules. Without it the page has no button. */
  sureFunc?: () => void
  sureText?: string
}

/** The rules of the member balance. */
export default gated(function BalanceRechargeRule({
  sureFunc,
  sureText = '下一步',
}: BalanceRechargeRuleParams) {
  const { exitView } = useScreen()
  const sure = () => {
    sureFunc?.()
    exitView()
  }
  const foot = sureFunc && (
    <PageFoot>
      <BigButton label={sureText} onPress={sure} />
    </PageFoot>
  )
  return (
    <Page back title="预充值规则" scroll={false} foot={foot}>
      <WebFrame url={RechargeRule} />
    </Page>
  )
})
