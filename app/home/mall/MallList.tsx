import type { ComponentProps, ReactNode } from 'react'
import { Component, createRef } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { emit } from '../../core/events'
import { GoodsWaterfall } from '../../pages/merchantDragonList/GoodsWaterfall'
import { ProductAdvertSwiper } from '../adverts/ProductAdvertSwiper'
import type { HandOver } from '../feeds/goodsQuery'
import { homeGoodsQuery } from '../feeds/goodsQuery'
import type { HomeTopHandle } from '../HomeTop'
import { HomeTop } from '../HomeTop'
import { homeEventApi } from '../homeEventApi'
import type { SortBarHandle } from './GoodsSortBar'
import { GoodsSortBar } from './GoodsSortBar'

interface Props extends Pick<ComponentProps<typeof GoodsWaterfall>, 'fetchPage' | 'kept'> {
  title?: string
  /** Between the adverts and the goods. */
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

/** The frame of a mall: search and scan in the colour of the advert in view, then blocks and goods. */
export class MallList extends Component<Props> {
  private top = createRef<HomeTopHandle>()
  private grid = createRef<GoodsWaterfall>()
  private filterBar = createRef<SortBarHandle>()
  private headerHeight = Number.POSITIVE_INFINITY
  private offset = 0

  /** Asks anew and stays where the user is. */
  reload = (): void => this.grid.current?.reload(Math.min(this.offset, this.headerHeight))

  scrollToTop = (): void => this.grid.current?.scrollTo(0)

  private changeColor = (color: string) => this.top.current?.paint(color)

  private scrolled = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    this.offset = nativeEvent.contentOffset.y
    this.top.current?.follow(this.offset)
    this.filterBar.current?.show(this.offset > this.headerHeight)
  }

  private reloadBlocks = () => {
    emit('merchantHomeReload')
    emit('mainProductReload')
  }

  private topView = () => (
    <View
      onLayout={({ nativeEvent }) => {
        this.headerHeight = nativeEvent.layout.height
      }}
    >
      <ProductAdvertSwiper color={colors.main} changeColor={this.changeColor} />
      {this.props.children}
    </View>
  )

  render() {
    const { title, fetchPage, kept } = this.props
    return (
      <View style={styles.fill}>
        <HomeTop ref={this.top} title={title} searchPage="product" />
        <View style={styles.fill}>
          <GoodsWaterfall
            ref={this.grid}
            fetchPage={fetchPage}
            kept={kept}
            renderHeader={this.topView}
            onScroll={this.scrolled}
            onRefreshCallBackFunction={this.reloadBlocks}
            footer="button"
            shares
            attends
          />
          <GoodsSortBar ref={this.filterBar} />
        </View>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  fill: { flex: 1, backgroundColor: colors.page },
  heading: { ...type.heading, marginHorizontal: w1(15), marginTop: w1(16), marginBottom: w1(10) },
})
