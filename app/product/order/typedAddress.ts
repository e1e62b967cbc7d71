import type { AddressDraft } from '../../account/address/addressDraft'
import { isRealPhone } from '../../core/utils/texts'

/** What is missing first of an address typed into an order; null when it is complete. */
export const typedAddressFault = (draft: AddressDraft): string | null => {
  const { linkman, phone, provinceName, cityName, areaName, street } = draft
  if (!linkman.trim()) return '请输入收货人姓名！'
  if (!phone) return '请输入11位手机号码！'
  if (!provinceName) return '请选择省！'
  if (!cityName) return '请选择市！'
  if (!areaName) return '请选择区！'
  if (!street.trim()) return '请输入详细地址！'
  return isRealPhone(phone) ? null : '请输入正确手机号码！'
}
