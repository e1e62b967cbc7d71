import type { Pager } from '../../../large_list/Pager'
import { ownStoreCode } from '../../lists'
import { companyCustomerApi } from '../api'
import type { LinkedPartner } from '../types'

/** Binds the customer to the partner, or releases him. The list shows the outcome: nothing is said. */
export const toggleBinding = async <T>(
  pager: Pager<T>,
  customerCode: string,
  partner: LinkedPartner,
): Promise<void> => {
  const request = { storeCode: ownStoreCode(), partnerCode: partner.code, customerCode }
  pager.clear()
  await (partner.isBind === 1
    ? companyCustomerApi.delCustomerRelation(request)
    : companyCustomerApi.updateBindCustomerRelation(request))
  await pager.reload()
}
