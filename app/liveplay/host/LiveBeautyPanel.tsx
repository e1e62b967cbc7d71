import Cloud from 'lucide-react-native/icons/cloud'
import Droplet from 'lucide-react-native/icons/droplet'
import Leaf from 'lucide-react-native/icons/leaf'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import { d, save } from '../../core/state'
import type { Beauty } from '../native/contract'
import { look, roomColors } from '../room/look'
import { RoomButton } from '../room/RoomButton'
import { RoomSheet } from '../room/RoomSheet'

const PRESETS = [
  { label: '光滑', icon: Droplet, beautyLevel: 6, whitenessLevel: 4, ruddyLevel: 2 },
  { label: '自然', icon: Leaf, beautyLevel: 2, whitenessLevel: 2, ruddyLevel: 2 },
  { label: '朦胧', icon: Cloud, beautyLevel: 9, whitenessLevel: 6, ruddyLevel: 1 },
]
const MEASURES = [
  ['beautyLevel', '磨皮'],
  ['whitenessLevel', '美白'],
  ['ruddyLevel', '红润'],
] as const
const LEVELS = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9]
const UNTOUCHED: Beauty = { style: 1, beautyLevel: 0, whitenessLevel: 0, ruddyLevel: 0 }

/** The camera's beauty filter. The choice is saved for the next broadcast. */
export function LiveBeautyPanel({
  onChange,
  onClose,
}: {
  onChange: (beauty: Beauty) => void
  onClose: () => void
}) {
  const [beauty, setBeauty] = useState(d.beautyData ?? UNTOUCHED)
  const choose = (next: Beauty) => {
    setBeauty(next)
    save('beautyData', next)
    onChange(next)
  }
  return (
    <RoomSheet dark title="美颜" onClose={onClose}>
      {MEASURES.map(([measure, name]) => (
        <View key={measure} style={[look.row, styles.measure]}>
          <AppText style={[look.body, styles.name]}>{name}</AppText>
          {LEVELS.map(level => (
            <Press
              key={level}
              guard={0}
              accessibilityLabel={`${name} ${level}`}
              onPress={() => choose({ ...beauty, [measure]: level })}
              style={styles.step}
            >
              <View style={[styles.mark, level <= beauty[measure] && styles.reached]} />
            </Press>
          ))}
          <AppText style={[look.faint, styles.value]}>{String(beauty[measure])}</AppText>
        </View>
      ))}
      <View style={styles.presets}>
        {PRESETS.map(({ label, icon, ...levels }, style) => (
          <RoomButton
            key={label}
            captioned
            label={label}
            icon={icon}
            size={40}
            ground={style === beauty.style ? colors.main : roomColors.raised}
            aria-selected={style === beauty.style}
            onPress={() => choose({ style, ...levels })}
          />
        ))}
      </View>
    </RoomSheet>
  )
}

const styles = StyleSheet.create({
  measure: { paddingHorizontal: w1(16) },
  name: { width: w1(44) },
  value: { width: w1(24), textAlign: 'right' },
  step: { flex: 1, height: w1(36), justifyContent: 'center', paddingHorizontal: 1 },
  mark: { height: w1(6), borderRadius: radius.pill, backgroundColor: roomColors.raised },
  reached: { backgroundColor: colors.main },
  presets: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: w1(16) },
})
