import { createContext, memo, useContext, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../component/buttons/Press'
import { NetImage } from '../component/media/NetImage'
import { PlayMark } from '../component/media/PlayMark'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { PriceText } from '../component/text/PriceText'
import { colors, radius } from '../component/theme'
import { useLatest } from '../core/hooks/useLatest'
import type { GoodsEvent } from '../core/types/goods'
import { getMerchantInfoHeadimg } from '../core/utils/enterpriseLabels'
import { EstateGround } from './EstateGround'
import { GoodsTagPill } from './GoodsTagPill'
import { getDragonListItemHeight, goodsCardFacts, goodsCardRows, goodsColors, titleLines } from './goodsCard'
import { openGoods } from './openGoods'
import { VideoGifPreview } from './VideoGifPreview'

interface Props {
  data?: GoodsEvent
  /** Width in design units, as for `w1`. */
  width?: number
  isWaterfallList?: boolean
  /** Position in the list. */
  index?: number
  /** Whether the preview of the video moves. */
  bPlayAniGif?: boolean
  marginLeft?: number
  marginTop?: number
  /** Opens the goods in place of the card. */
  openDetail?: (data: GoodsEvent) => void
  /** Answers the items of the list around the card at the tap. With `checkVideo` they open as a feed of short videos. */
  listData?: () => readonly GoodsEvent[]
  checkVideo?: boolean
  productListType?: 'product_home' | 'product_special'
  productMerchantCode?: string
}

/** Whether the preview moves. It changes often while a list scrolls, and by a context the card need not render again. */
const IsPlaying = createContext(false)

function Preview({ url, side }: { url: string; side: number }) {
  return <VideoGifPreview url={url} width={side} height={side} bPlay={useContext(IsPlaying)} />
}

function Media({ data, side }: { data: GoodsEvent; side: number }) {
  const { cover, video } = goodsCardFacts(data)
  return (
    <>
      {cover && <NetImage source={{ uri: cover }} width={side} height={side} thumbnailRatio={0.9} />}
      {!cover && video && <Preview url={video} side={side} />}
      {cover && video && (
        <View style={styles.mark}>
          <PlayMark size={w1(16)} />
        </View>
      )}
    </>
  )
}

interface CardProps extends Pick<Props, 'width' | 'isWaterfallList' | 'index' | 'marginLeft' | 'marginTop'> {
  data: GoodsEvent
  onPress: () => void
}

function CardView({
  data,
  width = 168,
  isWaterfallList = false,
  index = 0,
  marginLeft = 0,
  marginTop = 0,
  onPress,
}: CardProps) {
  /** Pictures come after the texts, and not all at once. */
  const [hasPictures, setHasPictures] = useState(false)
  const [delay] = useState(index % 2 ? 1300 : 800)
  useEffect(() => {
    const timer = setTimeout(() => setHasPictures(true), delay)
    return () => clearTimeout(timer)
  }, [delay])

  const { title, merchant, product } = data
  const { price, tags } = goodsCardFacts(data)
  const lines = titleLines(title, isWaterfallList)
  const side = w1(width)
  const size = { width: side, height: w1(getDragonListItemHeight(data, isWaterfallList, width)) }
  return (
    <Press onPress={onPress} activeOpacity={0.9} style={[styles.card, size, { marginLeft, marginTop }]}>
      {product?.typeCode === 'estate' && <EstateGround />}
      <View style={[styles.media, { width: side, height: side }]}>
        {hasPictures && <Media data={data} side={side} />}
      </View>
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
          <PriceText yuan={price} color={goodsColors.price} />
        </View>
        <View style={styles.tags}>
          {tags.map(tag => (
            <GoodsTagPill key={tag.text} {...tag} />
          ))}
        </View>
        <View style={styles.enterprise}>
          <View style={styles.logo}>
            {hasPictures && merchant && (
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

/** Rendered again for other goods only. */
const Card = memo(CardView, (before, now) => before.data === now.data)

/** The card of one goods in the lists of the shopping side. */
export function ProductItemCard({ bPlayAniGif = false, ...props }: Props) {
  const latest = useLatest(props)
  const [openCard] = useState(() => () => {
    const { openDetail, productMerchantCode, index, checkVideo, productListType, ...card } = latest.current
    const listData = card.listData?.() as GoodsEvent[] | undefined
    if (openDetail) openDetail(card.data!)
    else openGoods(card.data!, { productMerchantCode, listData, index, checkVideo, productListType })
  })
  const { data, width, isWaterfallList, index, marginLeft, marginTop } = props
  if (!data) return null
  return (
    <IsPlaying value={bPlayAniGif}>
      <Card
        data={data}
        width={width}
        isWaterfallList={isWaterfallList}
        index={index}
        marginLeft={marginLeft}
        marginTop={marginTop}
        onPress={openCard}
      />
    </IsPlaying>
  )
}

const styles = StyleSheet.create({
  card: { borderRadius: radius.card, overflow: 'hidden', backgroundColor: colors.surface },
  media: { backgroundColor: colors.sunken },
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
  logo: { width: w1(18), height: w1(18), borderRadius: w1(9), backgroundColor: colors.sunken },
  name: { maxWidth: w1(100), fontSize: 11, color: colors.muted },
})
