import { createRef, type ReactNode } from 'react'
import { StyleSheet, View, type ViewStyle } from 'react-native'
import { SearchField } from '../../component/search/SearchField'
import { TagChips } from '../../component/tabs/TagChips'
import { colors } from '../../component/theme'
import { ROOT_TAG } from '../../core/appConstants'
import { catalogueCalls } from '../../core/calls/catalogue'
import type { NewsQuery } from '../../core/calls/merchants'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { BaseScreen } from '../../shell/BaseScreen'
import { NewsList } from '../newItem/NewsList'
import { feedPage } from '../newItem/newsPages'

const { taskTagList } = service({ taskTagList: catalogueCalls.taskTagList })

const ALL = { code: 'all', name: '全部' }

export interface NewsFeedParams {
  /** A news type; "recruit" lists job offers. */
  type?: string
}

interface State {
  tagCodes: { code: string; name: string }[]
  selectTagIndex: number
  search: string
}

/** What the two lists of all enterprises' posts share: industries, search and the kept first page. */
export abstract class NewsFeedScreen extends BaseScreen<NewsFeedParams, State> {
  state: State = { tagCodes: [], selectTagIndex: 0, search: '' }
  /** Goes with every request. */
  protected moreQuery: NewsQuery = {}
  private list = createRef<NewsList>()
  /** The text of the list that shows: later pages must not follow what has only been typed since. */
  private searchValue = ''

  componentDidMount() {
    this.listen('search', this.reload)
    this.loadTags()
  }

  private get isRecruiting() {
    return this.params.type === 'recruit'
  }

  protected get title(): string {
    return this.isRecruiting ? '企业招聘' : '企业动态'
  }

  private async loadTags() {
    const answer = await this.latest(
      taskTagList({ rootCode: this.isRecruiting ? 'recruitMerchantTree' : ROOT_TAG }),
    )
    if (!answer) return
    if (!answer.success) return toast('获取分类列表失败！')
    this.setState({ tagCodes: [ALL, ...(answer.data.subs ?? []).filter(({ code }) => code !== 'official')] })
  }

  private reload = () => this.list.current?.reload()

  private fetchPage = (page: number) => {
    const { tagCodes, selectTagIndex, search } = this.state
    if (page === 1) this.searchValue = search
    const tagCodeBig = selectTagIndex ? tagCodes[selectTagIndex].code : undefined
    return feedPage(page, {
      tagCodeBig,
      searchValue: this.searchValue,
      type: this.params.type,
      ...this.moreQuery,
    })
  }

  protected selectTag = (selectTagIndex: number): void => this.setState({ selectTagIndex }, this.reload)

  protected renderSearch(style: ViewStyle): ReactNode {
    const changed = (search: string) => this.setState({ search }, search ? undefined : this.reload)
    return (
      <SearchField
        value={this.state.search}
        placeholder="搜索企业动态..."
        onChangeText={changed}
        onSearch={this.reload}
        style={style}
      />
    )
  }

  protected renderTags(end?: ReactNode): ReactNode {
    const { tagCodes, selectTagIndex } = this.state
    return (
      <View style={styles.strip}>
        <View style={styles.fill}>
          <TagChips chips={tagCodes} selected={selectTagIndex} onSelect={this.selectTag} />
        </View>
        {tagCodes.length > 0 && end}
      </View>
    )
  }

  protected renderList(footer: 'button' | 'text'): ReactNode {
    return (
      <NewsList
        ref={this.list}
        fetchPage={this.fetchPage}
        cacheKey={`dynamicPage${this.params.type || 'List'}`}
        footer={footer}
      />
    )
  }
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', backgroundColor: colors.surface },
  fill: { flex: 1 },
})
