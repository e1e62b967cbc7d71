import { StyleSheet, View } from 'react-native'
import { SERIES_COLORS } from '../component/charts/BarChart'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { useFields } from '../core/hooks/useFields'
import { useScreen } from '../core/hooks/useScreen'
import { openView } from '../core/routing/open'
import { d } from '../core/state'
import { toast } from '../core/toast'
import type { RadarData } from '../pages/mainMine/calls'
import { ChartCard } from './cards/ChartCard'
import { FirstEntries } from './cards/EntryCard'
import { FigureGrid } from './cards/FigureGrid'
import { customerRadarApi as api } from './customerRadarApi'
import { look } from './frame/look'
import { RadarBoard } from './frame/RadarBoard'
import { RadarSection } from './frame/RadarSection'
import { isPartner, listQuery, plainYuan, rowsOf, seriesOf } from './rules'
import type { CustomerEntry, IdentifierModel, OrderChart } from './types'

export interface CustomerDataParams {
  merchantCode: string
  currentMerchant?: Omit<IdentifierModel, 'merchantCode'>
}

interface State {
  figures: Partial<RadarData>
  chart: OrderChart
  customers: CustomerEntry[]
}

function Legend() {
  return ['下单客户', '支付客户'].map((name, place) => (
    <View key={name} style={look.row}>
      <AppText style={look.note}>{name}</AppText>
      <View style={[styles.swatch, { backgroundColor: SERIES_COLORS[place] }]} />
    </View>
  ))
}

const chartsOf = ({ order, attract, firstAndRepeatStatus }: OrderChart = {}) => {
  const orders = seriesOf(
    order,
    'date',
    ['下单客户', day => day.down_count],
    ['支付客户', day => day.pay_count],
  )
  const buyers = seriesOf(
    attract,
    'date',
    ['首次', day => day.firstBuy_count],
    ['复购', day => day.repeatBuy_count],
  )
  const charts = [
    { title: '下单/支付', unit: '人数' as const, ...orders },
    { title: '首次/复购', unit: '人数' as const, ...buyers },
  ]
  return firstAndRepeatStatus === 1 && attract ? charts : charts.slice(0, 1)
}

/** How many came, ordered and paid, and the two best customers. */
export default function CustomerData({ merchantCode, currentMerchant }: CustomerDataParams) {
  const { latest } = useScreen()
  const [{ figures, chart, customers }, show] = useFields<Partial<State>>({})

  const loadFigures = async () => {
    const answer = await latest(api.getCustomerData({ merchantCode }), 'figures')
    if (answer?.success) show({ figures: answer.data ?? {} })
    else if (answer) toast(answer.message)
  }
  const loadChart = async () => {
    const answer = await latest(api.getOrderChartLine({ merchantCode, type: 'merchant' }), 'chart')
    if (answer?.success) show({ chart: answer.data })
  }
  const loadCustomers = async () => {
    const answer = await latest(api.getMerchantCustomerList(listQuery(merchantCode, 5)), 'customers')
    if (answer && rowsOf(answer).length) show({ customers: rowsOf(answer) })
  }
  const load = () => {
    if (!merchantCode) return
    loadFigures()
    if (!d.user) return
    loadChart()
    loadCustomers()
  }

  /** Where the opener names none, whoever does not own the enterprise looks as its partner. */
  const role = currentMerchant?.role ?? (merchantCode === d.user?.merchantCode ? '2' : '0')

  const openCustomers = () => {
    const identifierModel = { merchantCode, userId: currentMerchant?.userId, role }
    openView('ViewMoreMember', {
      viewMoreDATA: { title: '客户概况', customertype: '2', identifierModel },
      pageFrom: 2,
    })
  }

  // Without an enterprise there is nothing to load, and nothing to count.
  const isKnown = Boolean(figures) || !merchantCode
  return (
    <RadarBoard title="客户数据" load={load}>
      <ChartCard charts={chartsOf(chart)} legend={<Legend />}>
        <FigureGrid
          strong
          isKnown={isKnown}
          rows={[
            [
              ['总客户量', figures?.sum_customerCount, '人'],
              ['近月客户量', figures?.customerCount_30, '人'],
            ],
          ]}
        />
        <FigureGrid
          isKnown={isKnown}
          rows={[
            [
              ['近七日新增客户', figures?.customerCount_7, '人'],
              ['今日新增客户总数', figures?.customerNum_today, '人'],
            ],
            [
              ['今日新增收益', plainYuan(figures?.todayIncome), '元'],
              ['累计访问量', figures && (figures.views ?? ''), '人'],
            ],
          ]}
        />
      </ChartCard>
      {customers && (
        <RadarSection title="客户概况" onMore={openCustomers}>
          <FirstEntries entries={customers} pageFrom={isPartner(role) ? 1 : 2} />
        </RadarSection>
      )}
    </RadarBoard>
  )
}

const styles = StyleSheet.create({ swatch: { width: w1(10), height: w1(3) } })
