import { requireNativeComponent, StyleSheet, UIManager, View, type ViewProps } from 'react-native'
import type { AppleButtonProps } from './appleButton'

const NAME = 'SignWithApple'

/** Phones without Apple's sign-in do not show its button. */
export const isAppleOffered = UIManager.hasViewManagerConfig(NAME)

const SignWithApple = isAppleOffered ? requireNativeComponent<AppleButtonProps & ViewProps>(NAME) : View

/** Apple's own button. It runs the authorisation and reports the result. */
export default function LoginAppleView({ onClick }: AppleButtonProps) {
  return (
    <View style={styles.row}>
      <SignWithApple style={styles.button} onClick={onClick} />
    </View>
  )
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' }, button: { flex: 1, height: 50 } })
