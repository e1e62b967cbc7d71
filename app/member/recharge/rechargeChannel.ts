import { toast } from '../../core/toast'
import type { PayChannels } from '../../core/types/payment'
import type { PaySelection } from '../../wallet/pay/selection'

const WECHAT_CODES = ['WEIXIN_APP2', 'WEIXIN_APP3', 'WEIXIN_APP'] as const

export const UNAVAILABLE = '支付方式暂不能使用！'

/** The WeChat channel that pays a charge. */
export const wechatIn = (enabled: PayChannels) => WECHAT_CODES.find(code => code in enabled)

/**
 * Chooses WeChat wherever it is enabled. Otherwise a bank card can take its place; the member hears that WeChat is
 * missing, unless something was chosen before.
 */
export const chooseWechat = (enabled: PayChannels, former: PaySelection | null): PaySelection | null => {
  const selectPay = wechatIn(enabled)
  if (!selectPay && !former) toast(UNAVAILABLE)
  return selectPay ? { selectType: 'third', selectPay } : null
}
