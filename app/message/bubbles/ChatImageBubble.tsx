import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../component/media/NetImage'
import { PlayMark } from '../../component/media/PlayMark'
import { w1 } from '../../component/screenScale'
import { LoadingStateView } from '../../component/states/LoadingStateView'
import { stillOf } from '../shareMessage'
import type { BubbleProps } from './bubble'
import { remoteAddress } from './openings'

const SIZE = w1(150)

/**
 * A picture, or the cover of a video. It shows the progress while it is uploaded, and a default picture after a
 * failure.
 */
export function ChatImageBubble({ message: { envelope, state, percent = 0 } }: BubbleProps) {
  const uri = state === 'sendSuccessful' ? stillOf(remoteAddress(envelope.text)) : ''
  return (
    <View
      testID={`chat-${envelope.type}`}
      accessibilityLabel={envelope.type === 'image' ? '图片' : '视频'}
      style={styles.tile}
    >
      {state === 'send' ? (
        <LoadingStateView loadingHint={`${percent}%`} width={SIZE} height={SIZE} />
      ) : (
        <NetImage source={{ uri }} width={SIZE} height={SIZE} borderRadius={5} onErrorDefault />
      )}
    </View>
  )
}

export function VideoMessage(props: BubbleProps) {
  return (
    <View>
      <ChatImageBubble {...props} />
      {props.message.state === 'sendSuccessful' && (
        <View style={[StyleSheet.absoluteFill, styles.centre]}>
          <PlayMark size={w1(44)} />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  tile: { width: SIZE, height: SIZE, borderRadius: 5, overflow: 'hidden' },
  centre: { alignItems: 'center', justifyContent: 'center' },
})
