import { Component } from 'react'
import { Animated, Dimensions, StyleSheet, View } from 'react-native'
import { useNativeDriver } from '../../core/native/animation'
import { statusBarHeight } from '../../core/native/insets'
import { Press } from '../buttons/Press'
import { Divider } from '../layout/Divider'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'

interface Props {
  onPressAngain?: () => void
  onPressReset?: () => void
}

const FADE = 300

/** Told after a wrong pay password. The paying screen opens and closes it with `showPopup`. */
export class PayPasswordErrorDialog extends Component<Props, { hidden: boolean }> {
  state = { hidden: true }
  private opacity = new Animated.Value(0)

  private fade(toValue: number, then?: () => void) {
    Animated.timing(this.opacity, { toValue, duration: FADE, useNativeDriver }).start(
      ({ finished }) => finished && then?.(),
    )
  }

  private closing = false

  showPopup = () => {
    const shown = !this.state.hidden && !this.closing
    this.closing = shown
    if (shown) this.fade(0, () => this.setState({ hidden: true }))
    else this.setState({ hidden: false }, () => this.fade(1))
  }

  render() {
    if (this.state.hidden) return null
    const { width, height } = Dimensions.get('window')
    // The window of a tall phone may end above the system's bars.
    const bars = height > 1.8 * width ? 2 * statusBarHeight() : 0
    const button = (label: string, color: string, onPress?: () => void) => (
      <Press guard={2000} onPress={onPress} style={styles.button}>
        <AppText style={[type.label, { color }]}>{label}</AppText>
      </Press>
    )
    return (
      <Animated.View style={[styles.layer, { width, height: height + bars, opacity: this.opacity }]}>
        <View style={styles.card}>
          <AppText style={styles.text}>支付密码错误，请重试</AppText>
          <Divider />
          <View style={styles.buttons}>
            {button('忘记密码', colors.text, this.props.onPressReset)}
            <View style={styles.split} />
            {button('重试', colors.main, this.props.onPressAngain)}
          </View>
        </View>
      </Animated.View>
    )
  }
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
