import ArrowDown from 'lucide-react-native/icons/arrow-down'
import ArrowLeftRight from 'lucide-react-native/icons/arrow-left-right'
import ArrowUp from 'lucide-react-native/icons/arrow-up'
import ArrowUpDown from 'lucide-react-native/icons/arrow-up-down'
import Camera from 'lucide-react-native/icons/camera'
import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { rowsIn } from '../../../core/call'
import { msgCenterClerkCount } from '../../../core/messageCenter/msgCenterClerkCount'
import { IndexedDB } from '../../../core/pagedCache'
import { open } from '../../../core/routing/open'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import { DefaultSkeleton } from '../../../large_list/DefaultSkeleton'
import type { ListHandle } from '../../../large_list/listProps'
import { Pager } from '../../../large_list/Pager'
import { PagerList } from '../../../large_list/PagerList'
import type { Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { api, ofThisUser, PAGE_SIZE } from '../api'
import { type AddressBookEntry, type Category, exchangeState, type SortedPage } from '../calls'
import { common } from '../parts/common'
import { EntryPair } from '../parts/EntryPair'
import { navRouterClerkDetail, openCard } from '../parts/openCard'
import { SideColumn } from '../parts/SideColumn'
import { AddressBookRow, BOOK_ROW_HEIGHT } from './AddressBookRow'

type SortKey = SortedPage['orderValue']

interface State {
  paging: Paging<AddressBookEntry>
  codeList: Category[]
  /** Null stands for the first category. */
  tagCode: string | null
  exchangeClerkApplyCount: number
  orderByType: SortKey
  /** Each key remembers its direction. */
  orderByArray: Record<SortKey, SortedPage['orderBy']>
}

const CATEGORIES = '通讯录类别'
const SORTS = [
  { key: 'name', label: '名称排序' },
  { key: 'time', label: '收藏时间' },
] as const

/** The exchange state stays behind: a card's screen would take it for the state of the card. */
const navClerkDetail = async ({ status: _, ...entry }: AddressBookEntry) =>
  openCard(entry, { ...(await navRouterClerkDetail(entry.clerkId)), id: entry.clerkId, isMind: false })

/** The page 通讯录: the cards that the user has collected. */
export class AddressBookPage extends BaseScreen<object, State> {
  private list = createRef<ListHandle>()
  private pager = new Pager<AddressBookEntry>(
    page => this.getClerkList(page),
    paging => this.setState({ paging }),
  )

  state: State = {
    paging: this.pager.paging,
    codeList: [],
    tagCode: null,
    exchangeClerkApplyCount: msgCenterClerkCount.getExchangeClerkApplyCount(),
    orderByType: 'time',
    orderByArray: { name: 'desc', time: 'desc' },
  }

  componentDidMount() {
    this.listen('cardCollectionSuccess', this.reload)
    this.listen('onLoginSuccess', this.reload)
    this.listen('msgTips', this.updateExchanges)
    this.listen('msgCenter_exchangeClerkApplyCount', count =>
      this.setState({ exchangeClerkApplyCount: count }),
    )
    this.listen('logoutClean', () => {
      this.setState({ codeList: [], tagCode: null })
      this.pager.setItems([])
    })
    IndexedDB.get({ key: CATEGORIES }).then(
      cached => this.setState(({ codeList }) => ({ codeList: codeList.length ? codeList : cached })),
      () => null,
    )
    this.reload()
  }

  private reload = () => d.user && Promise.all([this.pager.refresh(), this.loadCategories()])

  private async loadCategories() {
    const answer = await this.latest(ofThisUser(api.getTagCodeByUserId()))
    if (!answer) return
    if (!answer.success) return toast(answer.message)
    const { tagCode } = this.state
    this.setState({ codeList: answer.data })
    IndexedDB.set(CATEGORIES, answer.data)?.catch(() => null)
    // The last card of the chosen category may have gone.
    if (tagCode && !answer.data.some(one => one.code === tagCode))
      this.setState({ tagCode: null }, this.restart)
  }

  private getClerkBook(index: number, limit: number) {
    const { tagCode, orderByType: orderValue, orderByArray } = this.state
    return ofThisUser(
      api.getClerkBook({ orderBy: orderByArray[orderValue], orderValue, tagCode, index, limit }),
    )
  }

  /** An offer of the user may have been answered. Only the states change, so that the list keeps its place. */
  private updateExchanges = async () => {
    const { items } = this.pager.paging
    if (!items.some(entry => entry.status === exchangeState.applied)) return
    const answer = await this.latest(this.getClerkBook(1, items.length), 'exchanges')
    if (!answer?.success || !answer.data) return
    const states = new Map(rowsIn(answer.data).map(entry => [entry.clerkId, entry.status]))
    this.pager.setItems(
      this.pager.paging.items.map(entry => ({ ...entry, status: states.get(entry.clerkId) ?? entry.status })),
    )
  }

  private async getClerkList(index: number) {
    const answer = await this.getClerkBook(index, PAGE_SIZE)
    if (!answer) return null
    if (!answer.success || !answer.data) {
      toast(answer.success ? '数据请求错误' : answer.message)
      return null
    }
    const rows = rowsIn(answer.data)
    return { rows, last: rows.length < PAGE_SIZE }
  }

  private restart = () => {
    this.list.current?.scrollToOffset({ offset: 0, animated: false })
    this.pager.refresh()
  }

  private btnSortType = (key: SortKey) => {
    const { orderByArray } = this.state
    const flipped = { ...orderByArray, [key]: orderByArray[key] === 'desc' ? 'asc' : 'desc' }
    this.setState({ orderByType: key, orderByArray: flipped }, this.restart)
  }

  private renderSort = ({ key, label }: (typeof SORTS)[number]) => {
    const isActive = key === this.state.orderByType
    const Arrow = this.state.orderByArray[key] === 'desc' ? ArrowUp : ArrowDown
    const Icon = isActive ? Arrow : ArrowUpDown
    const color = isActive ? colors.text : colors.hint
    return (
      <Press key={key} data={key} onPress={this.btnSortType} style={styles.sort}>
        <AppText style={[type.body, { color }]}>{label}</AppText>
        <Icon size={w1(13)} color={color} />
      </Press>
    )
  }

  renderContentView() {
    const { paging, codeList, tagCode, exchangeClerkApplyCount: count } = this.state
    return (
      <View style={[common.page, styles.page]}>
        <EntryPair
          entries={[
            {
              name: '交换名片申请',
              Icon: ArrowLeftRight,
              color: colors.main,
              count,
              onPress: () => open('ExchangeClerkRecord'),
            },
            {
              name: '临时名片',
              Icon: Camera,
              color: colors.success,
              onPress: () => open('TemporaryClerkList'),
            },
          ]}
        />
        <View style={styles.sorts}>{SORTS.map(this.renderSort)}</View>
        <View style={common.columns}>
          <SideColumn
            categories={codeList}
            selected={Math.max(
              0,
              codeList.findIndex(one => one.code === tagCode),
            )}
            onSelect={index => this.setState({ tagCode: codeList[index].code }, this.restart)}
          />
          <View style={common.fill}>
            <PagerList
              ref={this.list}
              contentStyle={common.aboveTabs}
              pager={this.pager}
              paging={paging}
              onRefresh={this.reload}
              heightOf={() => BOOK_ROW_HEIGHT}
              skeleton={() => <DefaultSkeleton type="通讯录" />}
              renderEmpty={() => <EmptyView picture="card" noticeString="还没有收藏名片" />}
              renderItem={entry => <AddressBookRow data={entry} handle={navClerkDetail} />}
            />
          </View>
        </View>
      </View>
    )
  }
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
