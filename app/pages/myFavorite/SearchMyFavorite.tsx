import { createRef } from 'react'
import { Page } from '../../component/layout/Page'
import { SearchHeader } from '../../component/search/SearchHeader'
import { LoginGate } from '../../component/states/LoginGate'
import { BaseScreen } from '../../shell/BaseScreen'
import { FavoriteList } from './FavoriteList'
import { FavoriteSearchHistory } from './FavoriteSearchHistory'

/** Finds favourites of every kind by a word. */
export default class SearchMyFavorite extends BaseScreen<object, { text: string; showsHistory: boolean }> {
  state = { text: '', showsHistory: true }
  private list = createRef<FavoriteList>()

  private change = (text: string) => this.setState({ text, showsHistory: this.state.showsHistory || !text })

  private search = (text: string) => {
    if (text) this.setState({ text, showsHistory: false }, () => this.list.current?.getListByWork(text))
  }

  private renderPage = () => (
    <Page
      scroll={false}
      header={
        <SearchHeader
          inputText={this.state.text}
          onChangedContent={this.change}
          search={this.search}
          clear={() => this.change('')}
        />
      }
    >
      {this.state.showsHistory ? (
        <FavoriteSearchHistory getHistoryValue={this.search} />
      ) : (
        <FavoriteList ref={this.list} isNoInit />
      )}
    </Page>
  )

  renderContentView() {
    return <LoginGate view={this.renderPage} />
  }
}
