import type { BankCardRecord, PayChannelCode, PayChannels } from '../../core/types/payment'

export type AppChannelCode = Exclude<PayChannelCode, 'BANK' | 'UNIONPAY_APP'>

/** How somebody pays: a WeChat or Alipay channel, one of his cards, UnionPay, or a transfer. */
export type PaySelection =
  | { selectType: 'third'; selectPay: AppChannelCode }
  | { selectType: 'card'; selectPay: BankCardRecord }
  | { selectType: 'unionPay' | 'offline'; selectPay?: null }

/** The default channel is the first of these that is enabled. */
const PREFERRED: AppChannelCode[] = ['WEIXIN_APP2', 'WEIXIN_APP3', 'WEIXIN_APP', 'ALIPAY_H5', 'ALIPAY_NATIVE']

export const isAppChannel = (code: string): code is AppChannelCode =>
  PREFERRED.includes(code as AppChannelCode)

export const isWechat = (code: AppChannelCode): boolean => code.startsWith('WEIXIN')

/** The channel that is chosen by default. */
export const defaultChannel = (enabled: PayChannels): PaySelection | null => {
  const code = PREFERRED.find(one => one in enabled)
  if (code) return { selectType: 'third', selectPay: code }
  return 'UNIONPAY_APP' in enabled ? { selectType: 'unionPay' } : null
}

/** "工商银行(1234)"; a number of four characters or fewer stands alone. */
export const cardLabel = ({
  bank,
  bankName,
  bankCard,
}: Pick<BankCardRecord, 'bank' | 'bankCard'> & { bankName?: string }): string =>
  (bank || bankName || '') + (bankCard.length > 4 ? `(${bankCard.slice(-4)})` : bankCard)

export const selectionLabel = (selection: PaySelection | null): string => {
  switch (selection?.selectType) {
    case 'third':
      return isWechat(selection.selectPay) ? '微信支付' : '支付宝支付'
    case 'card':
      return cardLabel(selection.selectPay)
    case 'unionPay':
      return '银联支付'
    case 'offline':
      return '对公转账'
    default:
      return ''
  }
}
