import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import type { Answer, Page } from '../../core/call'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { RoleBadge } from '../cards/Badge'
import { ChartCard } from '../cards/ChartCard'
import { FirstEntries } from '../cards/EntryCard'
import { type Figure, FigureGrid } from '../cards/FigureGrid'
import { customerRadarApi as api } from '../customerRadarApi'
import { look } from '../frame/look'
import { RadarScreen } from '../frame/RadarScreen'
import { Section } from '../frame/Section'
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

const rowsOrToast = (answer: Answer<Page<Entry> | null>, emptyText: string) => {
  const rows = rowsOf(answer)
  if (!rows.length) toast(answer.success ? emptyText : NETWORK_TROUBLE)
  return rows
}

function Totals({ detail, leads }: { detail: PartnerDetail; leads: boolean }) {
  const [all, added]: Figure[] = leads
    ? [
        ['拥有合伙人', detail.sum_shareNum ?? '', '人'],
        ['新增合伙人', detail.today_shareNum ?? '', '人'],
      ]
    : [
        ['拥有客户', detail.sum_customerCount ?? '', '人'],
        ['新增客户', detail.today_customerCount ?? '', '人'],
      ]
  return (
    <View style={[look.card, styles.totals]}>
      <FigureGrid strong rows={[[['总获取金额', plainYuan(detail.sum_income), '元']]]} />
      <FigureGrid
        rows={[
          [all, ['商品/商铺分享数', detail.productAndMerchant_shareNum ?? '', '次']],
          [added, ['直播分享数', detail.live_shareNum ?? '', '次']],
        ]}
      />
    </View>
  )
}

/** One partner's figures. A business partner's people are his shared partners, everybody else's are customers. */
export default class PartnerOverview extends RadarScreen<PartnerParams, State> {
  protected title = '合伙人概况'
  private partner: Partial<MemberEntry> = this.params.partnerDetailsData ?? {}
  private leads = roleClass(this.partner.role) === 'business'

  protected getData() {
    this.show({ partners: [], customers: [] })
    if (!d.user || !this.partner.userId) return
    this.loadDetail()
    if (this.leads) this.loadLists()
  }

  private async loadDetail() {
    const { merchantCode = '', userId, role } = this.partner
    const { merchantUserId: namesViewer, identifierModel } = this.params
    const merchantUserId = namesViewer && (this.leads || role === '0') ? identifierModel?.userId : undefined
    const ask = this.leads ? api.getClerkManagerDetail : api.getClerkShareDetail
    const answer = await this.latest(ask({ merchantCode, userId, merchantUserId }), 'detail')
    if (answer?.success) this.show({ detail: answer.data })
  }

  private async loadLists() {
    const { merchantCode, userId } = this.partner
    const partners = await this.latest(
      api.getClerkList({ ...listQuery(merchantCode, 10), role: '0', parentUserId: userId }),
    )
    if (!partners) return
    this.show({ partners: rowsOrToast(partners, '暂无旗下合伙人') })
    const customers = await this.latest(
      api.getClerkCustomerList({ ...listQuery(merchantCode, 20, 'time'), userId }),
    )
    if (customers) this.show({ customers: rowsOrToast(customers, '暂无客户列表') })
  }

  private renderSection(title: string, entries: Entry[] = [], link?: string) {
    const { identifierModel } = this.params
    const viewMoreDATA = {
      title,
      customertype: 1,
      identifierModel,
      userId: this.partner.userId,
      thePartner: this.partner,
    }
    if (!entries.length) return null
    return (
      <Section
        title={title}
        link={link}
        onMore={() => this.openView('ViewMoreMember', { viewMoreDATA, pageFrom: 1 })}
      >
        <FirstEntries entries={entries} pageFrom={1} />
      </Section>
    )
  }

  renderContentView() {
    const { partner, leads } = this
    const { detail = {}, partners, customers } = this.state
    const added = leads
      ? seriesOf(detail.addShare_list_7, 'data', ['', day => day.num])
      : seriesOf(detail.customer_count_list_7, 'dayTime', ['', day => day.count])
    const income = seriesOf(detail.incomeList, 'dayTime', ['', day => plainYuan(day.income)])
    return (
      <>
        <OverviewHeader
          picture={detail.headImg ?? partner.headImg}
          name={memberName(partner)}
          phone={partner.phone}
          address={memberAddress(partner, detail)}
          badge={<RoleBadge role={partner.role} />}
          loginTime={detail.loginTime}
        />
        <Totals detail={detail} leads={leads} />
        <ChartCard
          charts={[
            { title: '本月新增', unit: '人数', ...added },
            { title: '创造收益', unit: '元', ...income },
          ]}
        />
        {this.renderSection('旗下合伙人概况', partners, '查看全部合伙人 >')}
        {this.renderSection('客户概况', customers)}
      </>
    )
  }
}

const styles = StyleSheet.create({ totals: { paddingVertical: w1(8) } })
