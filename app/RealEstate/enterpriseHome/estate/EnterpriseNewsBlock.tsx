import type { ReactNode } from 'react'
import { createRef } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { screenSize } from '../../../core/native/screenSize'
import type { CategoryCode, CategoryEntry } from '../../../core/types/category'
import type { NewsRecord } from '../../../core/types/news'
import { CYList, type CYListHandle } from '../../../large_list/CYList'
import type { Paging } from '../../../large_list/paging'
import { PagingFooter } from '../../../merchantNews/newItem/PagingFooter'
import { renderNoRows } from '../../../pages/merchantDragonList/GoodsWaterfall'
import { BaseScreen } from '../../../shell/BaseScreen'
import { EstateSectionTitle } from '../../blocks/EstateSectionTitle'
import { loadHomeNews, loadNewsTypes, NewsSkeleton, NewsTypeChips, renderPost, stillAmong } from '../homeNews'

interface Props {
  code: string
  /** All that stands above the news, so that one list scrolls the page and mounts only the posts in view. */
  children: ReactNode
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void
  onRefresh: () => void
}

interface State {
  types: CategoryEntry[]
  selected: CategoryCode
}

const renderFooter = (paging: Paging<NewsRecord>, onMore: () => void) => (
  <PagingFooter paging={paging} onMore={onMore} />
)

/** An enterprise's posts under their type chips. */
export class EnterpriseNewsBlock extends BaseScreen<object, State, Props> {
  state: State = { types: [], selected: null }
  private list = createRef<CYListHandle<NewsRecord>>()

  componentDidMount() {
    this.listen('merchantNewReLoad', () => {
      this.load()
      this.loadTypes()
    })
    this.listen('merchantNewDel', id =>
      this.list.current?.setData(this.list.current.getData().filter(post => post.id !== id)),
    )
    this.loadTypes()
  }

  scrollTo = (y: number): void => this.list.current?.scrollTo(0, y)

  private load = () => this.list.current?.initRequestNetworkData(true)

  private select = (selected: CategoryCode) => this.setState({ selected }, this.load)

  private async loadTypes() {
    const types = await this.latest(loadNewsTypes(this.props.code))
    if (!types) return
    this.setState({ types })
    if (stillAmong(this.state.selected, types) !== this.state.selected) this.select(null)
  }

  private loadPage = (pageIndex: number) =>
    loadHomeNews(
      { merchantCode: this.props.code, pageIndex, pageLimit: 10, type: this.state.selected || null },
      '获取动态列表失败！',
    )

  private renderHeader = () => (
    <>
      {this.props.children}
      <View style={styles.title}>
        <EstateSectionTitle name="动态" />
      </View>
      <NewsTypeChips types={this.state.types} selected={this.state.selected} onSelect={this.select} />
    </>
  )

  renderContentView() {
    return (
      <CYList<NewsRecord>
        ref={this.list}
        type="waterfallList"
        numColumns={1}
        loadPage={this.loadPage}
        renderItem={renderPost}
        renderHeader={this.renderHeader}
        renderPagingFooter={renderFooter}
        skeletons={[NewsSkeleton]}
        waterfallListRenderEmpty={renderNoRows}
        renderEmptyHeight={screenSize().height * 0.8}
        onRefreshCallBackFunction={this.props.onRefresh}
        onScroll={this.props.onScroll}
      />
    )
  }
}

const styles = StyleSheet.create({ title: { marginTop: w1(16), marginHorizontal: w1(16) } })
