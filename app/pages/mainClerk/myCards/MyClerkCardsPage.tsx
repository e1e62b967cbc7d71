import CalendarHeart from 'lucide-react-native/icons/calendar-heart'
import IdCard from 'lucide-react-native/icons/id-card'
import { useCallback, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TabBarFade } from '../../../component/layout/TabBarFade'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import { emptyTypes } from '../../../component/states/emptyTypes'
import { colors } from '../../../component/theme'
import { getLocalImgMap } from '../../../core/fileDownload/avatars'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useModel } from '../../../core/hooks/Model'
import { useScreen } from '../../../core/hooks/useScreen'
import { msgCenterClerkCount } from '../../../core/messageCenter/msgCenterClerkCount'
import { messageReq } from '../../../core/messageCenter/msgTipsCenter'
import { openView } from '../../../core/routing/open'
import { d } from '../../../core/state'
import type { ClerkCard } from '../../../core/types/card'
import type { ListHandle } from '../../../large_list/listProps'
import { PagerList } from '../../../large_list/PagerList'
import type { CardFilter } from '../calls'
import { navClerkDetail } from '../parts/addressBookUtils'
import { common } from '../parts/common'
import { EntryPair } from '../parts/EntryPair'
import { CardFilterSheet } from './CardFilterSheet'
import { CardSortBar } from './CardSortBar'
import { CARD_ORDERS, typeTitleOf } from './cardOptionTables'
import { navRouterClerkDetail } from './clerkListLogic'
import { MyCards } from './MyCards'
import { cardRowHeight, SmartClerkCardItem } from './SmartClerkCardItem'

const CHANGES = [
  'MerchantClerkAccept',
  'clerkApplyAgree',
  'clerkApplyAgreeOpen',
  'clerkApplyDisagree',
  'clerkApplyDisagreeOpen',
  'pushesMissed',
  'MerchantClerkEdit',
  'MerchantClerkEditContacts',
  'MerchantClerkDel',
  'EnterPriseClerkDelete',
  // What changes the number of partners on the tile of the user's own enterprise.
  'clerkApply',
  'updateTeamManage',
  'updateClerkRole',
  // What decides whether the cards of the user's own enterprise are locked.
  'merchantCheckIn',
  'merchantDisagree',
  'merchantUpgrade',
  'pastDuePay',
  'MerchantManageEdit',
  'onLoginSuccess',
] as const

const renderEmpty = () => <EmptyView emptyType={emptyTypes.EMPTY_CLERK} height={w1(260)} />

const select = async (card: ClerkCard) => {
  if (card.userId === d.user?.id) navClerkDetail(card, await navRouterClerkDetail(card.id))
}

/** The page 我的名片: the card of the user's own enterprise, then his other cards. */
export function MyClerkCardsPage() {
  const screen = useScreen()
  const list = useRef<ListHandle>(null)
  const [{ paging, ownCard, staffCount, categories, filter }, cards] = useModel(() => new MyCards(screen))
  const [clerkApplyCount, setClerkApplyCount] = useState(msgCenterClerkCount.getClerkApplyCount)
  /** The header whose sheet is open; 0 for none. */
  const [openHeader, setOpenHeader] = useState(0)
  /** The card under the share overlay. */
  const [sharedId, setSharedId] = useState<string | null>(null)
  /** The portraits of group members that are kept on the phone. */
  const [portraits, setPortraits] = useState<string[]>()

  const loadPortraits = () => getLocalImgMap(portraits => setPortraits(Object.values(portraits)))
  useMount(loadPortraits)
  useMount(cards.start)
  useListen(CHANGES, cards.reload)
  useListen('GroupCreatedSuccessfully', cards.loadOwnCard)
  useListen('msgCenter_clerkApplyCount', count => count != null && setClerkApplyCount(count))
  useListen('LocalImageLoadComplete', loadPortraits)
  useListen('logoutClean', () => {
    cards.forget()
    setPortraits(undefined)
  })

  /** The numbers of the main tabs also stand on this page. */
  const refresh = () => {
    messageReq()
    return cards.reload()
  }

  const changeFilter = (change: Partial<CardFilter>) => {
    list.current?.scrollToOffset({ offset: 0, animated: false })
    setOpenHeader(0)
    cards.changeFilter(change)
  }

  // Memoised, so that an opened sheet does not render all tiles again.
  const renderTile = useCallback(
    (card: ClerkCard) => (
      <SmartClerkCardItem
        key={card.id}
        data={card}
        onPress={select}
        staffCount={staffCount}
        clerkApplyCount={clerkApplyCount}
        isSharing={sharedId === card.id}
        onShare={({ id }) => setSharedId(now => (now === id ? null : id))}
        portraits={portraits}
      />
    ),
    [staffCount, clerkApplyCount, sharedId, portraits],
  )

  const head = (
    <View style={styles.head}>
      {ownCard && renderTile(ownCard)}
      <EntryPair
        entries={[
          {
            name: '名片管理',
            Icon: IdCard,
            color: colors.main,
            count: clerkApplyCount,
            onPress: () => openView('MerchantClerkTeam'),
          },
          {
            name: '我的场合',
            Icon: CalendarHeart,
            color: colors.warning,
            onPress: () => openView('MerchantClerkOccasionList'),
          },
        ]}
      />
    </View>
  )
  return (
    <View style={common.page}>
      <CardSortBar
        titles={[
          CARD_ORDERS.find(one => one.orderBy === filter.orderBy)?.tagName ?? '',
          categories.find(one => one.code === filter.tagCode)?.name || '全部类别',
          typeTitleOf(filter),
        ]}
        openHeader={openHeader}
        onPress={index => setOpenHeader(index === openHeader ? 0 : index)}
      />
      <View style={common.fill}>
        <PagerList
          ref={list}
          contentStyle={common.aboveTabs}
          pager={cards.pager}
          paging={paging}
          onRefresh={refresh}
          header={head}
          heightOf={cardRowHeight}
          renderItem={renderTile}
          renderEmpty={renderEmpty}
        />
        <TabBarFade />
        <CardFilterSheet
          openHeader={openHeader}
          filter={filter}
          categories={categories}
          onChange={changeFilter}
          onClose={() => setOpenHeader(0)}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({ head: { paddingTop: w1(16), paddingBottom: w1(16) } })
