import { View } from 'react-native'
import { EmptyView } from '../component/states/EmptyView'
import type { Answer, Page } from '../core/call'
import { d } from '../core/state'
import { FirstEntries } from './cards/EntryCard'
import { customerRadarApi as api } from './customerRadarApi'
import { look } from './frame/look'
import { RadarScreen } from './frame/RadarScreen'
import { Section } from './frame/Section'
import { listQuery, roleClass, rowsOf } from './rules'
import type { Entry, IdentifierModel } from './types'

const LINKS = { 合伙人概况: '查看全部合伙人 >', 代理商概况: '查看全部代理商 >', 客户概况: '查看全部 >' }

type Title = keyof typeof LINKS

/** The best partners, agents and customers, as far as the viewer's role lets him see them. */
export default class MemberManeger extends RadarScreen<IdentifierModel, Record<Title, Entry[]>> {
  protected title = '人员管理'
  private role = roleClass(this.params.role)
  private pageFrom = this.role === 'owner' ? (2 as const) : (1 as const)

  protected getData() {
    this.show({ 合伙人概况: [], 代理商概况: [], 客户概况: [] })
    const { merchantCode } = this.params
    const userId = d.user?.id
    if (!merchantCode || !userId) return
    if (this.role !== 'shared') {
      const parentUserId = this.role === 'business' ? userId : undefined
      this.fill('合伙人概况', api.getClerkList({ ...listQuery(merchantCode, 10), role: 'all', parentUserId }))
    }
    if (this.role === 'owner') {
      this.fill('代理商概况', api.getAgentList(listQuery(merchantCode, 10)))
      this.fill('客户概况', api.getMerchantCustomerList(listQuery(merchantCode, 5)))
    } else this.fill('客户概况', api.getClerkCustomerList({ ...listQuery(merchantCode, 20, 'time'), userId }))
  }

  private async fill(title: Title, request: Promise<Answer<Page<Entry> | null>>) {
    const answer = await this.latest(request, title)
    if (answer) this.show({ [title]: rowsOf(answer) })
  }

  private viewMorePage(title: Title) {
    const viewMoreDATA = { title, identifierModel: this.params }
    if (title !== '客户概况') return this.openView('ViewMoreMember', { viewMoreDATA })
    const { pageFrom } = this
    this.openView('ViewMoreMember', {
      viewMoreDATA: { ...viewMoreDATA, customertype: pageFrom, userId: d.user?.id },
      pageFrom,
    })
  }

  renderContentView() {
    const titles = (Object.keys(LINKS) as Title[]).filter(title => this.state[title]?.length)
    if (!titles.length)
      return (
        <View style={look.card}>
          <EmptyView />
        </View>
      )
    return titles.map(title => (
      <Section key={title} title={title} link={LINKS[title]} onMore={() => this.viewMorePage(title)}>
        <FirstEntries entries={this.state[title] ?? []} viewer={this.params} pageFrom={this.pageFrom} />
      </Section>
    ))
  }
}
