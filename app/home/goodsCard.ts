import { colors } from '../component/theme'
import type { GoodsEvent } from '../core/types/goods'
import { goodsCover, goodsMedia } from '../core/utils/goodsMedia'
import { fen2yuan } from '../core/utils/money'

/** A pill on a goods card; its ground is a tint of its colour. */
export interface GoodsTag {
  text: string
  color: string
}

/** The colours of a goods card: of its price, and of its pills by kind and by play type. */
export const goodsColors = {
  price: '#FF3B30',
  virtual: '#FF3B30',
  deposit: '#FFB74D',
  store: '#2F95FB',
  delivery: colors.main,
  rebate: '#FF6F00',
  original: colors.hint,
}

const kindTag = ({ product, addressType }: GoodsEvent): GoodsTag | undefined => {
  switch (product?.typeCode) {
    case 'virtual':
      return { text: '虚拟商品', color: goodsColors.virtual }
    case 'deposit':
    case 'estate':
      return { text: '定金商品', color: goodsColors.deposit }
    case 'service':
      return { text: '到店商品', color: goodsColors.store }
    case 'logistics':
      return addressType === 'merchant'
        ? { text: '到店商品', color: goodsColors.store }
        : { text: '物流商品', color: goodsColors.delivery }
  }
}

const playTag = ({ typeCode, typeCodeName }: GoodsEvent): GoodsTag =>
  typeCode === 'original'
    ? { text: '原价商品', color: goodsColors.original }
    : { text: typeCodeName ?? '', color: goodsColors.rebate }

/** The price that stands for all SKUs in a list, in fen. */
export const listPrice = ({ onshelf, minPrice }: Partial<GoodsEvent>): number | undefined =>
  onshelf?.onshelfSkus?.[0]?.price ?? minPrice ?? undefined

/** What a goods card shows of an offer. */
export interface GoodsCardFacts {
  cover?: string
  video?: string
  /** In yuan. */
  price: string
  /** How the goods are handed over, when that has a name, then the play type. */
  tags: GoodsTag[]
}

export const goodsCardFacts = (event: GoodsEvent): GoodsCardFacts => {
  const kind = kindTag(event)
  const price = listPrice(event)
  return {
    cover: goodsCover(event.fileJson),
    video: goodsMedia(event.fileJson).video,
    price: price === undefined ? '0' : fen2yuan(price),
    tags: [...(kind ? [kind] : []), playTag(event)],
  }
}

/** Heights of the rows under the square picture, in design units. The card is drawn by them. */
export const goodsCardRows = { gap: 8, titleLine: 20, price: 28, tags: 20, enterprise: 34 }

/** The width of a title, counted in Chinese characters: all others are narrower. */
const widthOf = (title: string) =>
  [...title].reduce((sum, letter) => {
    if (letter > '\u2e80') return sum + 1
    return sum + (letter === ' ' ? 0.3 : /[A-Z@%&]/.test(letter) ? 0.8 : 0.58)
  }, 0)

/** Two lines for the titles of a waterfall that don't fit into one. */
export const titleLines = (title: string | null | undefined, isWaterfallList: boolean): number => {
  if (!title) return 0
  return isWaterfallList && widthOf(title) > 10.5 ? 2 : 1
}

/** Height of a goods card of a width, in design units. */
export const getDragonListItemHeight = (
  { title }: Pick<GoodsEvent, 'title'>,
  isWaterfallList: boolean,
  width = 168,
): number => {
  const { gap, titleLine, price, tags, enterprise } = goodsCardRows
  return width + gap + titleLine * titleLines(title, isWaterfallList) + price + tags + enterprise
}
