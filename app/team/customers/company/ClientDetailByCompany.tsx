import { View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { TopTabBar, tabsOf } from '../../../component/tabs/TopTabBar'
import { toast } from '../../../core/toast'
import { timeChangeDateNoTicket } from '../../../core/utils/dates'
import { Pager } from '../../../large_list/Pager'
import { PagerList } from '../../../large_list/PagerList'
import { RULED_FOOTER } from '../../../large_list/PagingFooter'
import { begin, type Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { EMPTY_LIST, ownStoreCode, quietPage } from '../../lists'
import { companyCustomerApi } from '../api'
import { listLook } from '../listLook'
import { ProfileInfo } from '../ProfileInfo'
import type { CompanyClient, LinkedPartner } from '../types'
import { toggleBinding } from './binding'
import { ClientGoodsTab } from './ClientGoodsTab'
import { CopartnerBindRow } from './CopartnerBindRow'

interface State {
  paging: Paging<LinkedPartner>
  currentIndex: number
}

const TABS = tabsOf(['关联合伙人', '关联商品'])

/** One customer of the enterprise. The partners stay loaded; the goods start anew whenever their tab is chosen. */
export default class ClientDetailByCompany extends BaseScreen<{ item: CompanyClient }, State> {
  state: State = { paging: begin(), currentIndex: 0 }
  private customerCode = this.params.item?.code ?? ''
  private pager = new Pager<LinkedPartner>(
    page => this.loadPage(page),
    paging => this.setState({ paging }),
  )

  componentDidMount() {
    this.pager.refresh()
  }

  private async loadPage(pageIndex: number) {
    const query = { storeCode: ownStoreCode(), customerCode: this.customerCode, pageIndex, pageLimit: 10 }
    const answer = await companyCustomerApi.getPartnerByCustomer(query)
    if (answer.success && !answer.data) toast('请稍后再试!')
    return quietPage(answer)
  }

  private renderPartner = (partner: LinkedPartner) => (
    <View style={listLook.line}>
      <CopartnerBindRow
        partner={partner}
        onToggle={() => toggleBinding(this.pager, this.customerCode, partner)}
      />
    </View>
  )

  render() {
    const { item } = this.params
    const { paging, currentIndex } = this.state
    return (
      <Page title="客户详情" back={this.getBackView()} scroll={false}>
        <ProfileInfo {...item} note={item?.createdTime ? timeChangeDateNoTicket(item.createdTime) : ''} />
        <View style={listLook.panel}>
          <TopTabBar
            tabs={TABS}
            selected={currentIndex}
            onSelect={index => this.setState({ currentIndex: index })}
          />
          {currentIndex === 0 ? (
            <PagerList
              pager={this.pager}
              paging={paging}
              emptyText={EMPTY_LIST}
              footerTexts={RULED_FOOTER}
              renderItem={this.renderPartner}
            />
          ) : (
            <ClientGoodsTab customerCode={this.customerCode} />
          )}
        </View>
      </Page>
    )
  }
}
