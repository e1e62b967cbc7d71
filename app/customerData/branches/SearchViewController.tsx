import CircleX from 'lucide-react-native/icons/circle-x'
import { createRef } from 'react'
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import type { AppTextInputHandle } from '../../component/inputs/AppTextInput'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { SearchField } from '../../component/search/SearchField'
import { EmptyView } from '../../component/states/EmptyView'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { readWords, withWordFirst, writeWords } from '../../core/searchWords'
import { AlertDialogNotice } from '../../core/utils/alerts'
import { ownStoreCode } from '../../team/lists'
import { renderBranch } from '../cards/EntryCard'
import { customerRadarApi as api } from '../customerRadarApi'
import { RadarListScreen } from '../frame/RadarListScreen'
import { listQuery } from '../rules'
import type { BranchEntry, IdentifierModel } from '../types'

export interface SearchParams {
  /** Hears of each search. */
  action?: (word: string) => void
  identifierModel?: IdentifierModel
}

interface State {
  inputValue: string
  history: string[]
  /** The keyboard is down. A browser has no keyboard events: there it is up from the focus until a search. */
  showsResults: boolean
}

const HISTORY = 'historySearchArr'
const LONGEST = 10

const notice = (text: string) => AlertDialogNotice('温馨提示', `\n${text}`)

/** Finds the branches of a main store by a keyword. */
export default class SearchViewController extends RadarListScreen<SearchParams, BranchEntry, State> {
  private field = createRef<AppTextInputHandle>()
  private searchValue = ''

  async componentDidMount() {
    const hidden = Keyboard.addListener('keyboardDidHide', this.keyboardHidden)
    const shown = Keyboard.addListener('keyboardDidShow', this.keyboardShown)
    this.hold(() => hidden.remove())
    this.hold(() => shown.remove())
    this.setState({ history: await readWords(HISTORY) })
  }

  protected getList(page: number) {
    const { searchValue } = this
    const query = listQuery(this.params.identifierModel?.merchantCode ?? ownStoreCode(), 20, 'amount', page)
    return searchValue ? api.getBranchesList({ ...query, searchValue }) : null
  }

  private keyboardShown = () => this.setState({ showsResults: false })

  /** The keyboard that a search has lowered starts no second one. */
  private keyboardHidden = () => {
    if (this.state.showsResults || !this.isOnTop) return
    this.setState({ showsResults: true })
    this.searchAction()
  }

  private changeText = (text: string) => {
    if (text.length > LONGEST) notice('搜索关键字长度不能超过十个字哦')
    this.setState({ inputValue: text.slice(0, LONGEST) })
  }

  private searchAction = (word = this.state.inputValue) => {
    if (!word) return notice('请输入关键字')
    const history = withWordFirst(this.state.history ?? [], word)
    writeWords(HISTORY, history)
    this.setState({ inputValue: word, history, showsResults: true }, () => this.field.current?.setBlur())
    this.searchValue = word
    this.pager.refresh()
    this.params.action?.(word)
  }

  private renderHistory() {
    return (
      <ScrollView keyboardShouldPersistTaps="always" contentContainerStyle={styles.history}>
        <AppText style={styles.label}>历史记录</AppText>
        {this.state.history?.map(word => (
          <Press key={word} onPress={() => this.searchAction(word)} style={styles.chip}>
            <AppText style={type.body}>{word}</AppText>
          </Press>
        ))}
      </ScrollView>
    )
  }

  render() {
    const { inputValue = '', showsResults } = this.state
    const clear = (
      <Press
        guard={0}
        hitSlop={8}
        accessibilityLabel="清除"
        onPress={() => this.setState({ inputValue: '' })}
      >
        <CircleX size={15} color={colors.hint} />
      </Press>
    )
    const field = (
      <View style={styles.field}>
        <SearchField
          ref={this.field}
          autoFocus
          placeholder="关键字输入"
          backgroundColor={colors.page}
          value={inputValue}
          onFocus={this.keyboardShown}
          onChangeText={this.changeText}
          onSearch={this.searchAction}
          end={!showsResults && clear}
        />
      </View>
    )
    const waiting = this.searchValue ? undefined : () => <EmptyView />
    return (
      <Page
        title={field}
        back={this.getBackView()}
        right={this.getPressView('搜索', () => this.searchAction())}
        backgroundColor={showsResults ? colors.page : colors.surface}
        scroll={false}
        contentStyle={styles.content}
      >
        {showsResults
          ? this.renderList({ renderItem: renderBranch, skeleton: waiting })
          : this.renderHistory()}
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  field: { width: w1(260), marginRight: w1(14), flexDirection: 'row' },
  content: { marginTop: w1(16), marginHorizontal: w1(14) },
  history: { flexDirection: 'row', flexWrap: 'wrap', gap: w1(12) },
  label: { ...type.body, width: '100%' },
  chip: {
    paddingHorizontal: w1(12),
    paddingVertical: w1(4),
    borderRadius: radius.pill,
    backgroundColor: colors.page,
  },
})
