import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../component/screenScale'
import { EmptyView } from '../component/states/EmptyView'
import { emptyTypes } from '../component/states/emptyTypes'
import { SkeletonCards, SkeletonRows } from '../component/states/Skeleton'
import type { Paging } from './paging'

interface Props {
  paging: Paging<unknown>
  /** The screen knows that the first page is still on its way. */
  waiting?: boolean
  columns?: number
  /** The free space beside the columns of the list. */
  sides?: number
  /** In place of the usual placeholders: rows, or cards in as many columns as the list has. */
  skeleton?: () => ReactElement | null
  renderEmpty?: () => ReactElement | null
  /** The list is a part of a page, where a failure takes less room. */
  compact?: boolean
  /** Keeps room under the button, for what floats over the end of the list. */
  roomy?: boolean
  onRetry: () => void
}

/** What a list without rows shows: placeholders at first, then why there are none. */
export function EmptyArea({
  paging,
  waiting = false,
  columns = 1,
  sides = 0,
  skeleton,
  renderEmpty,
  compact,
  roomy,
  onRetry,
}: Props) {
  if (paging.failed && !paging.answered) {
    return (
      <View style={[compact && styles.compact, roomy && styles.roomy]}>
        <EmptyView
          emptyType={emptyTypes.ERROR_NETWORK}
          height={compact ? 'auto' : undefined}
          callBack={onRetry}
        />
      </View>
    )
  }
  if (waiting || !paging.answered) {
    if (skeleton) return skeleton()
    return (
      <View style={{ marginHorizontal: -sides }}>
        {columns > 1 ? (
          <SkeletonCards columns={columns} count={3 * columns} />
        ) : (
          <SkeletonRows areCards count={8} />
        )}
      </View>
    )
  }
  return renderEmpty ? renderEmpty() : <EmptyView />
}

const styles = StyleSheet.create({
  compact: { paddingBottom: w1(12) },
  roomy: { paddingBottom: w1(90) },
})
