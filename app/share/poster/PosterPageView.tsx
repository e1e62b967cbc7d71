import { useState } from 'react'
import { type DimensionValue, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useModel } from '../../core/hooks/Model'
import { toSource } from '../../core/utils/mediaAddress'
import { BusyPanel } from './BusyPanel'
import { fitted } from './fitted'
import type { PosterMaker } from './PosterMaker'
import { posterColors } from './posterColors'

interface Props {
  maker: PosterMaker
  width?: DimensionValue
  height?: DimensionValue
}

/** A poster of the platform's making, as soon as it is there. */
export function PosterPageView({ maker, width = '100%', height = '100%' }: Props) {
  const [{ isMaking, poster, url, failure }] = useModel(maker)
  const [area, setArea] = useState({ width: 0, height: 0 })
  const size = fitted(area, poster?.background)

  const renderPoster = () => {
    if (url)
      return (
        <NetImage source={toSource(url)} {...size} resizeMode="contain" thumbnailRatio={1.5} quality={100} />
      )
    if (failure)
      return (
        <Press onPress={maker.again} style={[styles.blank, size]}>
          <AppText style={styles.failure}>{failure}</AppText>
          <AppText style={styles.again}>点击重试</AppText>
        </Press>
      )
    return <View style={[styles.blank, size]}>{isMaking && <BusyPanel text="海报制作中" />}</View>
  }

  return (
    <View
      style={[styles.page, { width, height }]}
      onLayout={({ nativeEvent: { layout } }) => setArea({ width: layout.width, height: layout.height })}
    >
      {area.height > 0 && renderPoster()}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center', borderRadius: 6, overflow: 'hidden' },
  blank: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: w1(8),
    borderRadius: 6,
    backgroundColor: posterColors.blank,
  },
  failure: { ...type.body, paddingHorizontal: w1(24), textAlign: 'center', color: colors.onMain },
  again: { ...type.strong, color: posterColors.retry },
})
