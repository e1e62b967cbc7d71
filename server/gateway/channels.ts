import { randomBytes } from 'node:crypto'
import { wxAppId, wxMinIdPay } from '../../app/core/appConstants'
import type { PayChannelCode } from '../../app/core/types/payment'
import type { Control } from '../core/control'
import { piece } from '../core/world'
import type { PayOrder } from './payOrders'
import { payAddress, payPage } from './payPage'

/** The channels that people can use. */
export const enabledChannels = piece<PayChannelCode[]>(() => [
  'WEIXIN_APP',
  'ALIPAY_H5',
  'BANK',
  'UNIONPAY_APP',
])

type ParamsOf = (order: PayOrder, origin: string) => Record<string, string> | undefined

/** What each channel needs to begin. */
export const channelParams: Record<PayChannelCode, ParamsOf> = {
  WEIXIN_APP: ({ token }) => ({
    appid: wxAppId,
    partnerid: 'local-partner',
    prepayid: token,
    package: 'Sign=WXPay',
    noncestr: randomBytes(8).toString('hex'),
    timestamp: String(Math.floor(Date.now() / 1000)),
    sign: randomBytes(16).toString('hex'),
  }),
  WEIXIN_APP2: ({ token }) => ({ app_id: wxAppId, prepay_id: token }),
  WEIXIN_APP3: ({ token }) => ({ original_id: wxMinIdPay, rc_Result: token }),
  ALIPAY_H5: (order, origin) => ({ url: payAddress(origin, order) }),
  ALIPAY_NATIVE: (order, origin) => ({ url: payPage(origin, order) }),
  UNIONPAY_APP: ({ token }) => ({ rc_Result: token }),
  BANK: () => undefined,
}

export const payControls: Record<string, Control> = {
  /** {codes}: the channels that can be used from now on. */
  payChannels({ codes }, world) {
    enabledChannels(world).splice(0, Number.POSITIVE_INFINITY, ...codes)
  },
}
