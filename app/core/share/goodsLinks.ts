/** Addresses of shared goods, as the platform makes them. Null when it does not. */
import { wxAppId } from '../appConstants'
import { shareCalls } from '../calls/share'
import { encode } from '../httpClient'
import { service } from '../service'
import { h5Link } from './h5Link'
import { miniProgramUrls } from './miniProgramUrls'
import { ownCode } from './sharer'

export interface SharedGoods {
  /** Code of the goods, or of a supply source when `sharePath` is "supplyDetails". */
  productCode?: string
  eventCode?: string
  activityType?: string
  sharePath: string
  /** A house layout, shared in place of goods. */
  layoutId?: string | number
}

const { getEventWxShareParams } = service({ getEventWxShareParams: shareCalls.getEventWxShareParams })

const { MINIMERCHANT, MARCHANTURLS } = miniProgramUrls

const credit = ({ activityType }: SharedGoods, code: string) =>
  activityType === 'inreward' ? { clerk_code: code } : {}

/** The path of the goods' page in the mini program. `code` is the credited user's. */
export const goodsPagePath = async (goods: SharedGoods, code: string): Promise<string | null> => {
  const { eventCode = '', activityType = '', layoutId } = goods
  if (layoutId)
    return `${MINIMERCHANT.layout}?${encode({ id: layoutId, higherLevelCode: ownCode(), wxAppId })}`
  const { success, data } = await getEventWxShareParams(eventCode, activityType)
  return success ? `${data.path}&${encode({ fromApp: true, wxAppId, ...credit(goods, code) })}` : null
}

/** The address of the goods' web page. */
export const goodsWebAddress = async (goods: SharedGoods, code: string): Promise<string | null> => {
  const { productCode, activityType, sharePath, layoutId } = goods
  if (layoutId) return `${MARCHANTURLS.layout}?${encode({ id: layoutId, higherLevelCode: ownCode() })}`
  const named = sharePath === 'commodityShare' ? { eventCode: productCode, activityType } : { productCode }
  const record = { higherLevelCode: ownCode(), ...named, ...credit(goods, code) }
  const more = sharePath === 'commodityShare' ? { installApp: true } : {}
  return h5Link({ sharePath, record: { ...record, ...more }, query: { ...named, higherLevelCode: code } })
}
