import { type ReactNode, type Ref, useCallback, useEffect, useImperativeHandle, useState } from 'react'
import { Animated, PanResponder, StyleSheet, View, type ViewStyle } from 'react-native'
import { useLatest } from '../../core/hooks/useLatest'
import { useWhileInView } from '../../core/hooks/useWhileInView'
import { useNativeDriver } from '../../core/native/animation'
import { useReadAloud } from '../../core/native/screenReader'
import { ownSideSwipes } from '../../core/native/sideSwipe'
import { PageLoading, useLoadedPage } from './pageLoading'

export interface PagerHandle {
  /** Turns by this number of pages. Without `loop` it stops at the first and the last one. */
  turn: (step: number) => void
}

interface Props {
  width: number
  height: number
  pages: ReactNode[]
  /** Milliseconds for which a page stays once its picture has come; with 0 only a finger turns the pages. */
  every?: number
  /** The last page is followed by the first. */
  loop?: boolean
  /** Renders all pages, not only the present one and its neighbours. Only without `loop`. */
  keepsAll?: boolean
  onTurn?: (index: number) => void
  /** Called when the page on show has its picture. */
  onLoaded?: () => void
  /** Called when a finger begins to swipe, and when it lets go. */
  onHold?: (isHeld: boolean) => void
  ref?: Ref<PagerHandle>
}

const SLIDE = 320
/** A swipe turns the page after this share of the width, or at this speed in points a millisecond. */
const FAR = 0.25
const FAST = 0.35

interface PageProps {
  at: number
  onLoading: (at: number, isLoading: boolean) => void
  children: ReactNode
}

function Page({ at, onLoading, children }: PageProps) {
  const note = useCallback((isLoading: boolean) => onLoading(at, isLoading), [at, onLoading])
  return <PageLoading value={note}>{children}</PageLoading>
}

/** A carousel: pages side by side that turn by themselves. */
export function LoopPager({
  width,
  height,
  pages,
  every = 3500,
  loop = true,
  keepsAll = false,
  onTurn,
  onLoaded,
  onHold,
  ref,
}: Props) {
  const count = pages.length
  // The position in the endless row, which may be negative; `indexOf` gives the index of the page there.
  const [place, setPlace] = useState(0)
  const [held, setHeld] = useState(false)
  const [position] = useState(() => new Animated.Value(0))
  const [isLoaded, noteLoading] = useLoadedPage(place)
  /** The first picture comes alone: on a slow line its neighbours would delay it. */
  const [hasNeighbours, setNeighbours] = useState(false)
  if ((isLoaded || held) && !hasNeighbours) setNeighbours(true)
  // A page that turned by itself would be gone when the user opens what was read to him.
  const rests = useReadAloud() || every <= 0
  const indexOf = (at: number) => ((at % count) + count) % count

  const slide = (toValue: number) =>
    Animated.timing(position, { toValue, duration: SLIDE, useNativeDriver }).start()
  const turn = (step: number) => {
    const next = loop ? place + step : Math.max(0, Math.min(place + step, count - 1))
    setPlace(next)
    slide(next)
    if (next !== place) onTurn?.(indexOf(next))
  }
  const present = useLatest({ place, width, turn, onHold, onLoaded })
  useEffect(() => present.current.onHold?.(held), [held])
  useImperativeHandle(ref, () => ({ turn: step => present.current.turn(step) }), [])

  useEffect(() => {
    if (isLoaded) present.current.onLoaded?.()
  }, [isLoaded])

  useWhileInView(() => {
    const turns = count > 1 && isLoaded && !held && !rests
    const timer = turns ? setTimeout(() => present.current.turn(1), every) : undefined
    return () => clearTimeout(timer)
  }, [place, isLoaded, held, every, count, rests])

  const [touches] = useState(() => {
    const release = (dx: number, vx: number) => {
      const isFar = Math.abs(dx) > present.current.width * FAR || Math.abs(vx) > FAST
      setHeld(false)
      present.current.turn(isFar ? -Math.sign(dx) : 0)
    }
    return PanResponder.create({
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > 8 && Math.abs(dx) > 1.5 * Math.abs(dy),
      onPanResponderTerminationRequest: () => false,
      onPanResponderGrant: () => setHeld(true),
      onPanResponderMove: (_, { dx }) =>
        position.setValue(present.current.place - dx / present.current.width),
      onPanResponderRelease: (_, { dx, vx }) => release(dx, vx),
      onPanResponderTerminate: () => release(0, 0),
    })
  })

  if (!count) return null
  const translateX = Animated.multiply(position, -width)
  const near = count > 1 && hasNeighbours ? [place - 1, place, place + 1] : [place]
  const real = keepsAll ? [...pages.keys()] : near.filter(at => at === indexOf(at))
  const shown = loop ? near : real
  return (
    <View
      {...(count > 1 && touches.panHandlers)}
      ref={count > 1 ? ownSideSwipes : undefined}
      style={[styles.window, { width, height }]}
    >
      <Animated.View style={{ transform: [{ translateX }] }}>
        {shown.map(at => (
          <View key={at} style={[styles.page, { left: at * width, width, height }]}>
            <Page at={at} onLoading={noteLoading}>
              {pages[indexOf(at)]}
            </Page>
          </View>
        ))}
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  /** `pan-y` lets the browser scroll the page around the carousel. */
  window: { overflow: 'hidden', touchAction: 'pan-y', userSelect: 'none' } as ViewStyle,
  page: { position: 'absolute', top: 0 },
})
