import { type ReactNode, useEffect, useState } from 'react'
import { AccessibilityInfo, Animated, Easing, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Portrait } from '../../component/media/Portrait'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { type } from '../../component/theme'
import { useNativeDriver } from '../../core/native/animation'
import { spendTouch } from '../../core/native/spentTouch'
import type { RedEnvelopeMessage } from '../../core/types/im'
import { redColors } from './look'

interface Props {
  message: RedEnvelopeMessage
  title: string
  /** What was in it, for screen readers. */
  news?: string
  /** Content below the title. */
  children: ReactNode
  /** Content in the lower half of the envelope. */
  foot?: ReactNode
  /** True moves the two halves apart. */
  isOpening?: boolean
}

const useProgress = (runs: boolean, duration: number, easing: (t: number) => number) => {
  const [value] = useState(() => new Animated.Value(0))
  useEffect(() => {
    if (runs) Animated.timing(value, { toValue: 1, duration, easing, useNativeDriver }).start()
  }, [runs, value, duration, easing])
  return value
}

const OVERSHOOT = Easing.bezier(0.42, 1, 0.58, 2)

/** A red envelope with its sender. It consists of two halves, and zooms in when it mounts. */
export function EnvelopeFace({ message, title, news = '', children, foot, isOpening = false }: Props) {
  const scale = useProgress(true, 300, OVERSHOOT).interpolate({
    inputRange: [0, 0.2, 0.3, 0.5, 0.8],
    outputRange: [0.4, 0.7, 0.8, 0.9, 1],
    extrapolate: 'clamp',
  })
  const opening = useProgress(isOpening, 500, Easing.linear)
  const flight = (to: number) => ({
    transform: [{ translateY: opening.interpolate({ inputRange: [0, 0.5], outputRange: [0, to] }) }],
  })
  useEffect(() => {
    AccessibilityInfo.announceForAccessibility(`${title} ${news}`)
  }, [title, news])
  return (
    <Animated.View
      // A tap on the envelope does not reach the ground, which closes it.
      onStartShouldSetResponder={() => true}
      onResponderGrant={spendTouch}
      style={[styles.envelope, { transform: [{ scale }] }]}
    >
      <Animated.View style={[styles.lower, flight(2000)]} />
      <Animated.View style={[styles.upper, flight(-2000)]}>
        <Portrait address={message.headimg} size={56} round />
        <AppText numberOfLines={2} style={faceStyles.text}>
          {title}
        </AppText>
        {children}
      </Animated.View>
      <View style={styles.foot}>{foot}</View>
    </Animated.View>
  )
}

interface OpenButtonProps {
  isClaiming: boolean
  onPress: () => void
  /** The first pulse after the tap has ended. */
  onPulse: () => void
}

/** The coin that opens an envelope. It pulses from the tap until the claim is answered. */
export function OpenButton({ isClaiming, onPress, onPulse }: OpenButtonProps) {
  const [scale] = useState(() => new Animated.Value(1))
  useEffect(() => {
    if (!isClaiming) return
    const pulse = (then?: () => void) => {
      scale.setValue(0.3)
      Animated.spring(scale, { toValue: 1, friction: 3, useNativeDriver }).start(({ finished }) => {
        if (!finished) return
        then?.()
        pulse()
      })
    }
    pulse(onPulse)
    return () => scale.stopAnimation()
  }, [isClaiming, scale, onPulse])
  return (
    <Press guard={0} accessibilityLabel="开红包" onPress={onPress} style={styles.touch}>
      <Animated.View style={[styles.coin, { transform: [{ scale }] }]}>
        <AppText style={styles.sign}>開</AppText>
      </Animated.View>
    </Press>
  )
}

export const faceStyles = StyleSheet.create({
  text: { ...type.body, textAlign: 'center', color: redColors.gold },
  large: { ...type.heading, textAlign: 'center', color: redColors.gold },
  amount: { fontSize: 44, lineHeight: 54, fontWeight: '700', color: redColors.gold },
  link: { padding: w1(16), marginTop: 'auto' },
})

const styles = StyleSheet.create({
  envelope: { width: 300, height: 440 },
  upper: {
    height: 310,
    alignItems: 'center',
    gap: 14,
    paddingTop: 44,
    paddingHorizontal: 24,
    borderTopLeftRadius: 14,
    borderTopRightRadius: 14,
    borderBottomLeftRadius: 80,
    borderBottomRightRadius: 80,
    backgroundColor: redColors.flap,
    boxShadow: '0px 2px 4px #00000022',
  },
  lower: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 240,
    borderRadius: 14,
    backgroundColor: redColors.body,
  },
  foot: { position: 'absolute', left: 0, right: 0, top: 235, bottom: 0, alignItems: 'center' },
  touch: { width: 150, height: 150, alignItems: 'center', justifyContent: 'center' },
  coin: {
    width: 103,
    height: 103,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 52,
    backgroundColor: redColors.coin,
  },
  sign: { fontSize: 40, lineHeight: 50, fontWeight: '600', color: redColors.ink },
})
