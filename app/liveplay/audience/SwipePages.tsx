import ChevronsDown from 'lucide-react-native/icons/chevrons-down'
import ChevronsUp from 'lucide-react-native/icons/chevrons-up'
import { type ReactNode, type Ref, useImperativeHandle, useState } from 'react'
import { Animated, PanResponder, StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { LoadingStateView } from '../../component/states/LoadingStateView'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useLatest } from '../../core/hooks/useLatest'
import { useNativeDriver } from '../../core/native/animation'
import { swipeWithWheel } from '../../core/native/wheelSwipe'
import { pressWindow } from '../../core/pressGuard'
import { toast } from '../../core/toast'
import type { Stage } from '../room/stage'
import { type Drag, decideSwipe, inRoom, isDrag } from '../rules/swipe'

/** The hint that shows above the room (`un`) or below it during a swipe. */
function LiveSwipeHintView({ viewType, isSwitching }: { viewType?: 'un'; isSwitching: boolean }) {
  const isAbove = viewType === 'un'
  return (
    <View style={[styles.hint, isAbove ? styles.above : styles.below]}>
      {isSwitching ? (
        <LoadingStateView loadingHint="正在为您跳转..." width={150} />
      ) : (
        <View style={styles.band}>
          {!isAbove && <ChevronsUp color={colors.main} />}
          <AppText numberOfLines={2} style={styles.text}>
            {isAbove ? '下滑看看别的直播间' : '上滑看看别的直播间'}
          </AppText>
          {isAbove && <ChevronsDown color={colors.main} />}
        </View>
      )}
    </View>
  )
}

export interface SwipePagesHandle {
  /** Slides the room back into view after a swipe. */
  springBack(): void
}

interface Props {
  ref?: Ref<SwipePagesHandle>
  stage: Stage
  isSwitching: boolean
  /** Whether a drag may swipe now. Called at the start of every drag. */
  isFree: () => boolean
  countRooms: () => number
  onSwipe: (step: number) => void
  onBarrage: (isOn: boolean) => void
  children: ReactNode
}

/** Moves the room with the finger. After a swipe the room stays out of view until `springBack` is called. */
export function SwipePages({ ref, children, ...props }: Props) {
  const { isSwitching } = props
  /** The hints are mounted only during a swipe, because a browser would scroll the room to them. */
  const [isAway, setAway] = useState(false)
  const [pan] = useState(() => new Animated.ValueXY())
  const present = useLatest(props)

  const springTo = (y: number) =>
    Animated.spring(pan, { toValue: { x: 0, y }, bounciness: 0, useNativeDriver }).start(
      ({ finished }) => finished && y === 0 && setAway(false),
    )
  useImperativeHandle(ref, () => ({ springBack: () => springTo(0) }))

  const release = (drag: Drag) => {
    const { stage, countRooms, onSwipe, onBarrage } = present.current
    const { step, barrage } = decideSwipe(inRoom(drag, stage.isTurned), stage.winHeight, countRooms())
    springTo(-step * stage.winHeight)
    if (step) onSwipe(step)
    if (barrage !== undefined) onBarrage(barrage)
  }

  const [touches] = useState(() => {
    const mayScold = pressWindow(2000)
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, drag) => {
        if (!isDrag(drag)) return false
        const isBusy = present.current.isSwitching
        if (isBusy && mayScold()) toast('请勿频繁操作')
        return !isBusy && present.current.isFree()
      },
      onPanResponderGrant: () => setAway(true),
      onPanResponderMove: (_, drag) => {
        const { dx, dy } = inRoom(drag, present.current.stage.isTurned)
        pan.setValue({ x: dx, y: dy })
      },
      onPanResponderTerminationRequest: () => false,
      onPanResponderRelease: (_, drag) => release(drag),
      onPanResponderTerminate: () => springTo(0),
    })
  })

  return (
    <View ref={swipeWithWheel} {...touches.panHandlers} style={[StyleSheet.absoluteFill, styles.clipped]}>
      <Animated.View style={[StyleSheet.absoluteFill, { transform: pan.getTranslateTransform() }]}>
        {isAway && <LiveSwipeHintView viewType="un" isSwitching={isSwitching} />}
        {isAway && <LiveSwipeHintView isSwitching={isSwitching} />}
        {children}
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  hint: { position: 'absolute', left: 0, right: 0, height: '100%' },
  above: { bottom: '100%', justifyContent: 'flex-end' },
  below: { top: '100%' },
  band: { alignItems: 'center', gap: w1(6), padding: w1(24) },
  text: { ...type.body, color: colors.main },
})
