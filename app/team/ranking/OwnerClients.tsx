import { Page } from '../../component/layout/Page'
import { BaseScreen } from '../../shell/BaseScreen'
import { PartnerRanking } from './PartnerRanking'

/** An enterprise's ranking as one of its partners sees it. */
export default class OwnerClients extends BaseScreen<{ merchantCode: string }> {
  render() {
    return (
      <Page title="旗下精英" back={this.getBackView()} scroll={false}>
        <PartnerRanking storeCode={this.params.merchantCode ?? ''} />
      </Page>
    )
  }
}
