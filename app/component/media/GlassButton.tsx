import type { LucideIcon } from 'lucide-react-native'
import type { StyleProp, ViewStyle } from 'react-native'
import { Press, type PressContract } from '../buttons/Press'
import { colors } from '../theme'

type Props<Data> = PressContract<Data> & {
  icon: LucideIcon
  label: string
  /** Width and height of the button. */
  size?: number
  iconSize?: number
  style?: StyleProp<ViewStyle>
}

/** A white icon on dark glass, for buttons that lie over a picture or a video. */
export function GlassButton<Data>(props: Props<Data>) {
  const { icon: Icon, label, size = 40, iconSize = size * 0.56, style, ...contract } = props
  const disc: ViewStyle = {
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.shade,
  }
  return (
    <Press {...contract} accessibilityLabel={label} hitSlop={6} style={[disc, style]}>
      <Icon size={iconSize} color={colors.onMain} strokeWidth={1.8} />
    </Press>
  )
}
