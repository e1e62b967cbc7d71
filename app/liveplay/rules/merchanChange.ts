import type { GoodsEvent } from '../../core/types/goods'
import { jsonParse } from '../../core/utils/json'

/** The fields of goods in a `merchandise` command. */
export interface GoodsSummary {
  productHeading: string | null
  title: string
  description: string
  total: number | ''
  /**
   * In fen: the price of the first SKU. Goods from a list come without their SKUs, and have their lowest price
   * here.
   */
  minPrice: number
  code: string
  tagCode: string
  typeCode: string
}

export const firstPicture = (fileJson?: string): string | null =>
  jsonParse(fileJson)?.illustration?.[0] || null

export const merchanChange = (
  goods?: (Partial<GoodsEvent> & { total?: number }) | null,
): GoodsSummary | undefined =>
  goods
    ? {
        productHeading: firstPicture(goods.fileJson),
        title: goods.title ?? '',
        description: goods.description ?? '',
        total: goods.total ?? '',
        minPrice: goods.onshelf?.onshelfSkus?.[0]?.price ?? goods.minPrice ?? 0,
        code: goods.code ?? '',
        tagCode: goods.tagCode ?? '',
        typeCode: goods.typeCode ?? '',
      }
    : undefined
