import type { Flag } from './basics'

export type PayChannelCode =
  'WEIXIN_APP' | 'WEIXIN_APP2' | 'WEIXIN_APP3' | 'ALIPAY_NATIVE' | 'ALIPAY_H5' | 'BANK' | 'UNIONPAY_APP'

/**
 * The enabled channels: a key that is present can be used. Without any of them nobody can order. In a browser nobody can
 * pay through those of WeChat.
 */
export type PayChannels = Partial<Record<PayChannelCode, unknown>>

export type PayOrderType = 'pay_package' | 'user_settlement'

/** What a submitted payment answers. */
export interface PaySubmitResult {
  orderNo: string
  orderType: PayOrderType
  /** 0: settled without an outside channel. */
  needPay: Flag
  /**
   * What the channel needs to start. ALIPAY_H5: `url`, the address of its page, which browsers show in a frame.
   * ALIPAY_NATIVE: `url`, that page as HTML. UNIONPAY_APP: `rc_Result`. WEIXIN_APP: the prepaid order, under WeChat's
   * names. WEIXIN_APP2: `app_id`, `prepay_id`. WEIXIN_APP3: `rc_Result`. Both may name the mini program in
   * `original_id`; WEIXIN_APP3 has to.
   */
  params?: Record<string, string>
}

export interface BankCardRecord {
  id: string
  bank: string
  bankName: string
  bankCard: string
  bankCode: string
  name: string
  idCard: string
  phone: string
  isDefault: Flag
  isDefaultEnum: 'YES' | 'NO'
  isCompanyAccount: Flag
}

export interface BankQuickPayParams {
  orderType: PayOrderType
  orderCode: string
  payerName: string
  payerCardNo: string
  payerBankCardNo: string
  payerMobile: string
  smsCode?: string
}

/** What a cart payment sends besides the payment's own fields. Lists travel as JSON text. */
export interface CartPayment {
  /** A list of `{cartId, num, couponIds}`. `cartId` is the `id` of a line. */
  carts: string
  vipCouponCodesPram: string
  linkman?: string
  phone?: string
  address?: string
  provinceCode?: string
}
