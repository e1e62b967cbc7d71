import type { ReactElement, Ref } from 'react'
import { type RefreshControlProps, ScrollView, type ScrollViewProps, StyleSheet } from 'react-native'
import { PullArea } from '../../large_list/PullArea'

interface Props extends Omit<ScrollViewProps, 'refreshControl'> {
  refreshControl?: ReactElement<RefreshControlProps>
  ref?: Ref<ScrollView>
}

/** The scroll view of forms and details. Its pull to refresh works in the browser too. */
export function ScrollContainer({ refreshControl, style, ...props }: Props) {
  const rest = { keyboardShouldPersistTaps: 'handled' as const, ...props }
  if (!refreshControl) return <ScrollView {...rest} style={style} />
  const { refreshing, onRefresh } = refreshControl.props
  return (
    <PullArea refreshing={refreshing} onRefresh={onRefresh} style={style}>
      {control => <ScrollView {...rest} style={styles.fill} refreshControl={control} />}
    </PullArea>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
