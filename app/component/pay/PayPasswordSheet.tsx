import { type ReactNode, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { AccessibilityInfo, Animated, Dimensions, StyleSheet } from 'react-native'
import { whyFailed } from '../../core/answer'
import { useEffectEvent } from '../../core/hooks/useEffectEvent'
import { useScreen } from '../../core/hooks/useScreen'
import { useNativeDriver } from '../../core/native/animation'
import { onBackKey } from '../../core/native/backKey'
import { pins } from '../../core/pins'
import { openViewAuto } from '../../core/routing/open'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import { fen2yuan } from '../../core/utils/money'
import { colors } from '../theme'
import type { PasswordInputHandle } from './PasswordInput'
import { PayPasswordCard } from './PayPasswordCard'

interface Props {
  ref?: Ref<PayPasswordSheetHandle>
  /** Names what is paid for. */
  payType?: string
  /** A larger red text in place of `payType`. */
  tips?: string
  /** Yuan. Shows in place of the amount given when the sheet was opened. */
  payNum?: string
  /** Replaces texts and amount. */
  middleView?: ReactNode
  /** Sets the page state of the paying screen. */
  onPressSetState?: (state: 'loading' | 'content') => void
  /** Both receive the confirmed pay password. It stays in memory only. */
  onPressCheckPinSuccess?: (pin: string) => void
  onPressRequest?: (pin: string) => void
  onPressPswErr?: () => void
  cancelInputFunc?: () => void
  /** Route of the paying screen; the back key closes the sheet only there. */
  scenesRouteName?: string
  /** The card rises from this distance plus 200. */
  bottomHeight?: number
}

export interface PayPasswordSheetHandle {
  /** Asks for the pay password; a user who has none sets one first. The amount is in fen. */
  InputPassWordOnly(amount?: number): void
  /** The same after the platform's check that the trade may go on. */
  CheckBeforeTrading(amount: number): void
  /** Opens a hidden sheet, with a new amount in yuan if given; dismisses a shown one. */
  touchOnPress(amount?: string | null): void
  cancelInput(): void
}

const MOVE = 200
const WRONG = 'check_pin_error'
const MAY_TRADE = 'personal.wallet.checkBeforeTrading.success'

/** Asks for the pay password before money leaves the wallet. A paying screen places it above its content. */
export function PayPasswordSheet({ ref, bottomHeight, ...props }: Props) {
  const screen = useScreen()
  const [isHidden, setHidden] = useState(true)
  /** Yuan; kept from one opening to the next. */
  const [amount, setAmount] = useState('')
  const [progress] = useState(() => new Animated.Value(0))
  const input = useRef<PasswordInputHandle>(null)
  const isShown = useRef(false)
  /** The movement has ended before the card was drawn, as on a busy device. The card takes the focus then. */
  const awaitsCard = useRef(false)

  const move = (toValue: number, then: () => void) =>
    Animated.timing(progress, { toValue, duration: MOVE, useNativeDriver }).start(
      ({ finished }) => finished && then(),
    )

  const open = () => {
    isShown.current = true
    setHidden(false)
    AccessibilityInfo.announceForAccessibility('输入支付密码')
    move(1, () => {
      awaitsCard.current = !input.current
      input.current?.textInputFocus()
    })
  }
  useEffect(() => {
    if (!isHidden && awaitsCard.current) input.current?.textInputFocus()
  }, [isHidden])

  const hide = () => {
    isShown.current = false
    awaitsCard.current = false
    input.current?.clearText(true)
    move(0, () => setHidden(true))
  }

  const cancelInput = () => {
    props.cancelInputFunc?.()
    hide()
  }

  const touchOnPress = (newAmount?: string | null) => {
    if (isShown.current) return cancelInput()
    if (newAmount != null) setAmount(newAmount)
    open()
  }

  const choosePin = () => openViewAuto('PayPasswordSet', { onSaved: () => touchOnPress() })

  const setPageState = (state: 'loading' | 'content') => props.onPressSetState?.(state)

  useImperativeHandle(ref, () => ({
    async InputPassWordOnly(fen) {
      setPageState('loading')
      if (typeof fen === 'number') setAmount(fen2yuan(fen))
      const { success, data } = await pins.personalHavePin()
      if (screen.isGone) return
      setPageState('content')
      if (!success) toast('加载失败')
      else if (data === 0) choosePin()
      else open()
    },
    async CheckBeforeTrading(fen) {
      setAmount(fen2yuan(fen))
      const { success, resultCode } = await pins.personalWalletCheckBeforeTrading(fen)
      if (screen.isGone) return
      if (success && resultCode === MAY_TRADE) open()
      setPageState('content')
      if (!success && resultCode === WRONG) choosePin()
    },
    touchOnPress,
    cancelInput,
  }))

  const goBack = useEffectEvent(() => {
    const isHere = Boolean(d.scenes.length) && d.scenes.at(-1)!.routeName === props.scenesRouteName
    if (!isHere || !isShown.current) return false
    cancelInput()
    return true
  })
  useEffect(() => onBackKey(() => goBack()), [])

  const refuse = () => {
    if (!props.onPressPswErr) return
    props.onPressPswErr()
    toast('密码错误')
  }

  const check = async (pin: string) => {
    setPageState('loading')
    hide()
    const { success, resultCode, message, data: isRight } = await pins.personalCheckPin(pin)
    // A user who has left the paying screen pays nothing.
    if (screen.isGone) return
    setPageState('content')
    if (success && isRight) {
      props.onPressCheckPinSuccess?.(pin)
      props.onPressRequest?.(pin)
    } else if (success || resultCode === WRONG) refuse()
    else toast(`提交失败，${whyFailed(message)}`, LONG)
  }

  if (isHidden) return null
  const { width, height } = Dimensions.get('window')
  const rise = progress.interpolate({
    inputRange: [0, 1],
    outputRange: [(bottomHeight ?? height) + 200, 0],
  })
  return (
    <Animated.View style={[styles.layer, { width, height: height + 200, opacity: progress }]}>
      <Animated.View style={{ transform: [{ translateY: rise }] }}>
        <PayPasswordCard
          payType={props.payType}
          tips={props.tips}
          amount={props.payNum || amount}
          middleView={props.middleView}
          input={input}
          onClose={cancelInput}
          onEnd={check}
        />
      </Animated.View>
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
    backgroundColor: colors.mask,
  },
})
