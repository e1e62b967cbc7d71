import { Page } from '../../component/layout/Page'
import { BaseScreen } from '../../shell/BaseScreen'
import { ownStoreCode } from '../lists'
import { PartnerRanking } from './PartnerRanking'
import { openPartner } from './partnerRows'

export default class CopartnerListByMore extends BaseScreen {
  render() {
    return (
      <Page title="旗下精英" back={this.getBackView()} scroll={false}>
        <PartnerRanking storeCode={ownStoreCode()} onOpen={openPartner} />
      </Page>
    )
  }
}
