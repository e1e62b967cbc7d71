import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { type } from '../../component/theme'
import type { NewsRecord } from '../../core/types/news'
import { blocksOf } from '../../core/utils/newsBlocks'
import { NewsDetailImageBlock, NewsDetailLinkBlock, NewsDetailVideoBlock } from './mediaBlocks'
import type { BlockPlace } from './videoInView'

interface Props {
  post: NewsRecord
  /** Index of the video block that plays. */
  playing: number
  onVideoPlaced: (index: number, place: BlockPlace) => void
}

/** A post's blocks, one under the other. They stand directly in the scrolled content, so their places count from its top. */
export function PostBlocks({ post, playing, onVideoPlaced }: Props) {
  const blocks = blocksOf(post)
  const stills = blocks.filter(({ kind }) => kind === 'picture')
  const imageList = stills.map(({ value }) => value)
  return blocks.map((block, index) => {
    const { kind, value, cover, is3D } = block
    return (
      <View
        key={`${index}:${value}`}
        onLayout={
          kind === 'video' ? ({ nativeEvent }) => onVideoPlaced(index, nativeEvent.layout) : undefined
        }
        style={{ marginHorizontal: w1(16), marginTop: index ? 12 : 16 }}
      >
        {kind === 'text' && (
          <AppText trim={false} selectable style={styles.text}>
            {value}
          </AppText>
        )}
        {kind === 'picture' && (
          <NewsDetailImageBlock source={value} imageList={imageList} index={stills.indexOf(block)} />
        )}
        {kind === 'video' && (
          <NewsDetailVideoBlock source={value} image={cover} isInView={index === playing} />
        )}
        {kind === 'link' && <NewsDetailLinkBlock linkData={value} image={cover} is3D={is3D} />}
      </View>
    )
  })
}

const styles = StyleSheet.create({ text: { ...type.body, lineHeight: 22 } })
