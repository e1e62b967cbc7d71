import { useEffect } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { AppText } from '../component/AppText'
import { Press } from '../component/Press'
import { w1 } from '../component/screenScale'
import { colors } from '../component/theme'
import { emit } from '../core/events'
import type { Paging } from './paging'
import type { PullUp } from './usePullUp'

export type LoadingFooterState = PullUp | 'loading' | 'allLoaded'

const texts: Record<LoadingFooterState, string> = {
  waiting: '',
  dragging: '上拉加载更多',
  draggingEnough: '松开加载更多',
  loading: '正在加载数据',
  allLoaded: '',
}

export const footerState = ({ running, ended }: Paging<unknown>, pull: PullUp): LoadingFooterState => {
  if (running === 'more') return 'loading'
  if (pull !== 'waiting') return pull
  return ended ? 'allLoaded' : 'waiting'
}

interface Props {
  paging: Paging<unknown>
  pull: PullUp
  onRetry: () => void
  /** Keeps the room of its texts free, so that the rows do not move when one appears. */
  roomy?: boolean
  endColor?: string
}

/** What stands under the rows of a list that loads more: each list shows its own state. */
export function CYListLoadingFooter({
  paging,
  pull,
  onRetry,
  roomy = false,
  endColor = colors.title,
}: Props) {
  const state = footerState(paging, pull)
  useEffect(() => emit('loadingFooter', state), [state])

  if (!paging.items.length) return null
  if (paging.ended && state !== 'loading') {
    return (
      <View style={roomy && styles.roomyEnd}>
        <AppText style={[styles.end, { color: endColor }]}>------已经没有更多了------</AppText>
      </View>
    )
  }
  if (paging.failed && state === 'waiting') {
    return (
      <Press onPress={onRetry} style={styles.line}>
        <AppText style={styles.retry}>加载失败，点击重试</AppText>
      </Press>
    )
  }
  if (state === 'waiting' && !roomy) return null
  return (
    <View style={styles.line}>
      {state === 'loading' && <ActivityIndicator size="small" color="#888888" />}
      <AppText style={styles.text}>{texts[state]}</AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { height: w1(90), flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  text: { marginLeft: 8, color: colors.muted },
  retry: { color: colors.main },
  roomyEnd: { height: w1(140) },
  end: { height: w1(50), lineHeight: w1(35), textAlign: 'center' },
})
