import ArrowDown from 'lucide-react-native/icons/arrow-down'
import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right'
import ArrowUp from 'lucide-react-native/icons/arrow-up'
import ArrowUpDown from 'lucide-react-native/icons/arrow-up-down'
import Camera from 'lucide-react-native/icons/camera'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { TabBarFade } from '../../../component/layout/TabBarFade'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { useChange, useListen, useMount } from '../../../core/hooks/lifetime'
import { useModel } from '../../../core/hooks/Model'
import { useScreen } from '../../../core/hooks/useScreen'
import { msgCenterClerkCount } from '../../../core/messageCenter/msgCenterClerkCount'
import { messageReq } from '../../../core/messageCenter/msgTipsCenter'
import { openView } from '../../../core/routing/open'
import { DefaultSkeleton } from '../../../large_list/DefaultSkeleton'
import type { ListHandle } from '../../../large_list/listProps'
import { PagerList } from '../../../large_list/PagerList'
import type { AddressBookEntry } from '../calls'
import { navRouterClerkDetail } from '../myCards/clerkListLogic'
import { navClerkDetail } from '../parts/addressBookUtils'
import { common } from '../parts/common'
import { EntryPair } from '../parts/EntryPair'
import { SideColumn } from '../parts/SideColumn'
import { AddressBook } from './AddressBook'
import { AddressBookRow, BOOK_ROW_HEIGHT } from './AddressBookRow'

const SORTS = [
  { key: 'name', label: '名称排序' },
  { key: 'time', label: '收藏时间' },
] as const

/** Without its exchange state, which a card's screen would take for the state of the card. */
const openEntry = async ({ status: _, ...entry }: AddressBookEntry) =>
  navClerkDetail(entry, { ...(await navRouterClerkDetail(entry.clerkId)), id: entry.clerkId, isMind: false })

const CHANGES = [
  'cardCollectionSuccess',
  'onLoginSuccess',
  // Each row names the role of its holder, who may be a partner of the user.
  'updateTeamManage',
  'updateClerkRole',
] as const

const renderEntry = (entry: AddressBookEntry) => <AddressBookRow data={entry} onPress={openEntry} />

/** The page 通讯录: the cards that the user has collected. */
export function AddressBookPage() {
  const screen = useScreen()
  const list = useRef<ListHandle>(null)
  const [{ paging, categories, tagCode, sortKey, directions }, book] = useModel(() => new AddressBook(screen))
  const [count, setCount] = useState(msgCenterClerkCount.getExchangeClerkApplyCount)

  useMount(book.start)
  useListen(CHANGES, book.reload)
  useListen('msgTips', book.updateExchanges)
  useListen('msgCenter_exchangeClerkApplyCount', setCount)
  useListen('logoutClean', book.forget)

  /** The numbers of the main tabs also stand on this page. */
  const refresh = () => {
    messageReq()
    return book.pull()
  }

  const scrollToTop = () => list.current?.scrollToOffset({ offset: 0, animated: false })
  // Another category or order begins at its top.
  useChange(tagCode, scrollToTop)
  useChange(directions, scrollToTop)

  const choose = (index: number) => {
    book.choose(categories[index].code)
    // The category may be the present one.
    scrollToTop()
  }

  const renderSort = ({ key, label }: (typeof SORTS)[number]) => {
    const isActive = key === sortKey
    const Arrow = directions[key] === 'desc' ? ArrowUp : ArrowDown
    const Icon = isActive ? Arrow : ArrowUpDown
    const color = isActive ? colors.text : colors.hint
    return (
      <Press key={key} data={key} onPress={book.sortBy} style={styles.sort}>
        <AppText style={[type.body, { color }]}>{label}</AppText>
        <Icon size={w1(13)} color={color} />
      </Press>
    )
  }

  const selected = categories.findIndex(one => one.code === tagCode)
  return (
    <View style={[common.page, styles.page]}>
      <EntryPair
        entries={[
          {
            name: '交换名片申请',
            Icon: ArrowLeftRight,
            color: colors.main,
            count,
            onPress: () => openView('ExchangeClerkRecord'),
          },
          {
            name: '临时名片',
            Icon: Camera,
            color: colors.success,
            onPress: () => openView('TemporaryClerkList'),
          },
        ]}
      />
      <View style={styles.sorts}>{SORTS.map(renderSort)}</View>
      <View style={common.columns}>
        <SideColumn categories={categories} selected={Math.max(0, selected)} onSelect={choose} />
        <View style={common.fill}>
          <PagerList
            ref={list}
            contentStyle={common.aboveTabs}
            pager={book.pager}
            paging={paging}
            onRefresh={refresh}
            heightOf={() => BOOK_ROW_HEIGHT}
            skeleton={() => <DefaultSkeleton type="通讯录" />}
            renderEmpty={() => <EmptyView picture="card" noticeString="还没有收藏名片" />}
            renderItem={renderEntry}
          />
        </View>
      </View>
      <TabBarFade />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { paddingTop: w1(12) },
  sorts: {
    height: w1(40),
    flexDirection: 'row',
    marginTop: w1(12),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  sort: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: w1(4) },
})
