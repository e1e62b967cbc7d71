import { Page } from '../../../component/layout/Page'
import { BaseScreen } from '../../../shell/BaseScreen'
import { PartnerClients } from './PartnerClients'

export interface SearchClientsParams {
  storeCode: string
  /** The hint of the search field. */
  plachholderString?: string
  searchType?: string
}

export default class SearchClients extends BaseScreen<SearchClientsParams> {
  render() {
    return (
      <Page title="搜索客户" back={this.getBackView()} scroll={false}>
        <PartnerClients storeCode={this.params.storeCode} placeholder={this.params.plachholderString} />
      </Page>
    )
  }
}
