import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import type { Answer, Page } from '../../core/call'
import { useFields } from '../../core/hooks/useFields'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { UNKNOWN } from '../../core/utils/money'
import { RoleBadge } from '../cards/Badge'
import { ChartCard } from '../cards/ChartCard'
import { FirstEntries } from '../cards/EntryCard'
import { type Figure, FigureGrid } from '../cards/FigureGrid'
import { customerRadarApi as api } from '../customerRadarApi'
import { look } from '../frame/look'
import { RadarBoard } from '../frame/RadarBoard'
import { RadarSection } from '../frame/RadarSection'
import {
  listQuery,
  memberAddress,
  memberName,
  NETWORK_TROUBLE,
  plainYuan,
  roleClass,
  rowsOf,
  seriesOf,
} from '../rules'
import type { Entry, IdentifierModel, MemberEntry, PartnerDetail } from '../types'
import { OverviewHeader } from './OverviewHeader'

export interface PartnerParams {
  partnerDetailsData: MemberEntry
  identifierModel?: IdentifierModel
  /** When present, the viewer's id goes with the request for the detail. */
  merchantUserId?: unknown
}

interface State {
  detail: PartnerDetail
  partners: Entry[]
  customers: Entry[]
}

function Totals({ detail, leads }: { detail: PartnerDetail; leads: boolean }) {
  const [all, added]: Figure[] = leads
    ? [
        ['拥有合伙人', detail.sum_shareNum ?? UNKNOWN, '人'],
        ['今日新增合伙人', detail.today_shareNum ?? UNKNOWN, '人'],
      ]
    : [
        ['拥有客户', detail.sum_customerCount ?? UNKNOWN, '人'],
        ['今日新增客户', detail.today_customerCount ?? UNKNOWN, '人'],
      ]
  return (
    <View style={[look.card, styles.totals]}>
      <FigureGrid
        strong
        isKnown={detail.sum_income !== undefined}
        rows={[[['总获取金额', plainYuan(detail.sum_income), '元']]]}
      />
      <FigureGrid
        rows={[
          [all, ['商品/商铺分享数', detail.productAndMerchant_shareNum ?? UNKNOWN, '次']],
          [added, ['直播分享数', detail.live_shareNum ?? UNKNOWN, '次']],
        ]}
      />
    </View>
  )
}

/** One partner's figures. A business partner's people are his shared partners, everybody else's are customers. */
export default function PartnerOverview(params: PartnerParams) {
  const { identifierModel, merchantUserId: namesViewer } = params
  const partner: Partial<MemberEntry> = params.partnerDetailsData ?? {}
  const { merchantCode = '', userId, role } = partner
  const leads = roleClass(role) === 'business'
  const { latest } = useScreen()
  const [{ detail, partners, customers }, show] = useFields<State>({
    detail: {},
    partners: [],
    customers: [],
  })

  const loadDetail = async () => {
    const merchantUserId = namesViewer && (leads || role === '0') ? identifierModel?.userId : undefined
    const ask = leads ? api.getClerkManagerDetail : api.getClerkShareDetail
    const answer = await latest(ask({ merchantCode, userId: userId!, merchantUserId }), 'detail')
    if (answer?.success) show({ detail: answer.data })
  }
  const fill = (list: 'partners' | 'customers', answer: Answer<Page<Entry> | null>, emptyText: string) => {
    const rows = rowsOf(answer)
    if (!rows.length) toast(answer.success ? emptyText : NETWORK_TROUBLE)
    if (answer.success) show({ [list]: rows })
  }
  const loadLists = async () => {
    const ofPartners = await latest(
      api.getClerkList({ ...listQuery(merchantCode, 10), role: '0', parentUserId: userId }),
    )
    if (!ofPartners) return
    fill('partners', ofPartners, '暂无旗下合伙人')
    const ofCustomers = await latest(
      api.getClerkCustomerList({ ...listQuery(merchantCode, 20, 'time'), userId }),
    )
    if (ofCustomers) fill('customers', ofCustomers, '暂无客户列表')
  }
  const load = () => {
    if (!d.user || !userId) return
    loadDetail()
    if (leads) loadLists()
  }

  const renderSection = (title: string, entries: Entry[], link?: string) => {
    const viewMoreDATA = { title, customertype: 1, identifierModel, userId, thePartner: partner }
    if (!entries.length) return null
    return (
      <RadarSection
        title={title}
        link={link}
        onMore={() => openView('ViewMoreMember', { viewMoreDATA, pageFrom: 1 })}
      >
        <FirstEntries entries={entries} pageFrom={1} />
      </RadarSection>
    )
  }

  const added = leads
    ? seriesOf(detail.addShare_list_7, 'data', ['', day => day.num])
    : seriesOf(detail.customer_count_list_7, 'dayTime', ['', day => day.count])
  const income = seriesOf(detail.incomeList, 'dayTime', ['', day => plainYuan(day.income)])
  return (
    <RadarBoard title="合伙人概况" load={load} clear={() => show({ partners: [], customers: [] })}>
      <OverviewHeader
        picture={detail.headImg ?? partner.headImg}
        name={memberName(partner)}
        phone={partner.phone}
        address={memberAddress(partner, detail)}
        badge={<RoleBadge role={role} />}
        loginTime={detail.loginTime}
      />
      <Totals detail={detail} leads={leads} />
      <ChartCard
        charts={[
          { title: '本月新增', unit: '人数', ...added },
          { title: '创造收益', unit: '元', ...income },
        ]}
      />
      {renderSection('旗下合伙人概况', partners, '查看全部合伙人 >')}
      {renderSection('客户概况', customers)}
    </RadarBoard>
  )
}

const styles = StyleSheet.create({ totals: { paddingVertical: w1(8) } })
