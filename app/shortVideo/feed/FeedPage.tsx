import { memo } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { PlayMark } from '../../component/media/PlayMark'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { darkColors } from '../look'
import { type OverlayProps, ShortVideoOverlay } from '../overlay/ShortVideoOverlay'
import { getSource, openingShot } from './feedVideo'
import { FOOTER } from './ShortVideoSwipeRules'
import { VideoCoverImage } from './VideoCoverImage'

interface Props extends OverlayProps {
  top: number
  height: number
  isInView: boolean
  /** Shows the video's cover over the player. */
  isCovered: boolean
  isPaused: boolean
}

export const FeedPage = memo(function FeedPage({
  top,
  height,
  isInView,
  isCovered,
  isPaused,
  ...overlay
}: Props) {
  return (
    <View
      testID={isInView ? `video-${overlay.data?.id}` : 'video-beside'}
      aria-hidden={!isInView}
      style={[styles.page, { top, height }]}
    >
      {isCovered && (
        <View style={[styles.layer, styles.cover]}>
          <VideoCoverImage source={openingShot(getSource(overlay.data))} pageHeight={height} />
        </View>
      )}
      {isPaused && (
        <View testID="video-paused" style={styles.layer}>
          <PlayMark size={w1(40)} />
        </View>
      )}
      <ShortVideoOverlay {...overlay} />
    </View>
  )
})

export function FeedFooter({ top, moreData }: { top: number; moreData: boolean }) {
  return (
    <View style={[styles.page, styles.footer, { top }]}>
      {moreData && <ActivityIndicator aria-hidden size="small" color={darkColors.text} />}
      <AppText style={styles.footerText}>{moreData ? '正在加载中 ...' : '没有更多数据了~~'}</AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { position: 'absolute', left: 0, right: 0, overflow: 'hidden' },
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
  cover: { backgroundColor: darkColors.film },
  footer: { height: FOOTER, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  footerText: { marginLeft: w1(8), color: darkColors.text, fontSize: 14 },
})
