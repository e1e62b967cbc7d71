import { View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { SearchHeader } from '../../../component/search/SearchHeader'
import { EmptyView } from '../../../component/states/EmptyView'
import { emptyTypes } from '../../../component/states/emptyTypes'
import { msgCenterClerkCount } from '../../../core/messageCenter/msgCenterClerkCount'
import { d } from '../../../core/state'
import type { ClerkCard } from '../../../core/types/card'
import { Pager } from '../../../large_list/Pager'
import { PagerList } from '../../../large_list/PagerList'
import type { Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { api, ownsEnterprise, PAGE_SIZE, rowsOf } from '../api'
import { cardRowHeight, SmartClerkCardItem } from '../myCards/SmartClerkCardItem'
import { openCard } from '../parts/openCard'
import { SearchSuggestionList } from './SearchSuggestionList'
import { filterRemindKeys, type Suggestion } from './suggestions'

interface State {
  paging: Paging<ClerkCard>
  inputText: string
  remindKeys: Suggestion[]
  isShowRemindView: boolean
  staffCount?: number
  clerkApplyCount: number
  sharedId: string | null
}

const FORM = { orderBy: 'time', role: '', styleType: '', tagCode: '', pageSize: PAGE_SIZE }

const CHANGES = ['MerchantClerkEdit', 'MerchantClerkDel', 'EnterPriseClerkDelete'] as const

const select = (card: ClerkCard) => {
  if (card.userId === d.user?.id) openCard(card, { keyRouter: 'SearchaListInClerk' })
}

/** Until something has been searched for. */
const renderNothing = () => <View />

const renderEmpty = () => <EmptyView emptyType={emptyTypes.EMPTY_CLERK} />

/** Searches the user's own cards by a person's or an enterprise's name. */
export default class SearchListInClerk extends BaseScreen<object, State> {
  private keyword = ''
  private pager = new Pager<ClerkCard>(
    async pageIndex =>
      rowsOf(await api.getClerkMineListByFilter({ ...FORM, pageIndex, keyword: this.keyword })),
    paging => this.setState({ paging }),
    { first: 0 },
  )

  state: State = {
    paging: this.pager.paging,
    inputText: '',
    remindKeys: [],
    isShowRemindView: false,
    clerkApplyCount: msgCenterClerkCount.getClerkApplyCount(),
    sharedId: null,
  }

  componentDidMount() {
    this.listen('msgCenter_clerkApplyCount', clerkApplyCount => this.setState({ clerkApplyCount }))
    for (const event of CHANGES) this.listen(event, () => this.pager.refresh())
  }

  private getClerkListByKeyWord = async (text: string) => {
    this.keyword = text
    this.setState({ inputText: text, isShowRemindView: false })
    this.pager.refresh()
    if (!ownsEnterprise()) return
    const count = await api.clerk_user_count(d.user?.merchantCode ?? '')
    if (count.success) this.setState({ staffCount: count.data })
  }

  private onChangedContent = async (inputText: string) => {
    if (!inputText) return this.getClerkListByKeyWord('')
    this.setState({ inputText, isShowRemindView: true })
    const answer = await this.latest(api.getSearchString({ userId: d.user?.id ?? '', keyWord: inputText }))
    if (answer?.success) this.setState({ remindKeys: filterRemindKeys(answer.data ?? [], inputText) })
  }

  private onisShare = ({ id }: ClerkCard) =>
    this.setState({ sharedId: this.state.sharedId === id ? null : id })

  renderContentView() {
    const { paging, inputText, remindKeys, isShowRemindView, sharedId, staffCount, clerkApplyCount } =
      this.state
    const header = (
      <SearchHeader
        inputText={inputText}
        onChangedContent={this.onChangedContent}
        search={this.getClerkListByKeyWord}
        clear={() => this.getClerkListByKeyWord('')}
      />
    )
    return (
      <Page header={header} scroll={false}>
        <PagerList
          pager={this.pager}
          paging={paging}
          header={<View style={{ height: w1(12) }} />}
          heightOf={cardRowHeight}
          extraData={this.state}
          skeleton={paging.running ? undefined : renderNothing}
          renderEmpty={renderEmpty}
          renderItem={card => (
            <SmartClerkCardItem
              key={card.id}
              data={card}
              onPress={select}
              staffCount={staffCount}
              clerkApplyCount={clerkApplyCount}
              isShare={sharedId === card.id}
              onisShare={this.onisShare}
            />
          )}
        />
        {isShowRemindView && (
          <SearchSuggestionList
            value={inputText}
            remindKeys={remindKeys}
            getRemindItem={({ name }) => this.getClerkListByKeyWord(name)}
            onClose={() => this.setState({ isShowRemindView: false })}
          />
        )}
      </Page>
    )
  }
}
