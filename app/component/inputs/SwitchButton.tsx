import { Component } from 'react'
import { Animated, PanResponder, StyleSheet, View } from 'react-native'
import { useNativeDriver } from '../../core/native/animation'
import { w1 } from '../screenScale'
import { colors, radius, shadow } from '../theme'

interface Props {
  /** 1 is on. The switch follows it whenever its holder is drawn anew. */
  state?: number
  /** After a change by the user. A holder that refuses it leaves `state` as it was. */
  onCheckChangeListener?: (isOn: boolean) => void
  checkedColor?: string
  unCheckColor?: string
  /** Half of the thumb. */
  borderRadius?: number
  buttonWidth?: number
  buttonHeight?: number
  borderWidth?: number
  borderColor?: string
  ThumbBorderColor?: string
  marginLeft?: number
  left?: number
  lock?: boolean
  isCanTouch?: boolean
}

const RADIUS = w1(14)
/** Longest way of a finger that still counts as a tap. */
const TAP = 2
const SLIDE = 200

/** An on/off switch, turned by a tap or by dragging its thumb. */
export class SwitchButton extends Component<Props, { isOn: boolean }> {
  state = { isOn: (this.props.state ?? 1) === 1 }
  private at = this.state.isOn ? this.travel() : 0
  private thumb = new Animated.Value(this.at)

  private touches = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    onMoveShouldSetPanResponder: () => true,
    onPanResponderTerminationRequest: () => false,
    onPanResponderMove: (_, { dx }) => {
      if (!this.isFree()) return
      this.at = Math.min(this.travel(), Math.max(0, this.at + dx - this.margin()))
      this.thumb.setValue(this.at)
    },
    onPanResponderRelease: (_, { dx }) => {
      if (Math.abs(dx) <= TAP) return this.flip()
      if (this.isFree()) this.turn(this.at - this.margin() >= this.travel() / 2 + this.border())
    },
  })

  /** Drawing anew for its own sake leaves the switch alone. */
  componentDidUpdate(before: Props) {
    const isOn = (this.props.state ?? 1) === 1
    if (before === this.props || isOn === this.state.isOn) return
    this.setState({ isOn })
    this.slide(isOn)
  }

  private travel() {
    const { buttonWidth = w1(48), borderRadius = RADIUS } = this.props
    return buttonWidth - 2 * borderRadius - 2 * this.border()
  }

  private border() {
    return this.props.borderWidth ?? 0
  }

  private margin = () => this.props.marginLeft ?? 0
  private isFree = () => !this.props.lock && (this.props.isCanTouch ?? true)

  private slide(isOn: boolean) {
    this.at = isOn ? this.travel() : 0
    Animated.timing(this.thumb, { toValue: this.at, duration: SLIDE, useNativeDriver }).start()
  }

  private flip = () => {
    if (this.isFree()) this.turn(!this.state.isOn)
  }

  /** Tells of the change before the thumb has arrived: the next tap may depend on it. */
  private turn(isOn: boolean) {
    this.slide(isOn)
    if (isOn === this.state.isOn) return
    this.setState({ isOn })
    this.props.onCheckChangeListener?.(isOn)
  }

  render() {
    const { isOn } = this.state
    const {
      checkedColor = colors.main,
      unCheckColor = '#c7c7c7',
      borderRadius = RADIUS,
      buttonWidth = w1(48),
      buttonHeight = 2 * RADIUS,
      borderWidth = 0,
      borderColor = '#cccccc',
      ThumbBorderColor = 'transparent',
      marginLeft,
      left = 0,
    } = this.props
    const track = {
      width: buttonWidth,
      height: buttonHeight,
      borderRadius,
      borderWidth,
      borderColor,
      marginLeft,
      left,
      backgroundColor: isOn ? checkedColor : unCheckColor,
    }
    const thumb = { width: 2 * borderRadius, height: 2 * borderRadius, borderRadius }
    return (
      <Animated.View
        {...this.touches.panHandlers}
        accessible
        accessibilityRole="switch"
        accessibilityState={{ checked: isOn, disabled: !this.isFree() }}
        aria-checked={isOn}
        accessibilityActions={[{ name: 'activate' }]}
        onAccessibilityAction={this.flip}
        style={[styles.track, track]}
      >
        <Animated.View
          style={[
            styles.thumb,
            thumb,
            { borderColor: ThumbBorderColor, transform: [{ translateX: this.thumb }] },
          ]}
        >
          <View style={styles.knob} />
        </Animated.View>
      </Animated.View>
    )
  }
}

const styles = StyleSheet.create({
  track: { justifyContent: 'center' },
  thumb: { borderWidth: 1, padding: 1 },
  knob: { flex: 1, borderRadius: radius.pill, backgroundColor: '#FFFFFF', ...shadow.card },
})
