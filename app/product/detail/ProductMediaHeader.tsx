import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg'
import { Press } from '../../component/buttons/Press'
import { MediaSlider } from '../../component/media/MediaSlider'
import { SquarePictures } from '../../component/media/SquarePictures'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import { screenSize } from '../../core/native/screenSize'
import type { GoodsEvent } from '../../core/types/goods'
import { goodsMedia } from '../../core/utils/goodsMedia'

const MOST = 10
const pillColor = '#FFFFFFE6'

export interface Pausable {
  pause: () => void
}

/** Darkens the top a little, so that the white icons over it stand out. */
function Shade({ width }: { width: number }) {
  return (
    <Svg width={width} height={80} style={styles.shade}>
      <Defs>
        <LinearGradient id="shade" x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0" stopColor={colors.black} stopOpacity={0.1} />
          <Stop offset="1" stopColor={colors.black} stopOpacity={0} />
        </LinearGradient>
      </Defs>
      <Rect width={width} height={80} fill="url(#shade)" />
    </Svg>
  )
}

/** The pictures of goods, and first their video. */
export function ProductMediaHeader({
  data,
  onLoaded,
  ref,
}: {
  data?: Pick<GoodsEvent, 'fileJson'> | null
  /** Called when the picture on show has come. */
  onLoaded?: () => void
  ref?: Ref<Pausable>
}) {
  const player = useRef<Pausable>(null)
  const [showsVideo, setShowsVideo] = useState(true)
  const [page, setPage] = useState(1)
  useImperativeHandle(ref, () => ({ pause: () => player.current?.pause() }))
  if (!data) return null

  const { illustration, video } = goodsMedia(data.fileJson)
  const { width } = screenSize()
  const pictures = illustration.slice(0, MOST)
  const isVideo = Boolean(video) && (showsVideo || !pictures.length)
  const pill = (label: string, active: boolean, show: boolean) => (
    <Press
      guard={300}
      aria-selected={active}
      onPress={() => {
        setPage(1)
        setShowsVideo(show)
      }}
      style={[styles.pill, active && styles.activePill]}
    >
      <AppText style={[styles.pillLabel, active && styles.activeLabel]}>{label}</AppText>
    </Press>
  )

  return (
    <View style={[styles.frame, { width, height: width }]}>
      {isVideo ? (
        <MediaSlider
          ref={player}
          source={{ uri: video! }}
          width={width}
          height={width + 10}
          repeat
          showTimeLine
          timeLineBottom={w1(50)}
        />
      ) : (
        <SquarePictures
          pictures={pictures}
          side={width}
          onTurn={index => setPage(index + 1)}
          onLoaded={onLoaded}
        />
      )}
      <Shade width={width} />
      {video && pictures.length > 0 && (
        <View style={styles.pills}>
          {pill('视频', isVideo, true)}
          {pill('图片', !isVideo, false)}
        </View>
      )}
      <AppText style={styles.count}>{isVideo ? '1/1' : `${page}/${pictures.length}`}</AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', backgroundColor: colors.sunken },
  shade: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' },
  pills: {
    position: 'absolute',
    bottom: 12,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: w1(12),
    pointerEvents: 'box-none',
  },
  pill: {
    height: w1(24),
    paddingHorizontal: w1(12),
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: pillColor,
  },
  activePill: { backgroundColor: colors.main },
  pillLabel: { fontSize: 12, color: colors.text },
  activeLabel: { color: colors.onMain },
  count: {
    position: 'absolute',
    right: 10,
    bottom: 12,
    height: w1(22),
    lineHeight: w1(22),
    paddingHorizontal: w1(10),
    borderRadius: w1(11),
    overflow: 'hidden',
    fontSize: 12,
    color: colors.onMain,
    backgroundColor: colors.shade,
    fontVariant: ['tabular-nums'],
  },
})
