import { useState } from 'react'
import { View } from 'react-native'
import { EmptyView } from '../component/states/EmptyView'
import { emptyTypes } from '../component/states/emptyTypes'
import { isLost } from '../core/answer'
import type { Answer, Page } from '../core/call'
import { useFields } from '../core/hooks/useFields'
import { useScreen } from '../core/hooks/useScreen'
import { openView } from '../core/routing/open'
import { d } from '../core/state'
import { FirstEntries } from './cards/EntryCard'
import { customerRadarApi as api } from './customerRadarApi'
import { look } from './frame/look'
import { RadarBoard } from './frame/RadarBoard'
import { RadarSection } from './frame/RadarSection'
import { listQuery, roleClass, rowsOf } from './rules'
import type { Entry, IdentifierModel } from './types'

const LINKS = { 合伙人概况: '查看全部合伙人 >', 代理商概况: '查看全部代理商 >', 客户概况: '查看全部 >' }

type Title = keyof typeof LINKS

/** The best partners, agents and customers, as far as the viewer's role lets him see them. */
export default function MemberManeger(viewer: IdentifierModel) {
  const { merchantCode } = viewer
  const role = roleClass(viewer.role)
  const pageFrom = role === 'owner' ? 2 : 1
  const { latest } = useScreen()
  const [lists, show] = useFields<Partial<Record<Title, Entry[]>>>({})

  const [isAnyLost, setLost] = useState(false)

  const fill = async (title: Title, request: Promise<Answer<Page<Entry> | null>>) => {
    const answer = await latest(request, title)
    if (answer?.success) show({ [title]: rowsOf(answer) })
    if (answer && isLost(answer)) setLost(true)
  }

  const clear = () => show({ 合伙人概况: [], 代理商概况: [], 客户概况: [] })
  const load = () => {
    setLost(false)
    const userId = d.user?.id
    if (!merchantCode || !userId) return
    if (role !== 'shared') {
      const parentUserId = role === 'business' ? userId : undefined
      fill('合伙人概况', api.getClerkList({ ...listQuery(merchantCode, 10), role: 'all', parentUserId }))
    }
    if (role === 'owner') {
      fill('代理商概况', api.getAgentList(listQuery(merchantCode, 10)))
      fill('客户概况', api.getMerchantCustomerList(listQuery(merchantCode, 5)))
    } else fill('客户概况', api.getClerkCustomerList({ ...listQuery(merchantCode, 20, 'time'), userId }))
  }

  const openList = (title: Title) => {
    const viewMoreDATA = { title, identifierModel: viewer }
    if (title !== '客户概况') return openView('ViewMoreMember', { viewMoreDATA })
    openView('ViewMoreMember', {
      viewMoreDATA: { ...viewMoreDATA, customertype: pageFrom, userId: d.user?.id },
      pageFrom,
    })
  }

  const titles = (Object.keys(LINKS) as Title[]).filter(title => lists[title]?.length)
  return (
    <RadarBoard title="人员管理" load={load} clear={clear}>
      {titles.length === 0 && (
        <View style={look.card}>
          {isAnyLost ? <EmptyView emptyType={emptyTypes.ERROR_NETWORK} callBack={load} /> : <EmptyView />}
        </View>
      )}
      {titles.map(title => (
        <RadarSection key={title} title={title} link={LINKS[title]} onMore={() => openList(title)}>
          <FirstEntries entries={lists[title] ?? []} viewer={viewer} pageFrom={pageFrom} />
        </RadarSection>
      ))}
    </RadarBoard>
  )
}
