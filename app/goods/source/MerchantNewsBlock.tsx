import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { TextButton } from '../../component/buttons/TextButton'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { CategoryChipBar } from '../../component/tabs/CategoryChipBar'
import { colors } from '../../component/theme'
import { merchantCalls } from '../../core/calls/merchants'
import { newsTypeCalls } from '../../core/calls/news'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { CategoryCode } from '../../core/types/category'
import type { NewsTypeRecord } from '../../core/types/news'
import { NewsItem } from '../../merchantNews/newItem/NewsItem'
import { BaseScreen } from '../../shell/BaseScreen'
import { EMPTY_LIST, pagerOf } from '../list/PagedRows'

const calls = service({ ...merchantCalls, ...newsTypeCalls })

/** Few, because the block stands in a scroll view that mounts all of them. */
const PAGE_SIZE = 5

interface Props {
  /** The enterprise. */
  code: string
  scene?: string
  sceneDT?: string
  /** Ends the list with a button to the enterprise's goods. */
  bShowBottomBtn?: boolean
  onPressChangeTab?: () => void
  /** Both hear of the end of every request. */
  onPressRefresh?: (isRefreshing: boolean) => void
  onPressSetStatus?: (status: 'content') => void
  backgroundColor?: string
}

interface State {
  newTypeArr: NewsTypeRecord[]
  type: CategoryCode
}

/** The posts of one enterprise by their types, at the foot of a page that scrolls. */
export class MerchantNewsBlock extends BaseScreen<object, State, Props> {
  state: State = { newTypeArr: [], type: null }
  private pager = pagerOf(
    async pageIndex => {
      const answer = await calls.bizUserMerchantNewPage({
        pageIndex,
        pageLimit: PAGE_SIZE,
        scope: 'merchant',
        includePlatform: true,
        setMerchant: true,
        merchantCode: this.props.code,
        hidden: 1,
        type: this.state.type || undefined,
      })
      if (!answer.success) toast('获取动态列表失败！')
      this.props.onPressRefresh?.(false)
      this.props.onPressSetStatus?.('content')
      return answer
    },
    () => this.forceUpdate(),
  )

  async componentDidMount() {
    this.pager.refresh()
    this.listen('merchantNewReLoad', () => this.pager.refresh())
    this.listen('merchantNewDel', id =>
      this.pager.setItems(this.pager.paging.items.filter(post => post.id !== id)),
    )
    const types = await this.latest(
      calls.bizUserMerchantNewPublishedTypeList({ merchantCode: this.props.code, hidden: 1 }),
    )
    if (types?.success) this.setState({ newTypeArr: types.data })
  }

  private chooseType = (type: CategoryCode) => this.setState({ type }, () => this.pager.refresh(true))

  private renderFooter() {
    const { items, running, ended, failed } = this.pager.paging
    if (running) return <TextButton label="正在加载" labelStyle={styles.more} />
    if (failed || (items.length && !ended))
      return <TextButton label="点击加载更多" labelStyle={styles.more} onPress={() => this.pager.more()} />
    return (
      this.props.bShowBottomBtn && <BigButton label="点击查看商品" onPress={this.props.onPressChangeTab} />
    )
  }

  renderContentView() {
    const { scene, sceneDT, backgroundColor } = this.props
    const { newTypeArr, type } = this.state
    const { items, answered } = this.pager.paging
    const chips = newTypeArr.map(one => ({ code: one.type, name: one.typeName }))
    return (
      <View style={{ backgroundColor }}>
        <CategoryChipBar
          solid
          data={[{ code: null, name: '全部动态' }, ...chips]}
          categoryCode={type}
          changeEventType={this.chooseType}
        />
        <View style={styles.posts}>
          {items.map(post => (
            <NewsItem key={post.id} data={post} bShowBuyButton scene={scene} sceneDT={sceneDT} />
          ))}
          {answered && !items.length && (
            <EmptyView noticeString={EMPTY_LIST} height={w1(220)} fontColor={colors.muted} />
          )}
          {this.renderFooter()}
        </View>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  posts: { alignItems: 'center', gap: w1(10), paddingBottom: w1(12) },
  more: { color: colors.muted },
})
