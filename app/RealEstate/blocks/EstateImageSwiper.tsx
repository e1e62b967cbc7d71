import Rotate3d from 'lucide-react-native/icons/rotate-3d'
import type { Ref } from 'react'
import { useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { GradientGround } from '../../component/layout/GradientGround'
import { MediaSlider } from '../../component/media/MediaSlider'
import { NetImage } from '../../component/media/NetImage'
import { SquarePictures } from '../../component/media/SquarePictures'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { screenSize } from '../../core/native/screenSize'
import { openAddress } from '../../core/routing/openPage'
import type { EstateMedia, MediaTab } from '../estateMedia'
import { mediaTabs } from '../estateMedia'

/** What lies over the pictures. */
const overlayColors = { clear: '#00000000', dark: '#0000003D', tabs: '#FFFFFFE6' }

interface Props {
  media: EstateMedia
  /** The height at the lower edge that other blocks cover. */
  covered?: number
  ref?: Ref<{ pause: () => void }>
}

/** The square at the top of a real-estate page: panorama, video and pictures behind their tabs. */
export function EstateImageSwiper({ media, covered = 0, ref }: Props) {
  const player = useRef<{ pause: () => void }>(null)
  const [chosen, setChosen] = useState<MediaTab>()
  const [page, setPage] = useState(0)
  useImperativeHandle(ref, () => ({ pause: () => player.current?.pause() }))
  const { imageData, videoUrl, panoramicUrl, cover } = media
  const { width } = screenSize()
  const tabs = mediaTabs(media)
  const tab = chosen && tabs.includes(chosen) ? chosen : tabs[0]
  const bottom = covered + w1(12)
  const choose = (next: MediaTab) => {
    if (next !== tab) setPage(0)
    setChosen(next)
  }
  return (
    <View style={[styles.frame, { width, height: width }]}>
      {tab === 'VR看房' && (
        <Press
          onPress={() => openAddress(panoramicUrl!, '全景3D')}
          activeOpacity={0.9}
          accessibilityLabel="进入全景"
        >
          <NetImage source={{ uri: cover }} width={width} height={width} />
          <View style={styles.centre}>
            <View style={styles.vr}>
              <Rotate3d size={w1(34)} color={colors.onMain} strokeWidth={1.5} />
            </View>
          </View>
        </Press>
      )}
      {tab === '视频' && (
        <MediaSlider
          ref={player}
          source={{ uri: videoUrl! }}
          width={width}
          height={width}
          repeat
          showTimeLine
          timeLineBottom={w1(50)}
        />
      )}
      {tab === '图片' && (
        <>
          <SquarePictures pictures={imageData} side={width} onTurn={setPage} />
          <View style={styles.shade}>
            <GradientGround from={overlayColors.clear} to={overlayColors.dark} />
          </View>
          <AppText style={[styles.count, { bottom }]}>{`${page + 1}/${imageData.length}`}</AppText>
        </>
      )}
      {tabs.length > 1 && (
        <View style={[styles.tabs, { bottom }]}>
          {tabs.map(name => (
            <Press
              key={name}
              guard={0}
              role="tab"
              aria-selected={name === tab}
              data={name}
              onPress={choose}
              style={[styles.tab, name === tab && styles.current]}
            >
              <AppText style={[type.note, name === tab && styles.light]}>{name}</AppText>
            </Press>
          ))}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', backgroundColor: colors.sunken },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: w1(80), pointerEvents: 'none' },
  centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  vr: { padding: w1(16), borderRadius: radius.pill, backgroundColor: colors.mask },
  tabs: {
    position: 'absolute',
    alignSelf: 'center',
    flexDirection: 'row',
    borderRadius: radius.pill,
    backgroundColor: overlayColors.tabs,
  },
  tab: { paddingVertical: w1(5), paddingHorizontal: w1(12), borderRadius: radius.pill },
  current: { backgroundColor: colors.main },
  light: { color: colors.onMain },
  count: {
    ...type.note,
    position: 'absolute',
    right: w1(12),
    paddingVertical: w1(4),
    paddingHorizontal: w1(10),
    borderRadius: w1(12),
    overflow: 'hidden',
    color: colors.onMain,
    backgroundColor: colors.mask,
  },
})
