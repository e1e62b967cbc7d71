import { Component, type ReactElement } from 'react'
import { View } from 'react-native'
import { w1 } from '../component/screenScale'
import { EmptyView } from '../component/states/EmptyView'
import { CYListLoadingFooter, type LoadingFooterState } from './CYListLoadingFooter'
import { LongList } from './LongList'
import { type Handed, handed, type ListHandle } from './listProps'
import type { PullUp } from './usePullUp'

interface Props<T> extends Handed<T> {
  type: 'LargList' | 'Waterfall' | (string & {})
  data?: readonly T[]
  renderItem: (item: T, index: number) => ReactElement | null
  renderHeader?: () => ReactElement | null
  /** Under the rows of a `LargList`. */
  renderFooter?: () => ReactElement | null
  /** Where an item has no `height`. */
  itemHeight?: number
  numColumns?: number
  /** The next page is due. */
  onLoading?: () => void
  onRefresh?: () => void
  isRefreshing?: boolean
  /** How many items exist on the server. */
  count?: number
  isAllLoaded?: boolean
  /** The next page is on its way. */
  isShowGetMoreIng?: boolean
  /** Leaves room under the items of a waterfall. */
  isShowDefaultFooterView?: boolean
  nomalEmptyView?: ReactElement
  /** Receives the list underneath. */
  refs?: (list: ListHandle | null) => void
}

/** A list of items that its screen holds and pages. */
export class LargeListView<T> extends Component<Props<T>, { refreshing: boolean; pull: PullUp }> {
  state = { refreshing: false, pull: 'waiting' as PullUp }

  /** The screen has drawn the list again: whatever was pulled has been answered. */
  componentDidUpdate(before: Props<T>) {
    if (before !== this.props && this.state.refreshing) this.endRefresh()
  }

  endRefresh(): void {
    this.setState({ refreshing: false })
  }

  private refresh = () => {
    this.setState({ refreshing: true })
    this.props.onRefresh?.()
  }

  private isAllLoaded() {
    const { isAllLoaded, count, data = [] } = this.props
    return Boolean(isAllLoaded) || (count !== undefined && data.length >= count)
  }

  private more = () => {
    if (!this.isAllLoaded() && !this.props.isShowGetMoreIng) this.props.onLoading?.()
  }

  private footerState(): LoadingFooterState {
    if (this.props.isShowGetMoreIng) return 'loading'
    return this.isAllLoaded() ? 'allLoaded' : this.state.pull
  }

  private heightOf = (item: T) => {
    const { type, itemHeight = 0 } = this.props
    if (type === 'LargList') return itemHeight || w1(290)
    return (item as { height?: number }).height ?? itemHeight
  }

  render() {
    const { type, data = [], renderItem, renderHeader, renderFooter, numColumns = 1, ...props } = this.props
    const waterfall = type === 'Waterfall'
    if (!waterfall && type !== 'LargList') return null
    return (
      <LongList
        {...handed(props)}
        ref={props.refs}
        items={data}
        drawItem={renderItem}
        heightOf={this.heightOf}
        columns={waterfall ? numColumns : 1}
        header={renderHeader ? renderHeader() : <View style={{ height: w1(10) }} />}
        footer={
          <>
            {!waterfall && renderFooter?.()}
            {data.length > 0 && <CYListLoadingFooter state={this.footerState()} />}
            {waterfall && props.isShowDefaultFooterView && <View style={{ height: w1(44) }} />}
          </>
        }
        empty={
          props.nomalEmptyView ??
          (waterfall ? <EmptyView noticeString="努力加载完成，但列表空空如也" /> : null)
        }
        refreshing={props.isRefreshing || this.state.refreshing}
        onRefresh={props.onRefresh && this.refresh}
        onEndNear={this.more}
        onPullUp={this.more}
        onPullUpChange={pull => this.setState({ pull })}
      />
    )
  }
}
