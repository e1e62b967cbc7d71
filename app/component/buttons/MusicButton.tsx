import { type Ref, useImperativeHandle, useState } from 'react'
import { Animated, Easing } from 'react-native'
import Svg, { Circle, Path } from 'react-native-svg'
import { useWhileInView } from '../../core/hooks/useWhileInView'
import { useNativeDriver } from '../../core/native/animation'
import { colors } from '../theme'
import { Press } from './Press'

const discColor = '#1F2A37'
/** Milliseconds of a whole turn. */
const TURN = 3000

export interface MusicButtonHandle {
  play(): void
  stop(): void
}

interface Props {
  ref?: Ref<MusicButtonHandle>
  /** The music is playing, so a press stops the disc. */
  isP?: boolean
  onPress?: () => void
}

/** The animation of the disc. It goes on where it was stopped. */
class Turning {
  readonly angle = new Animated.Value(0)
  private isRunning = false

  play = (): void => {
    if (this.isRunning) return
    this.isRunning = true
    // No animation is running, so the callback gets the present angle at once.
    this.angle.stopAnimation(this.turn)
  }

  stop = (): void => {
    if (!this.isRunning) return
    this.isRunning = false
    this.angle.stopAnimation()
  }

  private turn = (from: number) => {
    if (!this.isRunning) return
    Animated.timing(this.angle, {
      toValue: 1,
      duration: TURN * (1 - from),
      easing: Easing.linear,
      isInteraction: false,
      useNativeDriver,
    }).start(({ finished }) => {
      if (!finished) return
      this.angle.setValue(0)
      this.turn(0)
    })
  }
}

/** A disc that turns while music plays. */
export function MusicButton({ ref, isP, onPress }: Props) {
  const [disc] = useState(() => new Turning())
  const [turns, setTurns] = useState(true)
  useImperativeHandle(ref, () => ({ play: () => setTurns(true), stop: () => setTurns(false) }))
  useWhileInView(() => {
    if (!turns) return
    disc.play()
    return disc.stop
  }, [disc, turns])

  const press = () => {
    onPress?.()
    setTurns(!isP)
  }

  const rotate = disc.angle.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] })
  return (
    <Press onPress={press} guard={2000} accessibilityLabel="背景音乐" style={{ alignItems: 'center' }}>
      <Animated.View style={{ transform: [{ rotate }] }}>
        <Svg width={41} height={41} viewBox="0 0 41 41">
          <Circle cx="20.5" cy="20.5" r="20.5" fill={discColor} />
          <Circle cx="20.5" cy="20.5" r="15" fill="none" stroke={colors.onMain} strokeOpacity="0.2" />
          <Circle cx="20.5" cy="20.5" r="11.5" fill={colors.main} />
          <Path
            d="M17.5 25.5v-9l7-1.6v8.6"
            fill="none"
            stroke={colors.onMain}
            strokeWidth="1.6"
            strokeLinecap="round"
            strokeLinejoin="round"
          />
          <Circle cx="16" cy="25.5" r="1.9" fill={colors.onMain} />
          <Circle cx="23" cy="23.6" r="1.9" fill={colors.onMain} />
        </Svg>
      </Animated.View>
    </Press>
  )
}
