import type { ChannelChoice } from '../../core/calls/payCalls'
import type { BankQuickPayParams, PayChannelCode } from '../../core/types/payment'
import { alipay } from './channels/alipay'
import { bankCard } from './channels/bankCard'
import { unionPay } from './channels/unionPay'
import { wechatApp, wechatPrepaid, wechatToken } from './channels/wechat'
import type { Channel } from './PayAttempt'
import { type PaySelection, selectionLabel } from './selection'

const offline: Channel = { isPaidLater: true, launch: async () => 'nothing' }

/** The channel behind a choice. `title` heads the pay page, `confirmCard` asks for the bank's code. */
export const channelOf = (
  selection: PaySelection,
  confirmCard: (params: BankQuickPayParams) => Promise<void>,
  title = selectionLabel(selection),
): Channel => {
  switch (selection.selectType) {
    case 'card':
      return bankCard(selection.selectPay, confirmCard)
    case 'unionPay':
      return unionPay
    case 'offline':
      return offline
    case 'third':
      return {
        WEIXIN_APP: wechatApp,
        WEIXIN_APP2: wechatPrepaid,
        WEIXIN_APP3: wechatToken,
        ALIPAY_H5: alipay('url', title),
        ALIPAY_NATIVE: alipay('html', title),
      }[selection.selectPay]
  }
}

const codeOf = (selection: PaySelection): PayChannelCode | undefined => {
  if (selection.selectType === 'third') return selection.selectPay
  if (selection.selectType === 'card') return 'BANK'
  return selection.selectType === 'unionPay' ? 'UNIONPAY_APP' : undefined
}

/** The chosen channel as the parameters of a payment name it. */
export const choiceOf = (selection: PaySelection): ChannelChoice => ({
  frpCode: codeOf(selection),
  channel: 'channel_joinpay',
  bankCard: selection.selectType === 'card' ? selection.selectPay.bankCard : undefined,
})
