import { useRef, useState } from 'react'
import { View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { SearchHeader } from '../../../component/search/SearchHeader'
import { EmptyView } from '../../../component/states/EmptyView'
import { emptyTypes } from '../../../component/states/emptyTypes'
import { useListen } from '../../../core/hooks/lifetime'
import { useReturn } from '../../../core/hooks/useReturn'
import { useScreen } from '../../../core/hooks/useScreen'
import { msgCenterClerkCount } from '../../../core/messageCenter/msgCenterClerkCount'
import { d } from '../../../core/state'
import type { ClerkCard } from '../../../core/types/card'
import { loadedRows, PagerList } from '../../../large_list/PagerList'
import { usePager } from '../../../large_list/usePager'
import { api, ownsEnterprise, PAGE_SIZE } from '../api'
import { cardRowHeight, SmartClerkCardItem } from '../myCards/SmartClerkCardItem'
import { navClerkDetail } from '../parts/addressBookUtils'
import { SearchSuggestionList } from './SearchSuggestionList'
import { filterRemindKeys, type Suggestion } from './suggestions'

const FORM = { orderBy: 'time', role: '', styleType: '', tagCode: '', pageSize: PAGE_SIZE }

const CHANGES = ['MerchantClerkEdit', 'MerchantClerkDel', 'EnterPriseClerkDelete'] as const

const select = (card: ClerkCard) => {
  if (card.userId === d.user?.id) navClerkDetail(card, { keyRouter: 'SearchaListInClerk' })
}

/** In place of the skeleton, until something has been searched for. */
const renderNothing = () => <View />

const renderEmpty = () => <EmptyView emptyType={emptyTypes.EMPTY_CLERK} />

/** Searches the user's own cards by a person's or an enterprise's name. */
export default function SearchListInClerk() {
  const { latest } = useScreen()
  const keyword = useRef('')
  const [inputText, setInputText] = useState('')
  const [suggestions, setSuggestions] = useState<Suggestion[]>()
  const [isSuggesting, setSuggesting] = useState(false)
  const [staffCount, setStaffCount] = useState<number>()
  const [clerkApplyCount, setClerkApplyCount] = useState(msgCenterClerkCount.getClerkApplyCount)
  const [sharedId, setSharedId] = useState<string | null>(null)

  const { pager, paging } = usePager<ClerkCard>(
    async page =>
      loadedRows(
        await api.getClerkMineListByFilter({ ...FORM, pageIndex: page - 1, keyword: keyword.current }),
        PAGE_SIZE,
      ),
    { autoLoad: false },
  )
  useListen('msgCenter_clerkApplyCount', setClerkApplyCount)
  useListen(CHANGES, () => pager.reload())

  const countStaff = async () => {
    if (!ownsEnterprise()) return
    const count = await api.clerk_user_count(d.user?.merchantCode ?? '')
    if (count.success) setStaffCount(count.data)
  }
  // The tile of his enterprise leads to his staff and the applications.
  useReturn(countStaff)

  const search = (text: string) => {
    keyword.current = text
    setInputText(text)
    setSuggesting(false)
    pager.refresh()
    countStaff()
  }

  const suggest = async (text: string) => {
    if (!text) return search('')
    setInputText(text)
    setSuggesting(true)
    // That nothing was found stays true only while the text grows.
    if (!inputText || !text.includes(inputText)) setSuggestions(now => (now?.length ? now : undefined))
    const answer = await latest(api.getSearchString({ userId: d.user?.id ?? '', keyWord: text }))
    if (answer?.success) setSuggestions(filterRemindKeys(answer.data ?? [], text))
  }

  const toggleShare = ({ id }: ClerkCard) => setSharedId(sharedId === id ? null : id)

  const header = (
    <SearchHeader inputText={inputText} onChangedContent={suggest} search={search} clear={() => search('')} />
  )
  return (
    <Page header={header} scroll={false}>
      <PagerList
        pager={pager}
        paging={paging}
        roomAbove={12}
        heightOf={cardRowHeight}
        skeleton={paging.running ? undefined : renderNothing}
        renderEmpty={renderEmpty}
        renderItem={card => (
          <SmartClerkCardItem
            key={card.id}
            data={card}
            onPress={select}
            staffCount={staffCount}
            clerkApplyCount={clerkApplyCount}
            isSharing={sharedId === card.id}
            onShare={toggleShare}
          />
        )}
      />
      {isSuggesting && (
        <SearchSuggestionList
          value={inputText}
          suggestions={suggestions}
          onSelect={({ name }) => search(name)}
          onClose={() => setSuggesting(false)}
        />
      )}
    </Page>
  )
}
