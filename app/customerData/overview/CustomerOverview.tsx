import { View } from 'react-native'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { ChartCard } from '../cards/ChartCard'
import { FigureGrid } from '../cards/FigureGrid'
import { RecordRow, RecordTitles } from '../cards/tables'
import { customerRadarApi as api } from '../customerRadarApi'
import { look } from '../frame/look'
import { RadarScreen } from '../frame/RadarScreen'
import { Section } from '../frame/Section'
import { plainYuan, recordsQuery, rowsOf, seriesOf } from '../rules'
import type {
  CustomerChart,
  CustomerDetail,
  CustomerEntry,
  CustomerParams,
  SourceLevel,
  Usage,
  VisitRecord,
} from '../types'
import { OverviewHeader } from './OverviewHeader'
import { SourceChain } from './SourceChain'

interface State {
  detail: CustomerDetail
  customerSources: SourceLevel[]
  chart: CustomerChart
  otpData: Usage
  /** The latest visits. */
  arrType: VisitRecord[]
}

/** One customer or visitor: who led him here, and what he looked at, shared and bought. */
export default class CustomerOverview extends RadarScreen<CustomerParams, State> {
  protected title = '客户概况'

  protected getData() {
    const { customerInfo } = this.params
    if (!d.user || !customerInfo?.merchantCode) return
    const { merchantCode, customerId } = customerInfo
    this.loadDetail(customerInfo)
    this.latest(api.getCustomerChartLine({ merchantCode, customerId }), 'chart').then(
      answer => answer?.success && this.show({ chart: answer.data }),
    )
    this.latest(api.getCustomerOtp({ merchantCode, userId: customerId, customerId }), 'usage').then(
      answer => answer?.success && this.show({ otpData: answer.data }),
    )
    this.latest(api.getCustomerOtpList(recordsQuery(this.params, 10)), 'records').then(
      answer => answer?.success && this.show({ arrType: rowsOf(answer) }),
    )
  }

  private async loadDetail({ merchantCode, userId, customerId }: CustomerEntry) {
    const userType = this.params.pageFrom === 2 ? 'merchant' : 'clerk'
    const answer = await this.latest(
      api.getMyCustomerDetail({ merchantCode, userId, customerId, userType }),
      'detail',
    )
    if (!answer) return
    if (!answer.success) return toast(answer.message)
    const user = answer.data?.user
    if (user) this.show({ detail: user })
    if (!user?.batch?.length) return
    const sources = await this.latest(api.getCustomerSources(merchantCode, user.batch), 'sources')
    if (sources?.success) this.show({ customerSources: sources.data })
  }

  private viewMorePage = () => {
    const { customerInfo, identifierModel } = this.params
    if (customerInfo) this.openView('ViewMoreRecordList', { customerInfo, identifierModel, pageFrom: 2 })
  }

  renderContentView() {
    const { detail, customerSources = [], chart, otpData = {}, arrType = [] } = this.state
    // A visitor's message brings ids only; the detail then says who he is.
    const { customerHeadimg, customer, phone, addr } = { ...detail, ...this.params.customerInfo }
    return (
      <>
        <OverviewHeader
          picture={customerHeadimg}
          name={customer}
          phone={phone}
          address={addr}
          loginTime={detail?.loginTime}
        />
        <SourceChain levels={customerSources} firstType={detail?.type} />
        <ChartCard
          charts={[
            {
              title: '购买力',
              unit: '元',
              ...seriesOf(chart?.customerPayList, 'dayTime', ['', day => plainYuan(day.amount)]),
            },
            { title: '分享力', unit: '次数', ...seriesOf(chart?.shareList, 'data', ['', day => day.share]) },
          ]}
        />
        <Section title="客户使用记录">
          <FigureGrid
            strong
            rows={[
              [
                ['浏览商品', otpData.order_views, '次'],
                ['分享商品', otpData.order_shares, '次'],
              ],
              [
                ['观看直播', otpData.live_views, '次'],
                ['分享名片', otpData.clerk_shares, '次'],
              ],
            ]}
          />
        </Section>
        <Section title="记录" onMore={this.viewMorePage}>
          <RecordTitles />
          {arrType.map((record, place) => (
            <RecordRow key={place} {...record} />
          ))}
          <View style={look.bottom} />
        </Section>
      </>
    )
  }
}
