import { Page } from '../../component/layout/Page'
import { PartnerRanking } from './PartnerRanking'

/** An enterprise's ranking as one of its partners sees it. */
export default function OwnerClients({ merchantCode }: { merchantCode: string }) {
  return (
    <Page title="销售榜单" back scroll={false}>
      <PartnerRanking storeCode={merchantCode} />
    </Page>
  )
}
