import { type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { LoopPager } from '../../component/media/LoopPager'
import { NetImage } from '../../component/media/NetImage'
import { Press } from '../../component/Press'
import { w1 } from '../../component/screenScale'
import { colors, radius } from '../../component/theme'
import type { AdvertRecord } from '../../core/calls/feeds'
import { screenSize } from '../../core/native/screenSize'
import { adsJumpPage } from '../../core/routing/adverts'
import { toSource } from '../../core/utils/mediaAddress'
import { type AdvertColours, firstColours, pageColours } from './advertColours'
import { Backdrop } from './Backdrop'
import { useAdverts } from './useAdverts'

export interface AdvertSwiperHandle {
  setAutoplay: (on: boolean) => void
}

interface Props {
  /** Of the present page's bar, and of the ground behind adverts without a colour. */
  color?: string
  /** Hears the colours of the advert in view. */
  changeColor?: (...colours: AdvertColours) => void
  ref?: Ref<AdvertSwiperHandle>
}

/** The adverts on top of the shopping screens, on a ground in the colour of the one in view. */
export function ProductAdvertSwiper({ color = '#3e7dd6', changeColor, ref }: Props) {
  const [page, setPage] = useState(0)
  const [autoplay, setAutoplay] = useState(true)
  const [ground, setGround] = useState('#3e7dd6')
  useImperativeHandle(ref, () => ({ setAutoplay }))

  const paint = (colours: AdvertColours) => {
    if (!changeColor) return
    changeColor(...colours)
    setGround(colours[0])
  }
  const adverts = useAdverts('product', list => {
    setPage(0)
    if (list.length) paint(firstColours(list[0], color))
  })
  const turn = (next: number) => {
    setPage(next)
    paint(pageColours(adverts[next], color))
  }

  if (!adverts.length) return <View />
  const shown = adverts.filter(({ url }) => url)
  const width = screenSize().width
  return (
    <View style={styles.block}>
      <Backdrop color={ground} style={styles.backdrop} />
      <Svg width={width} height={w1(14)} viewBox="0 0 375 14" preserveAspectRatio="none" style={styles.edge}>
        <Path d="M0 14V0Q187.5 26 375 0V14z" fill={colors.surface} />
      </Svg>
      <LoopPager
        key={shown.length}
        width={width}
        height={w1(100)}
        every={autoplay ? 2500 : 0}
        onTurn={turn}
        pages={shown.map((advert: AdvertRecord) => (
          <Press
            key={advert.url}
            data={advert}
            onPress={adsJumpPage}
            accessibilityLabel={advert.title}
            style={styles.page}
          >
            <NetImage
              source={toSource(advert.url)}
              width={w1(345)}
              height={w1(100)}
              borderRadius={radius.control}
              resizeMode="contain"
            />
          </Press>
        ))}
      />
      <View style={styles.bars}>
        {shown.map((advert, i) => (
          <View key={advert.url} style={[styles.bar, { backgroundColor: i === page ? color : '#a0a0a0' }]} />
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { height: w1(154), paddingTop: w1(12), backgroundColor: colors.surface },
  backdrop: { position: 'absolute', top: 0, left: 0, right: 0, height: w1(96) },
  edge: { position: 'absolute', top: w1(82), left: 0 },
  page: { alignItems: 'center' },
  bars: { flexDirection: 'row', justifyContent: 'center', gap: w1(4), marginTop: w1(12) },
  bar: { width: w1(16), height: w1(2), borderRadius: 1 },
})
