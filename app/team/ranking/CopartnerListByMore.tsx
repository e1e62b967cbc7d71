import { Page } from '../../component/layout/Page'
import { ownStoreCode } from '../lists'
import { PartnerRanking } from './PartnerRanking'
import { openPartner } from './partnerRows'

export default function CopartnerListByMore() {
  return (
    <Page title="旗下精英" back scroll={false}>
      <PartnerRanking storeCode={ownStoreCode()} onOpen={openPartner} />
    </Page>
  )
}
