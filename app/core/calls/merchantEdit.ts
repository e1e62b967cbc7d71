import { givesNothing, params, post, REMOTE_URL } from '../call'

/** The keys of the items that can be handed in; `location` carries `lat`, `lng` and `addr`. */
export const EDIT_ITEMS = [
  'headimg',
  'name',
  'shortName',
  'tagCode',
  'phone',
  'intro',
  'nature',
  'albumBg',
  'docs',
  'incharge',
  'inchargePhone',
  'location',
] as const
export type EditItem = (typeof EDIT_ITEMS)[number]

/** Items that need no audit: opening hours, the workbench's background and the cover. */
export const INSTANT_ITEMS = ['openingTime', 'mineBg', 'bgUrl'] as const
export type InstantItem = (typeof INSTANT_ITEMS)[number]

/** `items` joins the changed keys by commas. Lists of pictures travel as JSON text. */
export type EditRequest = { items: string; item?: string; auditFailItemName?: string; reason?: string } & {
  [Field in Exclude<EditItem, 'location'> | 'lat' | 'lng' | 'addr']?: string | number | null
}

/** Calls that change the user's own enterprise. All but the instant items are audited first. */
export const merchantEditCalls = {
  bizMerchantEditData: post(`${REMOTE_URL}/biz/merchant/edit/data`, params<EditRequest>, givesNothing),
  bizMerchantEditItem: post(
    `${REMOTE_URL}/biz/merchant/edit/item`,
    params<{ item: EditItem | InstantItem; value: string }>,
    givesNothing,
  ),
  /** Without a city the enterprise keeps its own. */
  bizMerchantEditItemEditAddress: post(
    `${REMOTE_URL}/biz/merchant/edit/address`,
    (cityId: number | null, lng: number, lat: number, addr: string) => ({
      cityId: cityId ?? undefined,
      lng,
      lat,
      addr,
    }),
    givesNothing,
  ),
}
