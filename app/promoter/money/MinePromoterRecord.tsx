import { View } from 'react-native'
import { DateRangePicker } from '../../component/inputs/DateRangePicker'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { Pager } from '../../large_list/Pager'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import { buttonFooter } from '../../large_list/PagingFooter'
import type { Paging } from '../../large_list/paging'
import { GatedScreen } from '../../shell/GatedScreen'
import { wireDay } from '../enterprises/listQuery'
import { promoterApi } from '../promoterApi'
import type { PromotionBill } from '../types'
import { BillRow } from './rows'

const FOOTER = { ...buttonFooter('点击加载更多'), end: '没有更多数据' }

const renderBill = (bill: PromotionBill) => <BillRow bill={bill} />

/** The promoter's incomes, one by one. */
export default class MinePromoterRecord extends GatedScreen<object, { paging: Paging<PromotionBill> }> {
  private range: Date[] = []
  private pager = new Pager<PromotionBill>(
    (page, isFirst) => this.load(isFirst ? 0 : page),
    paging => this.setState({ paging }),
  )
  state = { paging: this.pager.paging }

  protected start() {
    this.pager.refresh()
  }

  private async load(index: number) {
    const [first, last] = this.range
    const answer = await promoterApi.promoter_pay_count_detail_mine(index, 10, wireDay(first), wireDay(last))
    return loadedOf(answer, '获取交易记录失败！')
  }

  private chooseRange = (first: Date, last: Date) => {
    this.range = [first, last]
    this.pager.refresh()
  }

  renderContentView() {
    const { paging } = this.state
    const dateBar = (
      <View style={{ marginBottom: w1(10) }}>
        <DateRangePicker touchCallback={this.chooseRange} />
      </View>
    )
    return (
      <Page
        back={this.getBackView()}
        title="推广账单"
        header={dateBar}
        status={paging.failed ? 'error' : 'content'}
        scroll={false}
      >
        <PagerList pager={this.pager} paging={paging} renderItem={renderBill} footerTexts={FOOTER} />
      </Page>
    )
  }
}
