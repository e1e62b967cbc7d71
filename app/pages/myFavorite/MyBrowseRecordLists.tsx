import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { LoginGate } from '../../component/states/LoginGate'
import { TagChips } from '../../component/tabs/TagChips'
import { colors } from '../../component/theme'
import { catalogueCalls } from '../../core/calls/catalogue'
import { historyCalls } from '../../core/calls/history'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { Tag } from '../../core/types/basics'
import { AlertDialog } from '../../core/utils/alerts'
import { BaseScreen } from '../../shell/BaseScreen'
import { GoodsWaterfall, type GoodsWaterfallHandle } from '../merchantDragonList/GoodsWaterfall'

const { getBrowseRecordLists, getFavoritesList, clearBrowRecord } = service(historyCalls)
const { taskTagList } = service(catalogueCalls)

export interface BrowseRecordParams {
  /** `browse` shows the history, `collection` the favourite goods. */
  typeTxt?: string
  /** The category to begin with. */
  tagCode?: string
}

const ALL: Tag = { code: 'all', name: '全部' }
const NO_ENTRIES = { list: [], index: 1, limit: 0, page: 0, count: 0 }

/** The goods that the user has looked at, by category. */
export default class MyBrowseRecordLists extends BaseScreen<
  BrowseRecordParams,
  { tabs: Tag[]; selected: number }
> {
  state = { tabs: [] as Tag[], selected: 0 }
  private grid = createRef<GoodsWaterfallHandle>()
  /** The tab whose goods showed last: a tab that fails to load gives way to it. */
  private answeredTab = 0
  private hasGoods = false

  async componentDidMount() {
    this.listen('cancelCollection', this.reload)
    const answer = await this.latest(
      taskTagList({ rootCode: 'productBrowsingHistory', userId: d.user?.id }),
      'tabs',
    )
    if (!answer) return
    if (!answer.success) return toast('获取分类列表失败！')
    const tabs = [ALL, ...(answer.data.subs ?? []).filter(({ code }) => code !== 'official')]
    const wanted = tabs.findIndex(({ code }) => code === this.params.tagCode)
    this.setState({ tabs }, () => wanted > 0 && this.select(wanted))
  }

  private reload = () => this.grid.current?.reload()
  private select = (selected: number) => this.setState({ selected }, this.reload)

  private fetchPage = async (index: number) => {
    const { tabs, selected } = this.state
    const query = { catalog: (tabs[selected] ?? ALL).code, index }
    const answer = await this.latest(
      this.params.typeTxt === 'browse'
        ? getBrowseRecordLists({ ...query, userId: d.user?.id, recordType: 1 })
        : getFavoritesList(query),
    )
    if (!answer) return null
    if (!answer.success) {
      toast('获取列表失败')
      if (selected !== this.answeredTab) this.select(this.answeredTab)
      return answer
    }
    const data = answer.data ?? NO_ENTRIES
    const list = (data.list ?? []).map(({ orderEvent }) => orderEvent)
    this.answeredTab = selected
    if (index === 1) this.hasGoods = list.length > 0
    return { ...answer, data: { ...data, list } }
  }

  private askToClear = () => {
    if (!this.hasGoods) return toast('没有可清空的活动哦！')
    AlertDialog('提示', '确定清空所有足迹吗？', this.clear, null, '删除')
  }

  private clear = async () => {
    const { success } = await clearBrowRecord({ userId: d.user?.id, recordType: 0 })
    if (!success) return
    toast('清空完成')
    this.reload()
  }

  private renderPage = () => {
    const { tabs, selected } = this.state
    const isCollection = this.params.typeTxt === 'collection'
    return (
      <Page
        title={isCollection ? '我的收藏' : '浏览记录'}
        back={this.getBackView()}
        right={!isCollection && this.getPressView('一键清空', this.askToClear)}
        scroll={false}
      >
        <View style={styles.tabs}>
          <TagChips chips={tabs} selected={selected} onSelect={this.select} />
        </View>
        <GoodsWaterfall ref={this.grid} fetchPage={this.fetchPage} evenRows shares footer="text" />
      </Page>
    )
  }

  renderContentView() {
    return <LoginGate view={this.renderPage} />
  }
}

const styles = StyleSheet.create({
  tabs: { marginBottom: w1(8), paddingHorizontal: w1(4), backgroundColor: colors.surface },
})
