import { useState } from 'react'
import { useSelector } from 'react-redux'
import { Page } from '../../component/layout/Page'
import { SearchHeader } from '../../component/search/SearchHeader'
import { EmptyView } from '../../component/states/EmptyView'
import { loadSessions } from '../../core/messenger/sessions'
import type { State } from '../../core/store'
import type { ImSession } from '../../core/types/im'
import { LongList } from '../../large_list/LongList'
import { SessionListItem } from './SessionListItem'
import { isReadable, openSession } from './sessionFacts'

export interface SessionSearchParams {
  sessionList?: ImSession[]
}

/** Searches the user's sessions by name. */
export default function SessionSearchView({ sessionList = [] }: SessionSearchParams) {
  const [text, setText] = useState('')
  /** The results, or null before the first search. */
  const [found, setFound] = useState<ImSession[] | null>(null)
  const sessions = useSelector((state: State) => state.ImSessionReducer)

  /** The same sessions as they are now. A chat that was opened from here may have been renamed, read or left. */
  const renewed = (former: ImSession[]) =>
    former.flatMap(({ userId }) => sessions.find(session => session.userId === userId) ?? [])

  const write = (typed: string) => {
    setText(typed)
    if (!typed) setFound(null)
  }

  const search = (name: string) =>
    setFound(
      renewed(sessionList).filter(
        one => isReadable(one) && (one.merchantName || one.nickname)?.includes(name),
      ),
    )

  const openChat = (session: ImSession) =>
    openSession(session, { isSearch: true, onSessionChange: () => loadSessions() })

  return (
    <Page
      header={
        <SearchHeader
          inputText={text}
          placeholder="请输入会话名称"
          onChangedContent={write}
          search={search}
          clear={() => write('')}
        />
      }
      scroll={false}
    >
      {found && (
        <LongList
          items={renewed(found)}
          renderItem={session => <SessionListItem session={session} onPress={openChat} />}
          keyboardShouldPersistTaps="handled"
          empty={<EmptyView noticeString="努力搜索完成，但列表空空如也" />}
        />
      )}
    </Page>
  )
}
