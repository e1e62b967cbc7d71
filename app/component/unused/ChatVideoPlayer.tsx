import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useAppState, useUnmount } from '../../core/hooks/lifetime'
import { orientation } from '../../core/native/orientation'
import { BackButton } from '../bars/BackButton'
import { StatusBarView } from '../bars/StatusBarView'
import { VideoSurface } from '../media/VideoSurface'
import { LoadingStateView } from '../states/LoadingStateView'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

const noticeColor = '#66666633'

interface Props {
  source?: { uri: string } | null
  exitViewOnPress?: () => void
}

/** A looping video under a back arrow. Once the app was in the background, or lost the sound, it stays paused. */
export function ChatVideoPlayer({
  source,
  exitViewOnPress,
  width = 100,
  height = 100,
}: Props & { width?: number; height?: number }) {
  const [status, setStatus] = useState<'loading' | 'content' | 'error'>('loading')
  const [paused, setPaused] = useState(false)
  useAppState('background', () => setPaused(true))
  useUnmount(orientation.portrait)
  return (
    <View style={[styles.ground, { width, height }]}>
      {source && (
        <VideoSurface
          uri={source.uri}
          width={width}
          height={height}
          paused={paused}
          repeat
          fit="cover"
          onLoad={() => setStatus('content')}
          onError={() => setStatus('error')}
          onInterrupted={() => setPaused(true)}
        />
      )}
      {source && status !== 'content' && (
        <View style={[StyleSheet.absoluteFill, styles.notice]}>
          {status === 'error' ? (
            <AppText style={{ color: colors.onMain }}>无法播放此视频</AppText>
          ) : (
            <LoadingStateView loadingHint="" />
          )}
        </View>
      )}
      <View style={styles.bar}>
        <StatusBarView isWhite />
        <BackButton white onPress={() => exitViewOnPress?.()} />
      </View>
    </View>
  )
}

/** The same, as large as its parent. */
export function FullVideoView(props: Props) {
  const [size, setSize] = useState<{ width: number; height: number } | null>(null)
  return (
    <View
      style={styles.fill}
      onLayout={({ nativeEvent: { layout } }) => setSize({ width: layout.width, height: layout.height })}
    >
      {props.source && size && <ChatVideoPlayer {...props} {...size} />}
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  ground: { backgroundColor: colors.black },
  notice: { alignItems: 'center', justifyContent: 'center', backgroundColor: noticeColor },
  bar: { position: 'absolute', top: 0, left: 0, alignItems: 'flex-start' },
})
