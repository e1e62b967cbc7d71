import { type IncomeDetailParams, IncomePage } from './IncomePage'

/** One income that has not been credited. It names no tipper. */
export default function WalletPendingAmountDetail({ data }: IncomeDetailParams) {
  return <IncomePage title="未到账金额详情" data={data} orderCode={data.relationCode} />
}
