import { Page } from '../../component/layout/Page'
import { SearchHeader } from '../../component/search/SearchHeader'
import { EmptyView } from '../../component/states/EmptyView'
import type { ImSession } from '../../core/types/im'
import { LongList } from '../../large_list/LongList'
import { BaseScreen } from '../../shell/BaseScreen'
import { SessionListItem } from './SessionListItem'
import { isReadable, openSession } from './sessionFacts'

export interface SessionSearchParams {
  sessionList?: ImSession[]
}

interface State {
  text: string
  /** Null until something was searched. */
  found: ImSession[] | null
}

export default class SessionSearchView extends BaseScreen<SessionSearchParams, State> {
  state: State = { text: '', found: null }

  private type = (text: string) => this.setState(({ found }) => ({ text, found: text ? found : null }))

  private search = (text: string) => {
    const all = this.params.sessionList ?? []
    this.setState({
      found: all.filter(one => isReadable(one) && (one.merchantName || one.nickname)?.includes(text)),
    })
  }

  private openChat = (session: ImSession) => {
    this.setState(({ found }) => ({
      found: found?.map(one => (one === session ? { ...one, count: 0 } : one)) ?? null,
    }))
    openSession(session, { isSearch: true })
  }

  private renderRow = (session: ImSession) => <SessionListItem session={session} onPress={this.openChat} />

  renderContentView() {
    const { text, found } = this.state
    const header = (
      <SearchHeader
        inputText={text}
        onChangedContent={this.type}
        search={this.search}
        clear={() => this.type('')}
      />
    )
    return (
      <Page header={header} scroll={false}>
        {found && (
          <LongList
            items={found}
            drawItem={this.renderRow}
            keyboardShouldPersistTaps="handled"
            empty={<EmptyView noticeString="努力搜索完成，但列表空空如也" />}
          />
        )}
      </Page>
    )
  }
}
