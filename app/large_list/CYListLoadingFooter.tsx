import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../component/buttons/Press'
import { w1 } from '../component/screenScale'
import { LoadingLine } from '../component/states/LoadingLine'
import { AppText } from '../component/text/AppText'
import { colors } from '../component/theme'
import { emit } from '../core/events'
import { format } from '../core/utils/dates'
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
  state: LoadingFooterState
  /** The last page could not be had. */
  failed?: boolean
  onRetry?: () => void
  /** Keeps the room of its texts free, so that the rows do not move when one appears. */
  roomy?: boolean
  /** When the last page arrived. */
  loadedAt?: Date
  endColor?: string
}

/** What stands under the rows of a list that loads more: each list shows its own state. */
export function CYListLoadingFooter({
  state,
  failed,
  onRetry,
  roomy,
  loadedAt,
  endColor = colors.title,
}: Props) {
  useEffect(() => emit('loadingFooter', state), [state])

  if (state === 'allLoaded') {
    return (
      <View style={roomy && styles.roomyEnd}>
        <AppText style={[styles.end, { color: endColor }]}>------已经没有更多了------</AppText>
      </View>
    )
  }
  if (failed && state === 'waiting') {
    return (
      <Press onPress={onRetry} style={styles.line}>
        <AppText style={styles.retry}>加载失败，点击重试</AppText>
      </Press>
    )
  }
  if (state === 'waiting' && !roomy) return null
  return (
    <View style={styles.line}>
      {state === 'loading' ? (
        <LoadingLine text={texts.loading} />
      ) : (
        <View style={styles.pull}>
          <AppText style={styles.text}>{texts[state]}</AppText>
          {!roomy && loadedAt && <AppText style={styles.time}>上次加载：{format(loadedAt, 'HH:mm')}</AppText>}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { height: w1(90), flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  pull: { alignItems: 'center', gap: w1(4) },
  text: { color: colors.muted },
  time: { fontSize: 12, color: colors.hint },
  retry: { color: colors.main },
  roomyEnd: { height: w1(140) },
  end: { height: w1(50), lineHeight: w1(35), textAlign: 'center' },
})
