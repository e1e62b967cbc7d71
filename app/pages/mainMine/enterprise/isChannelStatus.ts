import { MERCHANT_STATUS_PSAA, merchantHavePermission } from '../../../core/merchantTypes'
import { d } from '../../../core/state'

/** The user's enterprise is a brand in force. Only such a one decides agency applications. */
export const isChannelStatus = (): boolean =>
  merchantHavePermission(d.user?.merchantType, 'channel') &&
  d.user?.merchantTypeStatus === MERCHANT_STATUS_PSAA
