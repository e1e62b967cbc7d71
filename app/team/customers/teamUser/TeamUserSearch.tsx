import Search from 'lucide-react-native/icons/search'
import type { ReactElement } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { SearchField } from '../../../component/search/SearchField'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import type { Answer, Page as Rows } from '../../../core/call'
import { readWords, withWordLast, writeWords } from '../../../core/searchWords'
import { Pager } from '../../../large_list/Pager'
import { PagerList } from '../../../large_list/PagerList'
import { begin, type Paging } from '../../../large_list/paging'
import { BaseScreen } from '../../../shell/BaseScreen'
import { EMPTY_LIST } from '../../lists'
import { look } from '../../look'
import { TEAM_USER_FOOTER } from './TeamUserList'

interface State<T> {
  search: string
  history: string[]
  paging: Paging<T>
}

const HISTORY = 'teamUserSearch'

/** A search that shows its history until the first answer has come, and results from then on. */
export abstract class TeamUserSearch<P extends object, T> extends BaseScreen<P, State<T>> {
  state: State<T> = { search: '', history: [], paging: begin() }
  private searchKey = ''
  protected pager = new Pager<T>(
    page => this.loadPage(page),
    paging => this.setState({ paging }),
  )

  /** `page` counts from 1. */
  protected abstract ask(searchKey: string, page: number): Promise<Answer<Rows<T> | null>>
  protected abstract renderRow(row: T): ReactElement

  async componentDidMount() {
    this.setState({ history: await readWords(HISTORY) })
  }

  private async loadPage(page: number) {
    const answer = await this.ask(this.searchKey, page)
    if (!answer.success) return null
    const rows = answer.data?.list ?? []
    return { rows, last: rows.length !== answer.data?.limit }
  }

  private load(searchKey: string) {
    this.searchKey = searchKey
    return this.pager.refresh()
  }

  private search(text: string) {
    const history = withWordLast(this.state.history, text)
    if (history !== this.state.history) writeWords(HISTORY, history)
    this.setState({ search: text, history })
    this.load(text)
  }

  private clearHistory = () => writeWords(HISTORY, [], () => this.setState({ history: [] }))

  private renderHistory() {
    const { history } = this.state
    return (
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={look.page}>
        <View style={look.row}>
          <AppText style={[type.strong, look.fill]}>搜索历史</AppText>
          <Press hitSlop={8} onPress={this.clearHistory}>
            <AppText style={look.note}>清空</AppText>
          </Press>
        </View>
        {!history.length && <AppText style={look.note}>暂无搜索历史</AppText>}
        {history.map(text => (
          <Press key={text} hitSlop={5} onPress={() => this.search(text)} style={look.row}>
            <Search size={14} color={colors.hint} />
            <AppText numberOfLines={1} style={[type.body, look.fill]}>
              {text}
            </AppText>
          </Press>
        ))}
      </ScrollView>
    )
  }

  render() {
    const { search, paging } = this.state
    return (
      <Page title="搜索列表" back={this.getBackView()} backgroundColor={colors.surface} scroll={false}>
        <View style={styles.field}>
          <SearchField
            placeholder="手机号/名称/企业名称"
            backgroundColor={colors.sunken}
            value={search}
            onChangeText={text => this.setState({ search: text })}
            onSearch={text => this.search(text)}
          />
        </View>
        {paging.answered ? (
          <PagerList
            pager={this.pager}
            paging={paging}
            emptyText={EMPTY_LIST}
            footerTexts={TEAM_USER_FOOTER}
            onRefresh={() => this.load(search)}
            renderItem={row => this.renderRow(row)}
          />
        ) : (
          this.renderHistory()
        )}
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row', paddingHorizontal: w1(16), paddingVertical: w1(8) },
})
