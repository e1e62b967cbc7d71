import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GradientGround } from '../../../component/layout/GradientGround'
import { LoopPager } from '../../../component/media/LoopPager'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { colors } from '../../../component/theme'
import { screenSize } from '../../../core/native/screenSize'
import type { Enterprise } from '../../../core/types/enterprise'

/** An enterprise's album across the page; without one, its first cover. */
export function AlbumCarousel({ data, height }: { data: Enterprise; height: number }) {
  const [page, setPage] = useState(0)
  const { width } = screenSize()
  const album = data.albumBg ?? []
  const pictures = album.length ? album : (data.bgUrls ?? []).slice(0, 1)
  return (
    <View style={{ height }}>
      <LoopPager
        width={width}
        height={height}
        onTurn={setPage}
        pages={pictures.map(uri => (
          <NetImage key={uri} source={{ uri }} width={width} height={height} thumbnailRatio={1.2} />
        ))}
      />
      <View style={styles.shade}>
        <GradientGround from={`${colors.page}00`} to={colors.page} />
      </View>
      <View style={styles.dots}>
        {album.map((_, place) => (
          <View key={place} style={[styles.dot, place === page && styles.current]} />
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: w1(80), pointerEvents: 'none' },
  dots: { position: 'absolute', bottom: w1(52), alignSelf: 'center', flexDirection: 'row', gap: w1(8) },
  dot: { width: w1(6), height: w1(6), borderRadius: w1(3), backgroundColor: colors.surface },
  current: { backgroundColor: colors.main },
})
