import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { radius } from '../../../component/theme'
import { openView } from '../../../core/routing/open'
import { toSource, toUrl, videoShotImg } from '../../../core/utils/mediaAddress'
import { mediaOf, type PostBlock } from '../../../core/utils/newsBlocks'
import { ex_marginTopImgHeight } from '../itemHeights'
import { openPostLink, openPostVideo } from '../openNews'
import { MediaMark } from './MediaMark'
import { CARD_INSET, CARD_WIDTH } from './NewsCard'
import type { BlockProps } from './NewsItemHeader'
import { NewsSingleMediaTile } from './NewsSingleMediaTile'

const MOST = 9

const labelOf = ({ kind, is3D }: PostBlock) => {
  if (kind === 'link') return is3D ? '查看全景' : '打开链接'
  return kind === 'video' ? '播放视频' : '查看图片'
}

const openMedia = (all: PostBlock[], block: PostBlock) => {
  if (block.kind === 'video') return openPostVideo(block.value)
  if (block.kind === 'link') return openPostLink(block.value, block.is3D)
  const stills = all.filter(({ kind }) => kind === 'picture')
  openView('MediaPageView', { list: stills.map(({ value }) => value), index: stills.indexOf(block) })
}

const coverOf = ({ kind, value, cover }: PostBlock) => {
  if (kind === 'picture') return value
  return cover ?? (kind === 'video' ? videoShotImg(toUrl(value)) : undefined)
}

/** One large picture, or up to three rows of three, with the gap above them. */
export function NewsMediaView({ data, itemHeightData, imageWidth }: BlockProps & { imageWidth?: number }) {
  if (!data || !itemHeightData) return null
  const {
    imageHeight,
    imageParentHeight,
    imageViewTotalHeight,
    marginViewHeight12,
    marginViewHeight16 = 0,
  } = itemHeightData
  const media = mediaOf(data)
  if (!media.length) return <View style={{ height: marginViewHeight12 ?? 0 }} />

  const gap = imageParentHeight - imageHeight
  const box = {
    height: imageViewTotalHeight,
    marginTop: marginViewHeight12 ?? ex_marginTopImgHeight,
    marginBottom: marginViewHeight16,
  }
  const [first] = media
  if (media.length === 1) {
    return (
      <View style={box}>
        <NewsSingleMediaTile
          source={first.value}
          image={first.cover}
          is3D={first.is3D}
          imageWidth={imageWidth}
          borderRadius={radius.control}
          label={labelOf(first)}
          onPress={() => openMedia(media, first)}
        />
      </View>
    )
  }
  const width = Math.floor(((imageWidth ?? CARD_WIDTH - 2 * CARD_INSET) - 2 * gap) / 3)
  return (
    <View style={[styles.grid, box, { gap }]}>
      {media.slice(0, MOST).map((block, place) => (
        <Press
          key={place}
          guard={2000}
          activeOpacity={0.9}
          accessibilityLabel={labelOf(block)}
          onPress={() => openMedia(media, block)}
        >
          <NetImage
            source={toSource(coverOf(block))}
            width={width}
            height={imageHeight}
            borderRadius={radius.tag}
          />
          {block.kind === 'video' && <MediaMark kind="video" size={w1(30)} />}
          {block.is3D && <MediaMark kind="panorama" size={w1(30)} />}
        </Press>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start' },
})
