import { BigButton } from '../../component/buttons/BigButton'
import { Page, PageFoot } from '../../component/layout/Page'
import { AutoSizeImage } from '../../component/media/AutoSizeImage'
import { BaseScreen } from '../../shell/BaseScreen'
import { artworkOf } from '../parts/artwork'

/** Presents the smart card before it is bought. */
export default class MerchantTypeBuyIntro extends BaseScreen {
  private buy = () =>
    this.openView('MerchantTypeBuy', { merchantType: '365', go_back_key: this.props.route?.key })

  renderContentView() {
    const foot = (
      <PageFoot>
        <BigButton label="立即购买" onPress={this.buy} />
      </PageFoot>
    )
    return (
      <Page title="智能名片" back={this.getBackView()} foot={foot}>
        <AutoSizeImage source={artworkOf('365', 'detail')} />
      </Page>
    )
  }
}
