import { BarButton } from '../../component/bars/BarButton'
import { BigButton } from '../../component/buttons/BigButton'
import { Page, PageFoot } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { gated } from '../../component/states/LoginGate'
import { WebFrame } from '../../component/web/WebFrame'
import { checkinProtocolFile } from '../../core/appConstants'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { toUrl } from '../../core/utils/mediaAddress'
import { shareLink } from '../parts/shareLink'

export interface ProtocolParams {
  protocol?: string
  /** Called before the screen closes. Without it there is no confirm button. */
  onConfirmed?: () => void
  sureText?: string
}

/** The purchase contract, before the payment. */
export default gated(function MerchantEnterProtocol({
  protocol,
  onConfirmed,
  sureText = '确定',
}: ProtocolParams) {
  const { exitView } = useScreen()
  const confirm = () => {
    onConfirmed?.()
    exitView()
  }
  const foot = (
    <PageFoot style={{ flexDirection: 'row', justifyContent: 'center', gap: w1(16) }}>
      <BigButton type="middle" label="对公账号信息" onPress={() => openView('CorporateAccountInformation')} />
      {onConfirmed && <BigButton type="middle" label={sureText} onPress={confirm} />}
    </PageFoot>
  )
  const share = () => shareLink('购买合同协议', checkinProtocolFile)
  return (
    <Page
      title="购买合同协议"
      back
      right={<BarButton onPress={share}>保存</BarButton>}
      scroll={false}
      foot={foot}
    >
      {Boolean(protocol) && <WebFrame url={toUrl(protocol)} />}
    </Page>
  )
})
