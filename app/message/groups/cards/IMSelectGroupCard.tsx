import ScanLine from 'lucide-react-native/icons/scan-line'
import { useState } from 'react'
import { Press } from '../../../component/buttons/Press'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import type { PageState } from '../../../component/states/multiStateConfig'
import { TopTabBar } from '../../../component/tabs/TopTabBar'
import { colors } from '../../../component/theme'
import { myCardCalls } from '../../../core/calls/myCards'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useReply } from '../../../core/hooks/useReply'
import { useScreen } from '../../../core/hooks/useScreen'
import { isCheckedIn } from '../../../core/merchantTypes'
import { openView } from '../../../core/routing/open'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import type { ImGroup } from '../../../core/types/groups'
import { AlertDialog } from '../../../core/utils/alerts'
import { searchByName } from '../../../core/utils/searchByName'
import { LongList } from '../../../large_list/LongList'
import { groupPayApi } from '../api'
import { orderCards } from '../nameRules'
import { SearchBand } from '../picker/SearchBand'
import { EnterpriseCardRow } from './EnterpriseCardRow'

interface Loaded {
  status: PageState
  cards: ClerkCard[]
}

const { getClerkMineListByFilter } = service(myCardCalls)

/** Chooses the card whose name and portrait the user has in a group. */
export default function IMSelectGroupCard({ groupData }: { groupData: ImGroup }) {
  const { latest } = useScreen()
  const reply = useReply<'IMSelectGroupCard'>()
  const [{ status, cards }, setLoaded] = useState<Loaded>({ status: 'init', cards: [] })
  /** The code of the chosen industry, or empty for all. */
  const [tagCode, setTagCode] = useState('')
  const [text, setText] = useState('')

  const load = async () => {
    const answer = await latest(getClerkMineListByFilter({ filter: null }))
    if (!answer) return
    if (!answer.success) return setLoaded(now => ({ ...now, status: 'error' }))
    const cards = orderCards(answer.data ?? [], isCheckedIn() ? d.user?.merchantCode : null)
    setLoaded({ status: cards.length ? 'content' : 'empty', cards })
    setTagCode('')
  }
  useMount(load)
  useListen('MerchantClerkEdit', load)
  useListen('MerchantClerkDel', load)
  useListen('EnterPriseClerkDelete', load)
  useListen('onLoginSuccess', load)

  const take = async (card: ClerkCard) => {
    const { name: nickname, headimg } = card
    const identity = { groupId: groupData.groupId, userId: d.user?.id, nickname, headimg }
    const { success, message } = await groupPayApi.imGroupChangeNickName(JSON.stringify(identity))
    toast(success ? '设置成功' : message)
    if (success) reply(card)
  }

  const ask = (card: ClerkCard) =>
    AlertDialog('提示', '确定以此名片信息作为你在本群的头像与昵称吗？', () => take(card))

  const tags = new Map([
    ['', '全部'],
    ...cards.flatMap(({ tagCode, tagName = '' }) => (tagCode ? [[tagCode, tagName] as const] : [])),
  ])
  const shown = text
    ? searchByName(cards, text, card => card.merchantName, { prefixesFirst: true })
    : cards.filter(card => !tagCode || card.tagCode === tagCode)
  return (
    <Page
      back
      title="我在本群的名片"
      right={
        <Press
          accessibilityLabel="扫一扫"
          onPress={() => openView('Scan', { inputType: 1 })}
          style={{ padding: w1(11) }}
        >
          <ScanLine size={w1(22)} color={colors.title} />
        </Press>
      }
      status={status}
      onRetry={load}
      emptyText="你还没有名片"
      scroll={false}
    >
      <SearchBand value={text} placeholder="搜索企业名称" onChangeText={setText} />
      {!text && (
        <TopTabBar
          align="start"
          tabs={[...tags].map(([key, name]) => ({ key, name }))}
          selected={tagCode}
          onSelect={setTagCode}
        />
      )}
      <LongList
        items={shown}
        renderItem={card => <EnterpriseCardRow data={card} onPress={ask} />}
        keyExtractor={({ id }) => id}
        empty={<EmptyView noticeString="抱歉，没有找到哦～" />}
      />
    </Page>
  )
}
