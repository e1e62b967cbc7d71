import { BigButton } from '../../component/buttons/BigButton'
import { Page, PageFoot } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { WebFrame } from '../../component/web/WebFrame'
import { checkinProtocolFile } from '../../core/appConstants'
import { toUrl } from '../../core/utils/mediaAddress'
import { GatedScreen } from '../../shell/GatedScreen'
import { shareLink } from '../parts/shareLink'

export interface ProtocolParams {
  protocol?: string
  /** The opener's next step; with it a confirm button shows. */
  checkinFunc?: () => void
  sureText?: string
}

/** The purchase contract, before the payment. */
export default class MerchantEnterProtocol extends GatedScreen<ProtocolParams> {
  private confirm = () => {
    this.params.checkinFunc?.()
    this.exitView()
  }

  renderContentView() {
    const { protocol, checkinFunc, sureText = '确定' } = this.params
    const foot = (
      <PageFoot style={{ flexDirection: 'row', justifyContent: 'center', gap: w1(16) }}>
        <BigButton
          type="middle"
          label="对公账号信息"
          onPress={() => this.openView('CorporateAccountInformation')}
        />
        {checkinFunc && <BigButton type="middle" label={sureText} onPress={this.confirm} />}
      </PageFoot>
    )
    const share = this.getPressView('保存', () => shareLink('购买合同协议', checkinProtocolFile))
    return (
      <Page title="购买合同协议" back={this.getBackView()} right={share} scroll={false} foot={foot}>
        {Boolean(protocol) && <WebFrame url={toUrl(protocol)} />}
      </Page>
    )
  }
}
