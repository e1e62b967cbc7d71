import { View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { fen2yuan } from '../../../core/utils/money'
import { Pager } from '../../../large_list/Pager'
import { PagerList } from '../../../large_list/PagerList'
import { RULED_FOOTER } from '../../../large_list/PagingFooter'
import type { Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { EMPTY_LIST, ownStoreCode } from '../../lists'
import { companyCustomerApi } from '../api'
import { GoodsLine } from '../GoodsLine'
import { listLook } from '../listLook'
import type { LinkedGoods, LinkedPartner } from '../types'
import { toggleBinding } from './binding'
import { CopartnerBindRow } from './CopartnerBindRow'

/** All partners who are linked to a customer through one of the goods that he bought. */
export default class GoodsByClient extends BaseScreen<
  LinkedGoods & { customerCode: string },
  { paging: Paging<LinkedPartner> }
> {
  private customerCode = this.params.customerCode ?? ''
  private pager: Pager<LinkedPartner> = new Pager(
    () => this.loadAll(),
    paging => this.setState({ paging }),
    { items: this.params.partners },
  )
  state = { paging: this.pager.paging }

  componentDidMount() {
    this.pager.refresh()
  }

  /** An empty answer leaves the partners that were handed in. */
  private async loadAll() {
    const answer = await companyCustomerApi.getProductByCustomerMore({
      ...{ storeCode: ownStoreCode(), customerCode: this.customerCode, eventCode: this.params.code ?? '' },
      ...{ pageIndex: 1, pageLimit: 1000 },
    })
    if (!answer.success) return null
    return { rows: answer.data?.list.length ? answer.data.list : this.pager.paging.items, last: true }
  }

  private renderPartner = (partner: LinkedPartner) => (
    <View style={listLook.line}>
      <CopartnerBindRow
        underGoods
        partner={partner}
        onToggle={() => toggleBinding(this.pager, this.customerCode, partner)}
      />
    </View>
  )

  render() {
    const { url, title, orderCount, orderAmount } = this.params
    return (
      <Page title="关联商品" back={this.getBackView()} scroll={false}>
        <View style={listLook.card}>
          <GoodsLine media={url} title={title} orders={orderCount} amount={`¥${fen2yuan(orderAmount)}`} />
        </View>
        <View style={listLook.panel}>
          <PagerList
            pager={this.pager}
            paging={this.state.paging}
            emptyText={EMPTY_LIST}
            footerTexts={RULED_FOOTER}
            renderItem={this.renderPartner}
          />
        </View>
      </Page>
    )
  }
}
