import { Page } from '../../component/layout/Page'
import { Pager } from '../../large_list/Pager'
import { PagerList } from '../../large_list/PagerList'
import { RULED_FOOTER } from '../../large_list/PagingFooter'
import { begin, type Paging } from '../../large_list/paging'
import { BaseScreen } from '../../shell/BaseScreen'
import { teamManageApi } from '../api'
import { EMPTY_LIST, NO_DAYS, ownStoreCode, quietPage } from '../lists'
import type { PartnerCustomer } from '../types'
import { ClientFilterHeader } from './ClientFilterHeader'
import { CustomerCard } from './CustomerCard'

export interface ClientListParams {
  /** The partner's user code. */
  code: string
  /** Offers to bind and release. */
  isShowButton?: boolean
  /** The enterprise, where it is not the user's own. */
  storeCode?: string
}

const RELOADED_PAGE = 8

/** The customers of one partner, and whether they are bound to him. */
export default class ClientListByCopartner extends BaseScreen<
  ClientListParams,
  { paging: Paging<PartnerCustomer> }
> {
  state = { paging: begin<PartnerCustomer>() }
  private partner = { storeCode: this.params.storeCode ?? ownStoreCode(), userCode: this.params.code ?? '' }
  private query = { ...NO_DAYS, searchKey: null as string | null, pageLimit: 10 }
  private isChanging = false
  private pager = new Pager<PartnerCustomer>(
    async pageIndex =>
      quietPage(await teamManageApi.getClientsByPartner({ ...this.partner, ...this.query, pageIndex })),
    paging => this.setState({ paging }),
  )

  componentDidMount() {
    this.pager.refresh()
  }

  private reload(change: Partial<typeof this.query> = {}, clear = true) {
    this.query = { ...this.query, pageLimit: RELOADED_PAGE, ...change }
    return this.pager.refresh(clear)
  }

  private toggle = async ({ code: customerCode, isBind }: PartnerCustomer) => {
    if (this.isChanging) return
    const { storeCode, userCode: partnerCode } = this.partner
    this.isChanging = true
    const { success } = await (isBind === 0
      ? teamManageApi.UpdateBindCustomerRelation({ storeCode, partnerCode, customerCode })
      : teamManageApi.UpdateUnBindCustomerRelation({ storeCode, customerCode }))
    this.isChanging = false
    if (success) this.reload()
  }

  render() {
    const onToggle = this.params.isShowButton ? this.toggle : undefined
    return (
      <Page title="客户关系" back={this.getBackView()} scroll={false}>
        <ClientFilterHeader
          placeholder="搜索客户关键字"
          onSearch={searchKey => this.reload({ searchKey })}
          onClear={() => this.reload({ searchKey: null, pageLimit: this.query.pageLimit })}
          onDays={days => this.reload(days)}
        />
        <PagerList
          pager={this.pager}
          paging={this.state.paging}
          emptyText={EMPTY_LIST}
          footerTexts={RULED_FOOTER}
          onRefresh={() => this.reload({}, false)}
          renderItem={customer => <CustomerCard data={customer} onToggle={onToggle} />}
        />
      </Page>
    )
  }
}
