import { type ComponentProps, type ReactNode, type Ref, useImperativeHandle, useRef } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { emit } from '../../core/events'
import { GoodsWaterfall, type GoodsWaterfallHandle } from '../../pages/merchantDragonList/GoodsWaterfall'
import { ADVERTS_HEIGHT, type AdvertSwiperHandle, ProductAdvertSwiper } from '../adverts/ProductAdvertSwiper'
import type { HandOver } from '../feeds/goodsQuery'
import { homeGoodsQuery } from '../feeds/goodsQuery'
import type { HomeTopHandle } from '../HomeTop'
import { HomeTop } from '../HomeTop'
import { homeEventApi } from '../homeEventApi'
import type { SortBarHandle } from './GoodsSortBar'
import { GoodsSortBar } from './GoodsSortBar'

interface Props extends Pick<ComponentProps<typeof GoodsWaterfall>, 'fetchPage' | 'kept'> {
  ref?: Ref<MallListHandle>
  title?: string
  /** What stands between the adverts and the goods. */
  children: ReactNode
}

/** The goods of all enterprises by weight, as the two malls ask for them. */
export const mallPage = (pageIndex: number, kind?: HandOver) =>
  homeEventApi.eventFastPageAsync({
    ...homeGoodsQuery(pageIndex, kind),
    sortType: 'weight',
    sortOrder: 'desc',
  })

export const MallHeading = ({ children }: { children: string }) => (
  <AppText style={styles.heading}>{children}</AppText>
)

export interface MallListHandle {
  /** Asks anew and stays where the user is. */
  reload(): void
  scrollToTop(): void
}

const reloadBlocks = () => {
  emit('merchantHomeReload')
  emit('mainProductReload')
}

/** The frame of a mall: search and scan in the colour of the advert in view, then blocks and goods. */
export function MallList({ ref, title, fetchPage, kept, children }: Props) {
  const top = useRef<HomeTopHandle>(null)
  const adverts = useRef<AdvertSwiperHandle>(null)
  const grid = useRef<GoodsWaterfallHandle>(null)
  const sortBar = useRef<SortBarHandle>(null)
  const headerHeight = useRef(Number.POSITIVE_INFINITY)
  const offset = useRef(0)
  useImperativeHandle(ref, () => ({
    reload: () => grid.current?.reload(Math.min(offset.current, headerHeight.current)),
    scrollToTop: () => grid.current?.scrollTo(0),
  }))

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    offset.current = nativeEvent.contentOffset.y
    top.current?.follow(offset.current)
    adverts.current?.setAutoplay(offset.current < ADVERTS_HEIGHT)
    sortBar.current?.show(offset.current > headerHeight.current)
  }

  const renderHeader = () => (
    <View
      onLayout={({ nativeEvent }) => {
        headerHeight.current = nativeEvent.layout.height
      }}
    >
      <ProductAdvertSwiper
        ref={adverts}
        color={colors.main}
        changeColor={color => top.current?.paint(color)}
      />
      {children}
    </View>
  )

  return (
    <View style={styles.fill}>
      <HomeTop ref={top} title={title} searchPage="product" />
      <View style={styles.fill}>
        <GoodsWaterfall
          ref={grid}
          fetchPage={fetchPage}
          kept={kept}
          renderHeader={renderHeader}
          onScroll={onScroll}
          onRefreshCallBackFunction={reloadBlocks}
          footer="button"
          shares
        />
        <GoodsSortBar ref={sortBar} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: colors.page },
  heading: { ...type.heading, marginHorizontal: w1(15), marginTop: w1(16), marginBottom: w1(10) },
})
