import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Press } from '../buttons/Press'
import { TouchPress } from '../buttons/TouchPress'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius } from '../theme'
import type { ShareTarget } from './shareTargets'

interface Props<Channel extends string> {
  target: ShareTarget<Channel>
  onChannel: (channel: Channel) => void
  /** Acts on touch, not on release. */
  atTouch?: boolean
  ground?: string
  style?: StyleProp<ViewStyle>
}

/** The button of one share channel: an icon over its name. */
export function ShareTargetButton<Channel extends string>({
  target,
  onChannel,
  atTouch,
  ground = colors.surface,
  style,
}: Props<Channel>) {
  const { channel, label, Icon, color } = target
  const Button = atTouch ? TouchPress : Press
  return (
    <Button guard={2000} data={channel} onPress={onChannel} style={[styles.target, style]}>
      <View style={[styles.icon, { backgroundColor: ground }]}>
        <Icon size={w1(28)} color={color} ground={ground} />
      </View>
      <AppText style={styles.label}>{label}</AppText>
    </Button>
  )
}

const styles = StyleSheet.create({
  target: { alignItems: 'center' },
  icon: {
    width: w1(52),
    height: w1(52),
    borderRadius: radius.card,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { marginTop: 5, fontSize: 12, color: colors.title },
})
