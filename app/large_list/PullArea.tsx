import { type ReactElement, type ReactNode, useCallback, useEffect, useRef, useState } from 'react'
import {
  Animated,
  RefreshControl,
  type RefreshControlProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { colors } from '../component/theme'
import { useLatest } from '../core/hooks/useLatest'
import { useNativeDriver } from '../core/native/animation'
import { watchPull } from '../core/native/pull'
import { type PullHeaderProps, type PullState, pulledBy, pullingState } from './pullState'
import { LargeListRefreshHeader } from './RefreshHeader'

export interface PullProps {
  refreshing?: boolean
  /** Without it nothing can be pulled. */
  onRefresh?: (() => void) | null
}

interface Props extends PullProps {
  Header?: { (props: PullHeaderProps): ReactNode; height: () => number }
  style?: StyleProp<ViewStyle>
  /** Draws the scrolling part; the control is for its `refreshControl`. */
  children: (control?: ReactElement<RefreshControlProps>) => ReactNode
}

/** Pull to refresh around a list or a scroll view, on the phone and in the browser. */
export function PullArea({ refreshing = false, onRefresh, ...rest }: Props) {
  if (watchPull && onRefresh) return <Pulled refreshing={refreshing} onRefresh={onRefresh} {...rest} />
  const control = onRefresh ? (
    <RefreshControl refreshing={refreshing} onRefresh={onRefresh} colors={[colors.main]} />
  ) : undefined
  return <View style={[styles.area, rest.style]}>{rest.children(control)}</View>
}

function Pulled({
  refreshing,
  onRefresh,
  Header = LargeListRefreshHeader,
  style,
  children,
}: Props & { refreshing: boolean; onRefresh: () => void }) {
  const area = useRef<View>(null)
  const [shift] = useState(() => new Animated.Value(0))
  const [state, setState] = useState<PullState>('waiting')
  const now = useLatest({ refreshing, onRefresh })
  const height = Header.height()

  /** Moves the list to where it rests: under the header while it refreshes, else back to the top. */
  const settle = useCallback(
    (isRefreshing: boolean) =>
      Animated.timing(shift, { toValue: isRefreshing ? height : 0, duration: 220, useNativeDriver }).start(
        ({ finished }) => finished && !isRefreshing && setState('waiting'),
      ),
    [height, shift],
  )

  useEffect(() => {
    let pulled = 0
    return watchPull?.(area.current, {
      pull(distance) {
        if (now.current.refreshing) return
        pulled = pulledBy(distance, height)
        shift.setValue(pulled)
        setState(before => pullingState(before, pulled >= height))
      },
      release() {
        if (pulled >= height && !now.current.refreshing) now.current.onRefresh()
        pulled = 0
        settle(now.current.refreshing)
      },
    })
  }, [height, shift, settle])

  useEffect(() => {
    setState(before => (refreshing ? 'refreshing' : before === 'refreshing' ? 'rebound' : before))
    settle(refreshing)
    return () => shift.stopAnimation()
  }, [refreshing, settle, shift])

  return (
    <View ref={area} style={[styles.area, style]}>
      <Animated.View style={[styles.moving, { transform: [{ translateY: shift }] }]}>
        {state !== 'waiting' && (
          <View style={[styles.header, { top: -height }]}>
            <Header state={state} pulled={shift} />
          </View>
        )}
        {children()}
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden' },
  moving: { flex: 1 },
  header: { position: 'absolute', left: 0, right: 0 },
})
