import { Component, createRef, type ReactNode } from 'react'
import { Animated, Dimensions, StyleSheet } from 'react-native'
import { emit } from '../../core/events'
import { useNativeDriver } from '../../core/native/animation'
import { onBackKey } from '../../core/native/backKey'
import { pins } from '../../core/pins'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import { fen2yuan } from '../../core/utils/money'
import { colors } from '../theme'
import type { PasswordInputHandle } from './PasswordInput'
import { PayPasswordCard } from './PayPasswordCard'

interface Props {
  /** What is paid. */
  payType?: string
  /** In place of `payType`, larger and red. */
  tips?: string
  /** Yuan, in place of the amount that the sheet holds. */
  payNum?: string
  /** In place of the whole middle block. */
  middleView?: ReactNode
  /** The page state of the paying screen. */
  onPressSetState?: (state: 'loading' | 'content') => void
  /** Both receive the confirmed pay password. It stays in memory only. */
  onPressCheckPinSuccess?: (pin: string) => void
  onPressRequest?: (pin: string) => void
  onPressPswErr?: () => void
  cancelInputFunc?: () => void
  /** Route of the paying screen; the back key closes the sheet only there. */
  scenesRouteName?: string
  /** With 200 more, the distance from which the card rises. */
  bottomHeight?: number
}

interface State {
  hidden: boolean
  /** Yuan; kept from one opening to the next. */
  amount: string
}

const MOVE = 200
const WRONG = 'check_pin_error'
const MAY_TRADE = 'personal.wallet.checkBeforeTrading.success'

/** Asks for the pay password before money leaves the wallet. A paying screen places it above its content. */
export class PayPasswordSheet extends Component<Props, State> {
  state: State = { hidden: true, amount: '' }
  private progress = new Animated.Value(0)
  private input = createRef<PasswordInputHandle>()
  private shown = false
  private releaseKey?: () => void
  private isGone = false

  componentDidMount() {
    this.isGone = false
    this.releaseKey = onBackKey(() => {
      const here = Boolean(d.scenes.length) && d.scenes.at(-1)!.routeName === this.props.scenesRouteName
      if (!here || !this.shown) return false
      this.cancelInput()
      return true
    })
  }

  componentWillUnmount() {
    this.isGone = true
    this.releaseKey?.()
  }

  /** An answer that comes after the user has left the paying screen opens nothing, and pays nothing. */
  private ifHere =
    <Values extends any[]>(hear: (...values: Values) => void) =>
    (...values: Values) => {
      if (!this.isGone) hear(...values)
    }

  private open() {
    this.shown = true
    this.setState({ hidden: false }, () => this.move(1, () => this.input.current?.textInputFocus()))
  }

  private hide() {
    this.shown = false
    this.input.current?.clearText(true)
    this.move(0, () => this.setState({ hidden: true }))
  }

  private move(toValue: number, then: () => void) {
    Animated.timing(this.progress, { toValue, duration: MOVE, useNativeDriver }).start(
      ({ finished }) => finished && then(),
    )
  }

  private setPageState(state: 'loading' | 'content') {
    this.props.onPressSetState?.(state)
  }

  private choosePin() {
    const options = { onPress: () => this.touchOnPress() }
    emit('NavView', { func: 'navigateAuto', name: 'PayPasswordSet', options })
  }

  /** Asks for the pay password; a user who has none sets one first. The amount is in fen. */
  InputPassWordOnly = (amount?: number): void => {
    this.setPageState('loading')
    if (typeof amount === 'number') this.setState({ amount: fen2yuan(amount) })
    pins.personalHavePin(
      this.ifHere((_status, _code, _message, has) => {
        this.setPageState('content')
        if (has === 0) this.choosePin()
        else this.open()
      }),
      this.ifHere(() => {
        this.setPageState('content')
        toast('加载失败')
      }),
    )
  }

  /** The same after the platform's check that the trade may go on. */
  CheckBeforeTrading = (amount: number): void => {
    this.setState({ amount: fen2yuan(amount) })
    pins.personalWalletCheckBeforeTrading(
      amount,
      this.ifHere((_status, code) => {
        if (code === MAY_TRADE) this.open()
        this.setPageState('content')
      }),
      this.ifHere((_status, code) => {
        this.setPageState('content')
        if (code === WRONG) this.choosePin()
      }),
    )
  }

  /** Opens a hidden sheet, with a new amount in yuan if given; dismisses a shown one. */
  touchOnPress = (amount?: string | null): void => {
    if (this.shown) return this.cancelInput()
    if (amount != null) this.setState({ amount })
    this.open()
  }

  cancelInput = (): void => {
    this.props.cancelInputFunc?.()
    this.hide()
  }

  private check = (pin: string) => {
    this.setPageState('loading')
    pins.personalCheckPin(
      pin,
      this.ifHere((_status, _code, confirmed, _message, match) => {
        this.setPageState('content')
        if (!match) return this.refuse()
        this.props.onPressCheckPinSuccess?.(confirmed)
        this.props.onPressRequest?.(confirmed)
      }),
      this.ifHere((_status, code, message) => {
        this.setPageState('content')
        if (code === WRONG) this.refuse()
        else toast(message ? `提交失败，${message}` : '提交失败', LONG)
      }),
    )
    this.hide()
  }

  private refuse() {
    if (!this.props.onPressPswErr) return
    this.props.onPressPswErr()
    toast('密码错误')
  }

  render() {
    if (this.state.hidden) return null
    const { width, height } = Dimensions.get('window')
    const { payType, tips, payNum, middleView, bottomHeight = height } = this.props
    const rise = this.progress.interpolate({ inputRange: [0, 1], outputRange: [bottomHeight + 200, 0] })
    return (
      <Animated.View style={[styles.layer, { width, height: height + 200, opacity: this.progress }]}>
        <Animated.View style={{ transform: [{ translateY: rise }] }}>
          <PayPasswordCard
            payType={payType}
            tips={tips}
            amount={payNum || this.state.amount}
            middleView={middleView}
            input={this.input}
            onClose={this.cancelInput}
            onEnd={this.check}
          />
        </Animated.View>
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
    backgroundColor: colors.mask,
  },
})
