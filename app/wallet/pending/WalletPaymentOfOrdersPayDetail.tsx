import { useState } from 'react'
import { sessionCalls } from '../../core/calls/session'
import { useMount } from '../../core/hooks/lifetime'
import { service } from '../../core/service'
import { isOrderBill } from '../bills/billTexts'
import { type IncomeDetailParams, IncomePage } from './IncomePage'

const { personalInfo } = service({ personalInfo: sessionCalls.personalInfo })

/** One income that has not been audited. */
export default function WalletPaymentOfOrdersPayDetail({ data }: IncomeDetailParams) {
  const [tipper, setTipper] = useState<string>()

  useMount(async () => {
    const tipperId = data.relationType === 'relation_type_gift' && data.relation?.fromUserId
    if (!tipperId) return
    const { success, data: user } = await personalInfo(tipperId)
    if (success) setTipper(user?.nickname)
  })

  return (
    <IncomePage
      title="详情"
      data={data}
      orderCode={isOrderBill(data) ? data.relationCode : undefined}
      tipper={tipper}
    />
  )
}
