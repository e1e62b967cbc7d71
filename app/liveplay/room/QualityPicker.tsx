import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import { HIGH_QUALITY, LOW_QUALITY } from '../native/contract'
import { look, roomColors } from './look'
import { RoomSheet } from './RoomSheet'

const QUALITIES = [
  [LOW_QUALITY, '标清'],
  [HIGH_QUALITY, '高清'],
] as const

export function QualityPicker({
  chosen,
  onPick,
  onClose,
}: {
  chosen: number
  onPick: (quality: number) => void
  onClose: () => void
}) {
  return (
    <RoomSheet dark title="清晰度" onClose={onClose}>
      <View style={styles.row}>
        {QUALITIES.map(([quality, name]) => (
          <Press
            key={name}
            data={quality}
            aria-selected={quality === chosen}
            onPress={onPick}
            style={[styles.choice, quality === chosen && styles.chosen]}
          >
            <AppText style={look.body}>{name}</AppText>
          </Press>
        ))}
      </View>
    </RoomSheet>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: w1(12), padding: w1(16), paddingBottom: w1(32) },
  choice: {
    flex: 1,
    alignItems: 'center',
    padding: w1(12),
    borderRadius: radius.control,
    backgroundColor: roomColors.raised,
  },
  chosen: { backgroundColor: colors.main },
})
