import type { LucideIcon } from 'lucide-react-native'
import { StyleSheet, View } from 'react-native'
import { Press, type PressContract } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import { look, roomColors } from './look'
import { useStage } from './stage'

type Props<Data> = PressContract<Data> & {
  icon: LucideIcon
  label: string
  /** Shows the label under the button. */
  captioned?: boolean
  captionColor?: string
  size?: number
  ground?: string
  color?: string
  'aria-selected'?: boolean
}

/** A round button over the video. */
export function RoomButton<Data>({
  icon: Icon,
  label,
  captioned,
  captionColor = colors.onMain,
  size = 36,
  ground = roomColors.veil,
  color = colors.onMain,
  ...press
}: Props<Data>) {
  return (
    <Press {...press} guard={500} accessibilityLabel={label} style={styles.button}>
      <View
        style={[
          look.centre,
          { width: w1(size), height: w1(size), borderRadius: radius.pill, backgroundColor: ground },
        ]}
      >
        <Icon size={w1(size * 0.52)} color={color} strokeWidth={1.9} />
      </View>
      {captioned && <AppText style={[look.note, { color: captionColor }]}>{label}</AppText>}
    </Press>
  )
}

/** A button in the row of a sheet, with its label below it. */
export function RowButton<Data>(props: Props<Data>) {
  const { isLandscape } = useStage()
  return <RoomButton {...props} captioned captionColor={isLandscape ? colors.onMain : colors.muted} />
}

/** A button that looks like a text field and opens the input bar. */
export function InputPill({
  text = '聊点啥吧…',
  ground = roomColors.veil,
  onPress,
}: {
  text?: string
  ground?: string
  onPress: () => void
}) {
  return (
    <Press onPress={onPress} onPressLogin guard={500} style={[styles.pill, { backgroundColor: ground }]}>
      <AppText numberOfLines={1} style={look.faint}>
        {text}
      </AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  button: { alignItems: 'center', gap: w1(4) },
  pill: {
    flex: 1,
    height: w1(36),
    justifyContent: 'center',
    paddingHorizontal: w1(14),
    borderRadius: radius.pill,
  },
})
