import type { UserSettlement } from '../../core/types/settlement'
import WalletPaymentOfOrdersPayDetail from './WalletPaymentOfOrdersPayDetail'

/** One income that has not been credited. It names no tipper. */
export default class WalletPendingAmountDetail extends WalletPaymentOfOrdersPayDetail {
  protected title = '未到账金额详情'

  protected load({ relationCode }: UserSettlement) {
    if (relationCode) this.loadOrder(relationCode)
  }
}
