import { Page } from '../../../component/layout/Page'
import { d } from '../../../core/state'
import { Pager } from '../../../large_list/Pager'
import { PagerList } from '../../../large_list/PagerList'
import { RULED_FOOTER } from '../../../large_list/PagingFooter'
import { begin, type Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { EMPTY_LIST, quietPage } from '../../lists'
import { ClientFilterHeader } from '../../partner/ClientFilterHeader'
import { personalTeamApi } from '../api'
import type { RelatedEnterprise } from '../types'
import { EnterpriseTagBar } from './EnterpriseTagBar'
import { InviteCustomerEmptyView } from './InviteCustomerEmptyView'
import { RelatedEnterpriseCard } from './RelatedEnterpriseCard'

interface State {
  paging: Paging<RelatedEnterprise>
  hasNoCustomers: boolean
}

const ALL = { tagCode: null as string | null, searchKey: null as string | null }

/** The enterprises in which the user is a partner. */
export default class RelateEnterpriseList extends BaseScreen<{ showLeftView?: boolean }, State> {
  state: State = { paging: begin(), hasNoCustomers: false }
  private query = ALL
  private pager = new Pager<RelatedEnterprise>(
    (page, isFirst) => this.loadPage(page, isFirst),
    paging => this.setState({ paging }),
  )

  componentDidMount() {
    this.listen('onLoginSuccess', () => this.pager.refresh())
    this.pager.refresh()
  }

  private async loadPage(pageIndex: number, isFirst: boolean) {
    const query = { ...this.query, userCode: d.user?.code ?? '', pageIndex, pageLimit: 10 }
    const answer = await this.latest(personalTeamApi.getRelatedCompany(query))
    if (!answer) return null
    const page = quietPage(answer)
    if (isFirst) {
      const hasNoCustomers = !page || !(page.rows.length || query.tagCode || query.searchKey)
      // The field and the tags go with the list, and come back empty.
      if (hasNoCustomers) this.query = ALL
      this.setState({ hasNoCustomers })
    }
    return page
  }

  private change(part: Partial<typeof ALL>) {
    this.query = { ...this.query, ...part }
    this.pager.refresh(true)
  }

  private navClients = (enterprise: RelatedEnterprise) =>
    this.openView('Clients', { ...enterprise, status: '客户管理' })

  render() {
    return (
      <Page title="个人客户管理" back={this.params.showLeftView ? this.getBackView() : null} scroll={false}>
        {this.state.hasNoCustomers ? (
          <InviteCustomerEmptyView navMerchantClerkSearch={() => this.openView('MerchantClerkSearch')} />
        ) : (
          <>
            <ClientFilterHeader
              placeholder="搜索企业关键字"
              onSearch={searchKey => this.change({ searchKey })}
            />
            <EnterpriseTagBar switchTap={({ tagCode }) => this.change({ tagCode })} />
            <PagerList
              pager={this.pager}
              paging={this.state.paging}
              emptyText={EMPTY_LIST}
              footerTexts={RULED_FOOTER}
              renderItem={row => (
                <RelatedEnterpriseCard groundData={row} status="客户管理" navPage={this.navClients} />
              )}
            />
          </>
        )}
      </Page>
    )
  }
}
