import { useRef } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import { useChange } from '../../core/hooks/lifetime'
import type { PlaceResult } from '../../core/types/places'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { LoadingStateView } from '../states/LoadingStateView'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'
import type { FoundPlaces } from './PlacePicker'

interface Props {
  /** Null while they load. */
  places: FoundPlaces | null
  onPress: (place: PlaceResult) => void
  onRetry: () => void
}

export function PlaceList({ places, onPress, onRetry }: Props) {
  const list = useRef<FlatList>(null)
  useChange(places, () => list.current?.scrollToOffset({ offset: 0, animated: false }))
  return (
    <FlatList
      ref={list}
      data={places === 'failed' ? null : places}
      style={{ flex: 1 }}
      keyExtractor={({ uid, addr }) => uid + addr}
      keyboardShouldPersistTaps="handled"
      ListEmptyComponent={
        places === 'failed' ? (
          <Press onPress={onRetry}>
            <AppText style={styles.nothing}>加载失败，点击重试</AppText>
          </Press>
        ) : places ? (
          <AppText style={styles.nothing}>没有找到地点，换个位置或关键词试试</AppText>
        ) : (
          <LoadingStateView />
        )
      }
      renderItem={({ item }) => (
        <Press guard={2000} data={item} onPress={onPress} style={styles.row}>
          <AppText numberOfLines={1} style={styles.name}>
            {item.name}
          </AppText>
          <AppText numberOfLines={1} style={styles.address}>
            {item.address}
          </AppText>
        </Press>
      )}
    />
  )
}

const styles = StyleSheet.create({
  row: {
    gap: w1(4),
    paddingVertical: w1(12),
    marginHorizontal: w1(16),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  name: { ...type.label, color: colors.title },
  address: { ...type.note, color: colors.muted },
  nothing: { ...type.body, color: colors.muted, textAlign: 'center', marginTop: w1(40) },
})
