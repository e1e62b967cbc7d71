import type { Region } from '../../core/types/address'
import type { AreaNode, MapPlace } from '../../core/types/places'
import { addressSortOut, txMapCheck } from '../../core/utils/places'
import { NO_REGION, regionAtPlace } from '../../core/utils/region'
import { isRealPhone } from '../../core/utils/texts'

/** What an address form holds. */
export interface AddressDraft extends Region {
  linkman: string
  phone: string
  street: string
  lat: number
  lng: number
}

export const EMPTY_DRAFT: AddressDraft = { ...NO_REGION, linkman: '', phone: '', street: '', lat: 0, lng: 0 }

/** What is saved of a draft. */
export const savedFields = ({
  linkman,
  phone,
  provinceName,
  provinceCode,
  cityName,
  cityCode,
  areaName,
  areaCode,
  street: address,
}: AddressDraft) => ({
  linkman,
  phone,
  provinceName,
  provinceCode,
  cityName,
  cityCode,
  areaName,
  areaCode,
  address,
})

const LONGEST_NAME = 20
const hasBlank = (text: string) => !text || text.includes(' ')

/** The message about the first entry that is missing or wrong; null when the address is complete. */
export const addressFault = (draft: AddressDraft): string | null => {
  const { linkman, phone, provinceName, cityName, areaName, street } = draft
  if (hasBlank(linkman)) return '请输入收货人姓名，且不能带有空格！'
  if (linkman.length > LONGEST_NAME) return '收货人姓名不能超过20个字符！'
  if (!phone) return '请输入11位手机号码！'
  if (!provinceName) return '请选择省！'
  if (!cityName) return '请选择市！'
  if (!areaName) return '请选择区！'
  if (hasBlank(street)) return '详细地址不能为空或详细地址不能带有空格！'
  return isRealPhone(phone) ? null : '请输入正确手机号码！'
}

type Index = Record<string, AreaNode> | undefined

/** The region in which a place lies, as far as the platform knows it. */
export const locatedDraft = (draft: AddressDraft, place: MapPlace, index: Index): AddressDraft => ({
  ...draft,
  ...regionAtPlace(draft, txMapCheck(index, addressSortOut(place))),
})

/**
 * The draft after a place was picked on the map. What the platform does not know of it is left out, unless
 * the map's own names and codes will do.
 */
export const placedDraft = (
  draft: AddressDraft,
  place: MapPlace,
  index: Index,
  mapCodes = false,
): AddressDraft => {
  const own = addressSortOut(place)
  const known = txMapCheck(index, own)
  const found = mapCodes ? { ...own, ...known } : known
  return {
    ...draft,
    ...regionAtPlace(draft, found),
    street: found.XXAddress || draft.street,
    lat: own.lat || draft.lat,
    lng: own.lng || draft.lng,
  }
}

/** Whether region or street differ between two drafts. */
export const isMoved = (before: AddressDraft, after: AddressDraft): boolean =>
  before.street !== after.street ||
  before.provinceCode !== after.provinceCode ||
  before.cityCode !== after.cityCode ||
  before.areaCode !== after.areaCode

/** Whether the point of an address still fits after changes by hand. A floor or a room may have been added. */
export const keepsPoint = (before: AddressDraft, after: AddressDraft): boolean =>
  after.street.startsWith(before.street) && !isMoved(before, { ...after, street: before.street })
