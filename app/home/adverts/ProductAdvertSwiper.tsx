import { type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { AdvertPager } from '../../component/media/AdvertPager'
import { w1 } from '../../component/screenScale'
import { colors, radius } from '../../component/theme'
import { useIsFirstRender } from '../../core/hooks/useIsFirstRender'
import { screenSize } from '../../core/native/screenSize'
import { adsJumpPage } from '../../core/routing/adverts'
import { type AdvertColours, firstColours, pageColours } from './advertColours'
import { Backdrop } from './Backdrop'
import { useAdverts } from './useAdverts'

export interface AdvertSwiperHandle {
  setAutoplay: (on: boolean) => void
}

/** The height of the adverts with their ground. */
export const ADVERTS_HEIGHT = w1(154)

/** The ground until the first advert shows. */
export const noAdvertColor = '#D6E3FF'
const groundColor = '#3e7dd6'
const boneColor = '#EEF3FF'

interface Props {
  /** The colour of the present page's bar, and of the ground behind adverts that have none. */
  color?: string
  /** Called with the colours of the advert in view. */
  changeColor?: (...colours: AdvertColours) => void
  ref?: Ref<AdvertSwiperHandle>
}

/** The ground behind the adverts, with a curved lower edge. */
const Ground = ({ color }: { color: string }) => (
  <>
    <Backdrop color={color} style={styles.backdrop} />
    <Svg
      width={screenSize().width}
      height={w1(14)}
      viewBox="0 0 375 14"
      preserveAspectRatio="none"
      style={styles.edge}
    >
      <Path d="M0 14V0Q187.5 26 375 0V14z" fill={colors.surface} />
    </Svg>
  </>
)

/** The adverts on top of the shopping screens, on a ground in the colour of the one in view. */
export function ProductAdvertSwiper({ color = groundColor, changeColor, ref }: Props) {
  const isFirst = useIsFirstRender()
  const [page, setPage] = useState(0)
  const [autoplay, setAutoplay] = useState(true)
  const [ground, setGround] = useState(changeColor ? noAdvertColor : groundColor)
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
    if (adverts) paint(pageColours(adverts[next], color))
  }

  if (adverts?.length === 0) return <View />
  const shown = isFirst ? null : adverts?.filter(({ url }) => url)
  return (
    <View style={styles.block}>
      {isFirst ? <View style={[styles.backdrop, { backgroundColor: ground }]} /> : <Ground color={ground} />}
      {shown ? (
        <>
          <AdvertPager
            key={shown.map(({ url }) => url).join()}
            adverts={shown}
            onPress={adsJumpPage}
            width={screenSize().width}
            height={w1(100)}
            pictureWidth={w1(345)}
            pictureHeight={w1(100)}
            every={autoplay ? 2500 : 0}
            onTurn={turn}
          />
          <View style={styles.bars}>
            {shown.map(({ url }, i) => (
              <View key={url} style={[styles.bar, { backgroundColor: i === page ? color : colors.hint }]} />
            ))}
          </View>
        </>
      ) : (
        <View style={styles.bone} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  block: { height: ADVERTS_HEIGHT, paddingTop: w1(12), backgroundColor: colors.surface },
  backdrop: { position: 'absolute', top: 0, left: 0, right: 0, height: w1(96) },
  edge: { position: 'absolute', top: w1(96) - w1(14), left: 0 },
  bone: {
    width: w1(345),
    height: w1(100),
    alignSelf: 'center',
    borderRadius: radius.control,
    backgroundColor: boneColor,
  },
  bars: { flexDirection: 'row', justifyContent: 'center', gap: w1(4), marginTop: w1(12) },
  bar: { width: w1(16), height: w1(2), borderRadius: 1 },
})
