import type { LucideIcon } from 'lucide-react-native'
import { StyleSheet, View } from 'react-native'
import { Press } from '../component/buttons/Press'
import { TouchPress } from '../component/buttons/TouchPress'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { radius } from '../component/theme'
import { darkColors, onFilm } from './look'

export function RoundIcon({ icon: Icon }: { icon: LucideIcon }) {
  return (
    <View style={styles.round}>
      <Icon size={w1(22)} color={darkColors.text} />
    </View>
  )
}

export function IconCaption({ children }: { children: string | number }) {
  return <AppText style={styles.caption}>{children}</AppText>
}

interface Props {
  icon: LucideIcon
  label: string
  /** Shows the label under the icon. */
  captioned?: boolean
  /** Runs when the finger touches the button, not when it is lifted. */
  onTouch?: () => void
  onPress?: () => void
}

/** A round button over a video. */
export function IconAction({ icon, label, captioned, onTouch, onPress }: Props) {
  const Button = onTouch ? TouchPress : Press
  return (
    <Button onPress={onTouch ?? onPress} guard={300} accessibilityLabel={label} style={styles.action}>
      <RoundIcon icon={icon} />
      {captioned && <IconCaption>{label}</IconCaption>}
    </Button>
  )
}

const styles = StyleSheet.create({
  action: { alignItems: 'center' },
  round: {
    width: w1(40),
    height: w1(40),
    borderRadius: radius.pill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: darkColors.veil,
  },
  caption: {
    ...onFilm,
    minWidth: w1(28),
    alignSelf: 'center',
    marginTop: w1(4),
    paddingHorizontal: w1(6),
    borderRadius: radius.pill,
    backgroundColor: darkColors.veil,
    fontSize: 13,
    textAlign: 'center',
  },
})
