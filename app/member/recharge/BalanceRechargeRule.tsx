import { BigButton } from '../../component/buttons/BigButton'
import { Page, PageFoot } from '../../component/layout/Page'
import { gated } from '../../component/states/LoginGate'
import { WebFrame } from '../../component/web/WebFrame'
import { RechargeRule } from '../../core/appConstants'
import { useReply } from '../../core/hooks/useReply'

export interface BalanceRechargeRuleParams {
  /** The label of the button that accepts the rules. Without it the page has no button. */
  sureText?: string
}

/** The rules of the member balance. Answers true once the member has accepted them. */
export default gated(function BalanceRechargeRule({ sureText }: BalanceRechargeRuleParams) {
  const reply = useReply<'BalanceRechargeRule'>()
  const foot = sureText && (
    <PageFoot>
      <BigButton label={sureText} onPress={() => reply(true)} />
    </PageFoot>
  )
  return (
    <Page back title="预充值规则" scroll={false} foot={foot}>
      <WebFrame url={RechargeRule} />
    </Page>
  )
})
