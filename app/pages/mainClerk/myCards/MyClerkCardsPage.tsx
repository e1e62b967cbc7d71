import CalendarHeart from 'lucide-react-native/icons/calendar-heart'
import IdCard from 'lucide-react-native/icons/id-card'
import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import { emptyTypes } from '../../../component/states/emptyTypes'
import { colors } from '../../../component/theme'
import { getLocalImgMap } from '../../../core/fileDownload/avatars'
import { msgCenterClerkCount } from '../../../core/messageCenter/msgCenterClerkCount'
import { IndexedDB } from '../../../core/pagedCache'
import { open } from '../../../core/routing/open'
import { d, save } from '../../../core/state'
import type { ClerkCard } from '../../../core/types/card'
import type { ListHandle } from '../../../large_list/listProps'
import { Pager } from '../../../large_list/Pager'
import { PagerList } from '../../../large_list/PagerList'
import type { Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { api, ofThisUser, ownsEnterprise, PAGE_SIZE, rowsOf } from '../api'
import type { CardFilter, Category } from '../calls'
import { common } from '../parts/common'
import { EntryPair } from '../parts/EntryPair'
import { navRouterClerkDetail, openCard } from '../parts/openCard'
import { CardFilterSheet } from './CardFilterSheet'
import { CardSortBar } from './CardSortBar'
import { NO_SCREENING, SORT_COM, typeTitleOf } from './cardOptionTables'
import { cardRowHeight, SmartClerkCardItem } from './SmartClerkCardItem'

interface State {
  paging: Paging<ClerkCard>
  /** The card in the user's current enterprise. */
  oneselfCard: ClerkCard | null
  staffCount?: number
  clerkApplyCount: number
  /** The categories to choose from. */
  clerkTypeOfMerchant: Category[]
  filter: CardFilter
  /** The header whose sheet is open; 0 for none. */
  coption: number
  /** The card under the share overlay. */
  sharedId: string | null
  /** The portraits of group members that are kept on the phone. */
  imageArr?: string[]
}

const OWN_CARD = '自己的企业名片'
const ALL_CATEGORIES: Category = { name: '全部分类', code: null }
const UNFILTERED: CardFilter = { ...NO_SCREENING, tagCode: null, orderBy: SORT_COM[0].orderBy }

const CHANGES = [
  'MerchantClerkAccept',
  'clerkApplyAgree',
  'clerkApplyDisagree',
  'MerchantClerkEdit',
  'MerchantClerkEditContacts',
  'MerchantClerkDel',
  'EnterPriseClerkDelete',
  'onLoginSuccess',
] as const

/** The page 我的名片: the card of the user's own enterprise, then his other cards. */
export class MyClerkCardsPage extends BaseScreen<object, State> {
  private list = createRef<ListHandle>()
  private hasAnswer = false
  private pager = new Pager<ClerkCard>(
    page => this.apiGetClerksBtFilter(page),
    paging => this.setState({ paging }),
  )

  state: State = {
    paging: this.pager.paging,
    oneselfCard: null,
    clerkApplyCount: msgCenterClerkCount.getClerkApplyCount(),
    clerkTypeOfMerchant: [ALL_CATEGORIES],
    filter: UNFILTERED,
    coption: 0,
    sharedId: null,
  }

  componentDidMount() {
    for (const event of CHANGES) this.listen(event, this.initLoad)
    this.listen('GroupCreatedSuccessfully', this.loadOwnCard)
    this.listen('logoutClean', this.forget)
    this.listen(
      'msgCenter_clerkApplyCount',
      count => count != null && this.setState({ clerkApplyCount: count }),
    )
    this.listen('LocalImageLoadComplete', this.loadPortraits)
    this.loadPortraits()
    this.getStorageData()
    this.initLoad()
  }

  private async getStorageData() {
    const card = await IndexedDB.get({ key: OWN_CARD, callBackType: 'obj' }).catch(() => null)
    if (!this.hasAnswer && card?.id && card.userId === d.user?.id) this.setState({ oneselfCard: card })
  }

  private loadPortraits = () =>
    getLocalImgMap(portraits => this.setState({ imageArr: Object.values(portraits) }))

  private forget = () => {
    this.setState({
      oneselfCard: null,
      staffCount: undefined,
      imageArr: undefined,
      clerkTypeOfMerchant: [ALL_CATEGORIES],
      filter: UNFILTERED,
    })
    this.pager.setItems([])
  }

  private initLoad = async () => {
    if (d.user) await Promise.all([this.pager.refresh(), this.apiGetClerkTagCodeList(), this.loadOwnCard()])
  }

  private async apiGetClerksBtFilter(page: number) {
    const query = { ...this.state.filter, mineMerchantCode: d.user?.merchantCode, client: 'app' } as const
    const answer = await ofThisUser(
      api.pageClerkMineListByFilter({ ...query, skip: (page - 1) * PAGE_SIZE, limit: PAGE_SIZE }),
    )
    return answer && rowsOf(answer)
  }

  private async apiGetClerkTagCodeList() {
    const answer = await ofThisUser(api.getClerkTagCodeList({ userId: d.user?.id ?? '' }))
    if (answer?.success) this.setState({ clerkTypeOfMerchant: [ALL_CATEGORIES, ...answer.data] })
  }

  private loadOwnCard = async () => {
    const merchantCode = d.user?.merchantCode ?? ''
    const answer = await this.latest(ofThisUser(api.getMineClerk(merchantCode)))
    if (!answer?.success) return
    const card = answer.data.id ? (answer.data as ClerkCard) : null
    this.hasAnswer = true
    this.setState({ oneselfCard: card })
    if (!card || card.groupId) save('mainGroupId', card?.groupId ?? '')
    IndexedDB.set(OWN_CARD, card)?.catch(() => null)
    if (!ownsEnterprise()) return
    const count = await ofThisUser(api.clerk_user_count(merchantCode))
    if (count?.success) this.setState({ staffCount: count.data })
  }

  private changeFilter = (change: Partial<CardFilter>) => {
    this.list.current?.scrollToOffset({ offset: 0, animated: false })
    this.setState({ filter: { ...this.state.filter, ...change }, coption: 0 }, () => this.pager.refresh())
  }

  private select = async (card: ClerkCard) => {
    if (card.userId === d.user?.id) openCard(card, await navRouterClerkDetail(card.id))
  }

  private onisShare = ({ id }: ClerkCard) =>
    this.setState({ sharedId: this.state.sharedId === id ? null : id })

  private renderTile = (card: ClerkCard) => (
    <SmartClerkCardItem
      key={card.id}
      data={card}
      onPress={this.select}
      staffCount={this.state.staffCount}
      clerkApplyCount={this.state.clerkApplyCount}
      isShare={this.state.sharedId === card.id}
      onisShare={this.onisShare}
      imageArr={this.state.imageArr}
    />
  )

  private renderHead() {
    const { oneselfCard, clerkApplyCount } = this.state
    return (
      <View style={styles.head}>
        {oneselfCard && this.renderTile(oneselfCard)}
        <EntryPair
          entries={[
            {
              name: '名片管理',
              Icon: IdCard,
              color: colors.main,
              count: clerkApplyCount,
              onPress: () => open('MerchantClerkTeam'),
            },
            {
              name: '我的场合',
              Icon: CalendarHeart,
              color: colors.warning,
              onPress: () => open('MerchantClerkOccasionList'),
            },
          ]}
        />
      </View>
    )
  }

  renderContentView() {
    const { paging, filter, clerkTypeOfMerchant, coption, sharedId, imageArr } = this.state
    return (
      <View style={common.page}>
        <CardSortBar
          comSortTile={SORT_COM.find(one => one.orderBy === filter.orderBy)?.tagName ?? ''}
          tagCodeSortTile={clerkTypeOfMerchant.find(one => one.code === filter.tagCode)?.name || '全部类别'}
          typeTitle={typeTitleOf(filter)}
          coption={coption}
          handleSortStatus={index => this.setState({ coption: index === coption ? 0 : index })}
        />
        <View style={common.fill}>
          <PagerList
            ref={this.list}
            contentStyle={common.aboveTabs}
            pager={this.pager}
            paging={paging}
            onRefresh={this.initLoad}
            header={this.renderHead()}
            heightOf={cardRowHeight}
            extraData={`${sharedId} ${imageArr}`}
            renderItem={this.renderTile}
            renderEmpty={() => <EmptyView emptyType={emptyTypes.EMPTY_CLERK} height={w1(260)} />}
          />
          <CardFilterSheet
            coption={coption}
            filter={filter}
            merchantTypeList={clerkTypeOfMerchant}
            onChange={this.changeFilter}
            closePop={() => this.setState({ coption: 0 })}
          />
        </View>
      </View>
    )
  }
}

const styles = StyleSheet.create({ head: { paddingTop: w1(16), paddingBottom: w1(16) } })
