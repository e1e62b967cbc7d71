import { type ReactElement, useState } from 'react'
import { View } from 'react-native'
import { w1 } from '../component/screenScale'
import { EmptyView } from '../component/states/EmptyView'
import { useChange } from '../core/hooks/lifetime'
import { CYListLoadingFooter } from './CYListLoadingFooter'
import { LongList } from './LongList'
import { type Handed, handed, type ListHandle } from './listProps'
import type { PullUp } from './usePullUp'

interface Props<T> extends Handed<T> {
  type: 'LargList' | 'Waterfall' | (string & {})
  data?: readonly T[]
  renderItem: (item: T, index: number) => ReactElement | null
  renderHeader?: () => ReactElement | null
  /** Stands under the rows of a `LargList`. */
  renderFooter?: () => ReactElement | null
  /** The height of items that have no `height` of their own. */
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
export function LargeListView<T>(props: Props<T>) {
  const { type, data = [], renderItem, renderHeader, renderFooter, numColumns = 1, itemHeight = 0 } = props
  const [isPulled, setPulled] = useState(false)
  const [pull, setPull] = useState<PullUp>('waiting')
  // The screen has rendered the list again: the refresh that the user pulled for has been answered.
  useChange(props, () => setPulled(false))

  const isWaterfall = type === 'Waterfall'
  if (!isWaterfall && type !== 'LargList') return null

  const isAllLoaded = Boolean(props.isAllLoaded) || (props.count !== undefined && data.length >= props.count)
  const loadMore = () => {
    if (!isAllLoaded && !props.isShowGetMoreIng) props.onLoading?.()
  }
  const refresh = () => {
    setPulled(true)
    props.onRefresh?.()
  }
  const heightOf = (item: T) =>
    isWaterfall ? ((item as { height?: number }).height ?? itemHeight) : itemHeight || w1(290)
  const footerState = props.isShowGetMoreIng ? 'loading' : isAllLoaded ? 'allLoaded' : pull

  return (
    <LongList
      {...handed(props)}
      ref={props.refs}
      items={data}
      renderItem={renderItem}
      heightOf={heightOf}
      columns={isWaterfall ? numColumns : 1}
      header={renderHeader ? renderHeader() : <View style={{ height: w1(10) }} />}
      footer={
        <>
          {!isWaterfall && renderFooter?.()}
          {data.length > 0 && <CYListLoadingFooter state={footerState} />}
          {isWaterfall && props.isShowDefaultFooterView && <View style={{ height: w1(44) }} />}
        </>
      }
      empty={
        props.nomalEmptyView ??
        (isWaterfall ? <EmptyView noticeString="努力加载完成，但列表空空如也" /> : null)
      }
      refreshing={props.isRefreshing || isPulled}
      onRefresh={props.onRefresh && refresh}
      onEndNear={loadMore}
      onPullUp={loadMore}
      onPullUpChange={setPull}
    />
  )
}
