import { Page } from '../../../component/layout/Page'
import { PartnerClients } from './PartnerClients'

export interface SearchClientsParams {
  storeCode: string
  /** The hint of the search field. */
  plachholderString?: string
  searchType?: string
}

export default function SearchClients({ storeCode, plachholderString }: SearchClientsParams) {
  return (
    <Page title="搜索客户" back scroll={false}>
      <PartnerClients storeCode={storeCode} placeholder={plachholderString} />
    </Page>
  )
}
