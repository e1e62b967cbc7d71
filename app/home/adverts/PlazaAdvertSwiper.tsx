import { type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AdvertPager } from '../../component/media/AdvertPager'
import { w1 } from '../../component/screenScale'
import { colors, radius } from '../../component/theme'
import { openPlazaAdvert } from './openPlazaAdvert'
import type { AdvertSwiperHandle } from './ProductAdvertSwiper'
import { useAdverts } from './useAdverts'

/** A narrow inset with the adverts of the position "product2". */
export function PlazaAdvertSwiper({ ref }: { ref?: Ref<AdvertSwiperHandle> }) {
  const [autoplay, setAutoplay] = useState(true)
  useImperativeHandle(ref, () => ({ setAutoplay }))
  const adverts = useAdverts('product2')
  if (!adverts?.length) return <View />
  const shown = adverts.filter(({ url }) => url)
  return (
    <View style={styles.inset}>
      <AdvertPager
        key={shown.length}
        adverts={shown}
        onPress={openPlazaAdvert}
        width={w1(345)}
        height={w1(90)}
        pictureWidth={w1(345)}
        pictureHeight={w1(100)}
        every={autoplay ? 2500 : 0}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  inset: {
    width: w1(345),
    height: w1(90),
    marginHorizontal: w1(15),
    marginTop: w1(6),
    marginBottom: w1(4),
    borderRadius: radius.control,
    overflow: 'hidden',
    backgroundColor: colors.sunken,
  },
})
