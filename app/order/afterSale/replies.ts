import type { AfterSale, AfterSaleReply } from '../../core/types/order'
import { jsonParse } from '../../core/utils/json'

/** A step that was taken again, to correct a number, counts as it was taken last. */
const latestReply = (claim: AfterSale | null | undefined, typeCode: AfterSaleReply['typeCode']) =>
  claim?.replys?.findLast(one => one.typeCode === typeCode)

/**
 * The texts of a step of an after-sale; null when it has not been taken. `store_agree` tells where the goods
 * go: `linkman`, `phone`, `address`; `upload_return_info` the `trackingNumber` with which they come back.
 */
export const replyOf = (
  claim: AfterSale | null | undefined,
  typeCode: AfterSaleReply['typeCode'],
): { [field: string]: string | undefined } | null => {
  const reply = latestReply(claim, typeCode)
  if (!reply) return null
  const content = jsonParse(reply.content)
  const fields = content && typeof content === 'object' ? Object.entries(content) : []
  return Object.fromEntries(fields.filter((field): field is [string, string] => typeof field[1] === 'string'))
}

/** The pictures in the `url` of an after-sale or of one of its replies. */
export const photosIn = (text: string | null | undefined): string[] => {
  const list = jsonParse(text)
  return Array.isArray(list) ? list.filter(one => typeof one === 'string' && one) : []
}

/** The pictures of the parcel with which the goods come back. */
export const returnPhotos = (claim: AfterSale | null | undefined): string[] =>
  photosIn(latestReply(claim, 'upload_return_info')?.url)
