import { View } from 'react-native'
import { useFields } from '../../core/hooks/useFields'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { ChartCard } from '../cards/ChartCard'
import { FigureGrid } from '../cards/FigureGrid'
import { RecordRow, RecordTitles } from '../cards/tables'
import { customerRadarApi as api } from '../customerRadarApi'
import { look } from '../frame/look'
import { RadarBoard } from '../frame/RadarBoard'
import { RadarSection } from '../frame/RadarSection'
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
  detail?: CustomerDetail
  customerSources: SourceLevel[]
  chart?: CustomerChart
  /** Missing until it has been loaded. */
  otpData?: Usage
  /** The latest visits. */
  arrType: VisitRecord[]
}

/** One customer or visitor: who led him here, and what he looked at, shared and bought. */
export default function CustomerOverview(params: CustomerParams) {
  const { customerInfo, identifierModel, pageFrom } = params
  const { latest } = useScreen()
  const [{ detail, customerSources, chart, otpData, arrType }, show] = useFields<State>({
    customerSources: [],
    arrType: [],
  })

  const loadDetail = async ({ merchantCode, userId, customerId }: CustomerEntry) => {
    const userType = pageFrom === 2 ? 'merchant' : 'clerk'
    const answer = await latest(
      api.getMyCustomerDetail({ merchantCode, userId, customerId, userType }),
      'detail',
    )
    if (!answer) return
    if (!answer.success) return toast(answer.message)
    const user = answer.data?.user
    if (user) show({ detail: user })
    if (!user?.batch?.length) return
    const sources = await latest(api.getCustomerSources(merchantCode, user.batch), 'sources')
    if (sources?.success) show({ customerSources: sources.data })
  }

  const load = () => {
    if (!d.user || !customerInfo?.merchantCode) return
    const { merchantCode, customerId } = customerInfo
    loadDetail(customerInfo)
    latest(api.getCustomerChartLine({ merchantCode, customerId }), 'chart').then(
      answer => answer?.success && show({ chart: answer.data }),
    )
    latest(api.getCustomerOtp({ merchantCode, userId: customerId, customerId }), 'usage').then(
      answer => answer?.success && show({ otpData: answer.data }),
    )
    latest(api.getCustomerOtpList(recordsQuery(params, 10)), 'records').then(
      answer => answer?.success && show({ arrType: rowsOf(answer) }),
    )
  }

  const openRecords = () => {
    if (customerInfo) openView('ViewMoreRecordList', { customerInfo, identifierModel, pageFrom: 2 })
  }

  // A visitor's message brings ids only; the detail then says who he is.
  const { customerHeadimg, customer, phone, addr } = { ...detail, ...customerInfo }
  return (
    <RadarBoard title="客户概况" load={load}>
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
      <RadarSection title="客户使用记录">
        <FigureGrid
          strong
          isKnown={Boolean(otpData)}
          rows={[
            [
              ['浏览商品', otpData?.order_views, '次'],
              ['分享商品', otpData?.order_shares, '次'],
            ],
            [
              ['观看直播', otpData?.live_views, '次'],
              ['分享名片', otpData?.clerk_shares, '次'],
            ],
          ]}
        />
      </RadarSection>
      <RadarSection title="记录" onMore={openRecords}>
        <RecordTitles />
        {arrType.map((record, place) => (
          <RecordRow key={place} {...record} />
        ))}
        <View style={look.bottom} />
      </RadarSection>
    </RadarBoard>
  )
}
