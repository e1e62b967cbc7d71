import type { ReactElement, ReactNode } from 'react'
import { View } from 'react-native'
import { w1 } from '../component/screenScale'
import { EmptyView } from '../component/states/EmptyView'
import { EmptyArea } from '../large_list/EmptyArea'
import type { Paging } from '../large_list/paging'
import { EMPTY_LIST } from './lists'

interface Props {
  paging: Paging<unknown>
  onRetry: () => void
  emptyText?: string
  /** The height without rows. */
  height?: number
  /** Stands in place of the rows until they have loaded. Without it, a list that loads nothing reads as empty. */
  waiting?: ReactElement
  /** The rows. */
  children: ReactNode
}

/** The rows of a list that is a part of a page, or why there are none. */
export function FirstPage({
  paging,
  onRetry,
  emptyText = EMPTY_LIST,
  height = w1(220),
  waiting,
  children,
}: Props) {
  if (paging.items.length) return children
  const renderEmpty = () => <EmptyView noticeString={emptyText} height={height} />
  return (
    <EmptyArea
      compact
      paging={paging}
      skeleton={() => waiting ?? (paging.load ? <View style={{ height }} /> : renderEmpty())}
      renderEmpty={renderEmpty}
      onRetry={onRetry}
    />
  )
}
