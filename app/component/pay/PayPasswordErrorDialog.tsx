import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { Animated, Dimensions, StyleSheet, View } from 'react-native'
import { useNativeDriver } from '../../core/native/animation'
import { statusBarHeight } from '../../core/native/insets'
import { Press } from '../buttons/Press'
import { Divider } from '../layout/Divider'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'

export interface PayPasswordErrorDialogHandle {
  /** Opens the dialog, or closes an open one. */
  showPopup(): void
}

interface Props {
  ref?: Ref<PayPasswordErrorDialogHandle>
  onPressAngain?: () => void
  onPressReset?: () => void
}

const FADE = 300

/** The notice about a wrong pay password. The paying screen opens and closes it with `showPopup`. */
export function PayPasswordErrorDialog({ ref, onPressAngain, onPressReset }: Props) {
  const [isHidden, setHidden] = useState(true)
  const [opacity] = useState(() => new Animated.Value(0))
  /** False as soon as the dialog begins to fade out. */
  const isShown = useRef(false)

  useImperativeHandle(ref, () => ({
    showPopup() {
      isShown.current = !isShown.current
      const toValue = isShown.current ? 1 : 0
      if (toValue) setHidden(false)
      Animated.timing(opacity, { toValue, duration: FADE, useNativeDriver }).start(
        ({ finished }) => finished && setHidden(!toValue),
      )
    },
  }))

  if (isHidden) return null
  const { width, height } = Dimensions.get('window')
  // The window of a tall phone may end above the system's bars.
  const bars = height > 1.8 * width ? 2 * statusBarHeight() : 0
  const button = (label: string, color: string, onPress?: () => void) => (
    <Press guard={2000} onPress={onPress} style={styles.button}>
      <AppText style={[type.label, { color }]}>{label}</AppText>
    </Press>
  )
  return (
    <Animated.View style={[styles.layer, { width, height: height + bars, opacity }]}>
      <View style={styles.card}>
        <AppText style={styles.text}>支付密码错误，请重试</AppText>
        <Divider />
        <View style={styles.buttons}>
          {button('忘记密码', colors.text, onPressReset)}
          <View style={styles.split} />
          {button('重试', colors.main, onPressAngain)}
        </View>
      </View>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    left: 0,
    top: 0,
    zIndex: 100,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.mask,
  },
  card: {
    width: w1(280),
    height: w1(124),
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  text: {
    flex: 1,
    textAlign: 'center',
    textAlignVertical: 'center',
    lineHeight: w1(74),
    fontSize: 14,
    color: colors.title,
  },
  buttons: { flexDirection: 'row', alignItems: 'center', height: w1(48) },
  button: { flex: 1, height: '100%', alignItems: 'center', justifyContent: 'center' },
  split: { width: StyleSheet.hairlineWidth, height: '100%', backgroundColor: colors.line },
})
