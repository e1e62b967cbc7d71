import { MERCHANT_STATUS_PSAA, merchantHavePermission } from '../../core/merchantTypes'
import { d } from '../../core/state'

/** Whether the user's enterprise is a brand maker whose check-in is in force. */
export const isBrandMaker = (): boolean =>
  merchantHavePermission(d.user?.merchantType, 'channel') &&
  d.user?.merchantTypeStatus === MERCHANT_STATUS_PSAA
