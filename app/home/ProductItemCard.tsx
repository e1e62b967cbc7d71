import { Component, createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../component/buttons/Press'
import { NetImage } from '../component/media/NetImage'
import { PlayMark } from '../component/media/PlayMark'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { PriceText } from '../component/text/PriceText'
import { colors, radius } from '../component/theme'
import type { GoodsEvent } from '../core/types/goods'
import { getMerchantInfoHeadimg } from '../core/utils/enterpriseLabels'
import { EstateGround } from './EstateGround'
import { GoodsTagPill } from './GoodsTagPill'
import { getDragonListItemHeight, goodsCardFacts, goodsCardRows, RED, titleLines } from './goodsCard'
import { openGoods } from './openGoods'
import { VideoGifPreview } from './VideoGifPreview'

interface Props {
  data?: GoodsEvent
  /** Design units. */
  width?: number
  isWaterfallList?: boolean
  /** Position in the list. */
  index?: number
  /** The preview of the video moves. */
  bPlayAniGif?: boolean
  marginLeft?: number
  marginTop?: number
  /** Opens the goods in place of the card. */
  openDetail?: (data: GoodsEvent) => void
  /** The list around the card: with `checkVideo` it opens as a feed of short videos. */
  listData?: readonly GoodsEvent[]
  checkVideo?: boolean
  productListType?: 'product_home' | 'product_special'
  productMerchantCode?: string
}

/** The card of one goods in the lists of the shopping side. */
export class ProductItemCard extends Component<Props, { bSImage: boolean }> {
  /** Pictures come after the texts, and not all at once. */
  state = { bSImage: false }
  private preview = createRef<VideoGifPreview>()
  private timer?: ReturnType<typeof setTimeout>

  componentDidMount() {
    const { index = 0 } = this.props
    this.timer = setTimeout(() => this.setState({ bSImage: true }), index % 2 ? 1300 : 800)
  }

  /** A scrolling list changes the play flag often: it goes to the preview alone. */
  shouldComponentUpdate({ data, bPlayAniGif = false }: Props, { bSImage }: { bSImage: boolean }) {
    if (bPlayAniGif !== (this.props.bPlayAniGif ?? false)) this.playVideo(bPlayAniGif)
    return data !== this.props.data || bSImage !== this.state.bSImage
  }

  componentWillUnmount() {
    clearTimeout(this.timer)
  }

  playVideo(flag: boolean): void {
    this.preview.current?.playVideo(flag)
  }

  private open = () => {
    const { data, openDetail, listData, index, checkVideo, productListType, productMerchantCode } = this.props
    if (openDetail) return openDetail(data!)
    openGoods(data!, {
      productMerchantCode,
      listData: listData as GoodsEvent[] | undefined,
      index,
      checkVideo,
      productListType,
    })
  }

  private renderMedia(side: number) {
    const { cover, video } = goodsCardFacts(this.props.data!)
    if (!this.state.bSImage) return null
    return (
      <>
        {cover && <NetImage source={{ uri: cover }} width={side} height={side} thumbnailRatio={0.9} />}
        {!cover && video && (
          <VideoGifPreview
            ref={this.preview}
            url={video}
            width={side}
            height={side}
            bPlay={this.props.bPlayAniGif}
          />
        )}
        {cover && video && (
          <View style={styles.mark}>
            <PlayMark size={w1(16)} />
          </View>
        )}
      </>
    )
  }

  render() {
    const { data, width = 168, isWaterfallList = false, marginLeft = 0, marginTop = 0 } = this.props
    if (!data) return null
    const { title, merchant, product } = data
    const { price, tags } = goodsCardFacts(data)
    const lines = titleLines(title, isWaterfallList)
    const side = w1(width)
    const size = { width: side, height: w1(getDragonListItemHeight(data, isWaterfallList, width)) }
    return (
      <Press
        onPress={this.open}
        activeOpacity={0.9}
        accessibilityLabel={title}
        style={[styles.card, size, { marginLeft, marginTop }]}
      >
        {product?.typeCode === 'estate' && <EstateGround />}
        <View style={[styles.media, { width: side, height: side }]}>{this.renderMedia(side)}</View>
        <View style={styles.facts}>
          {lines > 0 && (
            <AppText
              numberOfLines={lines}
              style={[styles.title, { height: w1(goodsCardRows.titleLine) * lines }]}
            >
              {title}
            </AppText>
          )}
          <View style={styles.price}>
            <PriceText yuan={price} color={RED} />
          </View>
          <View style={styles.tags}>
            {tags.map(tag => (
              <GoodsTagPill key={tag.text} {...tag} />
            ))}
          </View>
          <View style={styles.enterprise}>
            <View style={styles.logo}>
              {this.state.bSImage && merchant && (
                <NetImage
                  source={{ uri: getMerchantInfoHeadimg(merchant) }}
                  width={w1(18)}
                  height={w1(18)}
                  borderRadius={w1(9)}
                />
              )}
            </View>
            <AppText numberOfLines={1} style={styles.name}>
              {merchant?.name}
            </AppText>
          </View>
        </View>
      </Press>
    )
  }
}

const styles = StyleSheet.create({
  card: { borderRadius: radius.card, overflow: 'hidden', backgroundColor: colors.surface },
  media: { backgroundColor: '#F1F1F1' },
  mark: { position: 'absolute', top: w1(6), left: w1(6) },
  facts: { paddingTop: w1(goodsCardRows.gap), paddingHorizontal: w1(8) },
  title: { lineHeight: w1(goodsCardRows.titleLine), fontVariant: ['tabular-nums'] },
  price: { height: w1(goodsCardRows.price), justifyContent: 'center' },
  tags: { height: w1(goodsCardRows.tags), flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  enterprise: {
    height: w1(goodsCardRows.enterprise),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(5),
  },
  logo: { width: w1(18), height: w1(18), borderRadius: w1(9), backgroundColor: '#F1F1F1' },
  name: { maxWidth: w1(100), fontSize: 11, color: colors.muted },
})
