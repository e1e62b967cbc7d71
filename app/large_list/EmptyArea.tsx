import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import { StateButton } from '../component/buttons/StateButton'
import { EmptyView } from '../component/states/EmptyView'
import { emptyTypes } from '../component/states/emptyTypes'
import { DefaultSkeleton } from './DefaultSkeleton'
import type { Paging } from './paging'

interface Props {
  paging: Paging<unknown>
  /** The screen knows that the first page is still on its way. */
  waiting?: boolean
  skeleton?: () => ReactElement | null
  renderEmpty?: () => ReactElement | null
  onRetry: () => void
}

/** What a list without rows shows: placeholders at first, then why there are none. */
export function EmptyArea({ paging, waiting = false, skeleton, renderEmpty, onRetry }: Props) {
  if (paging.failed && !paging.answered) {
    return (
      <View style={styles.trouble}>
        <EmptyView emptyType={emptyTypes.ERROR_NETWORK} />
        <StateButton title="重新加载" onPress={onRetry} />
      </View>
    )
  }
  if (waiting || !paging.answered) return skeleton ? skeleton() : <DefaultSkeleton />
  return renderEmpty ? renderEmpty() : <EmptyView />
}

const styles = StyleSheet.create({ trouble: { alignItems: 'center' } })
