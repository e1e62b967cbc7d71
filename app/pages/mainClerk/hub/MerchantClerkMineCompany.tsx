import { useState } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { EnterpriseGroupChooser } from '../../../card/detail/business/EnterpriseGroupChooser'
import { enterGroup, openColleagues } from '../../../card/detail/business/enterpriseEntries'
import { getTitleOfShare, PENDING, TEMPORARY } from '../../../card/detail/cardFacts'
import { BackButton } from '../../../component/bars/BackButton'
import { BarButton } from '../../../component/bars/BarButton'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { SearchField } from '../../../component/search/SearchField'
import { EmptyView } from '../../../component/states/EmptyView'
import { colors } from '../../../component/theme'
import { useListen } from '../../../core/hooks/lifetime'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import type { ImGroup } from '../../../core/types/groups'
import { PagerList } from '../../../large_list/PagerList'
import { useQueryPager } from '../../../large_list/useQueryPager'
import { allRowsOf, api, isInForce } from '../api'
import { openOwnDetail } from '../parts/addressBookUtils'
import { CardRow } from '../parts/CardRow'
import { common } from '../parts/common'
import { NOT_APPROVED } from '../parts/labels'
import { SearchTitleBar } from '../parts/SearchTitleBar'
import { SideColumn } from '../parts/SideColumn'
import { ActionPair } from './HubSections'
import { searchByEnterprise } from './searchByEnterprise'

const CHANGES = [
  'MerchantClerkEdit',
  'MerchantClerkDel',
  'EnterPriseClerkDelete',
  'clerkApplyAgree',
  'clerkApplyDisagree',
] as const

function SearchResults({ cards }: { cards: readonly ClerkCard[] }) {
  return (
    <ScrollView keyboardShouldPersistTaps="always" style={styles.results}>
      {cards.map(card => (
        <CardRow
          key={card.id}
          card={card}
          lines={[card.phone, card.tagName, card.merchantName]}
          onPress={openOwnDetail}
          style={common.card}
        />
      ))}
      {!cards.length && <EmptyView picture="card" noticeString="抱歉，未找到相关名片，可尝试修改后重试" />}
    </ScrollView>
  )
}

/** All enterprise cards of the user, by industry, with a search by the enterprise's name. */
export default function MerchantClerkMineCompany() {
  /** The cards of the last unfiltered answer, for the tags and the search. */
  const [all, setAll] = useState<readonly ClerkCard[]>([])
  /** The user has no card at all, not even a temporary one. */
  const [isEmpty, setEmpty] = useState(false)
  const [tagCode, setTagCode] = useState<string | null>(null)
  const [text, setText] = useState('')
  const [isBusy, setBusy] = useState(false)
  const [groups, setGroups] = useState<ImGroup[]>([])

  const { pager, paging } = useQueryPager(tagCode, async filter => {
    const loaded = allRowsOf(await api.getClerkMineListByFilter({ filter }), '获取列表失败！')
    const rows = loaded.rows.filter(card => card.merchantCode !== TEMPORARY)
    if (!filter) {
      setAll(rows)
      setEmpty(!loaded.rows.length)
    }
    return { ...loaded, rows }
  })
  // The chosen industry may have lost its last card.
  useListen(CHANGES, () => (tagCode ? setTagCode(null) : pager.refresh()))

  const enterCardGroup = (card: ClerkCard) =>
    enterGroup(card, getTitleOfShare(card), { choose: setGroups, busy: setBusy })

  const renderCard = (card: ClerkCard) => {
    const onceApproved = (run: (card: ClerkCard) => void) => () =>
      card.status === PENDING ? toast(NOT_APPROVED) : run(card)
    const isOwner = isInForce() && d.user?.merchantCode === card.merchantCode
    return (
      <View style={[common.card, styles.card]}>
        <CardRow
          card={card}
          lines={[card.tagName, (card.merchantName && card.company) || card.merchantName]}
          onPress={openOwnDetail}
        />
        <ActionPair
          actions={[
            { label: isOwner ? '旗下精英' : '企业同事', onPress: onceApproved(openColleagues) },
            { label: '企业群', onPress: onceApproved(enterCardGroup) },
          ]}
        />
      </View>
    )
  }

  const tags = [
    [null, '全部'] as const,
    ...new Map(all.map(({ tagCode = '', tagName = '' }) => [tagCode, tagName])),
  ]
  const columns = (
    <View style={common.columns}>
      <SideColumn
        categories={tags.map(([code, name]) => ({
          name,
          note: code === tagCode && paging.answered ? `(${paging.items.length})` : undefined,
        }))}
        selected={tags.findIndex(([code]) => code === tagCode)}
        onSelect={index => setTagCode(tags[index][0])}
      />
      <View style={common.fill}>
        <PagerList pager={pager} paging={paging} renderItem={renderCard} renderEmpty={() => null} />
      </View>
    </View>
  )
  const header = (
    <SearchTitleBar back={<BackButton />}>
      <SearchField value={text} placeholder="输入名片所属企业名称" onChangeText={setText} />
      <BarButton onPress={() => setText('')}>清除</BarButton>
    </SearchTitleBar>
  )
  return (
    <Page header={header} scroll={false} status={isBusy ? 'loading' : 'content'}>
      {isEmpty ? <EmptyView picture="card" noticeString="您的名片空空如也" /> : columns}
      {text !== '' && <SearchResults cards={searchByEnterprise(all, text)} />}
      <EnterpriseGroupChooser groups={groups} onClose={() => setGroups([])} />
    </Page>
  )
}

const styles = StyleSheet.create({
  card: { marginHorizontal: w1(10), paddingBottom: 0 },
  results: { position: 'absolute', inset: 0, backgroundColor: colors.page },
})
