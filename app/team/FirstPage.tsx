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
  /** Stands in place of the rows while they load. */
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
  waiting = <View style={{ height }} />,
  children,
}: Props) {
  if (paging.items.length) return children
  const renderEmpty = () => <EmptyView noticeString={emptyText} height={height} />
  return (
    <EmptyArea
      compact
      paging={paging}
      // Where there is nothing to ask for, no load begins.
      skeleton={() => (paging.load ? waiting : renderEmpty())}
      renderEmpty={renderEmpty}
      onRetry={onRetry}
    />
  )
}
