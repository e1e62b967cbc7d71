import { isMerchantCheckIn } from '../../core/merchantTypes'
import { filter365Name, getMerchantInfoHeadimg } from '../../core/utils/enterpriseLabels'
import type { MineData } from './mineData'

export interface Identity {
  headimg?: string
  name: string
  /** The second line. */
  note: string
}

/** Who stands at the top: in business the enterprise, as far as it is known, else the user. */
export const identityOf = ({ isBusiness, user, merchantInfo }: MineData): Identity => {
  const enterprise = isBusiness && isMerchantCheckIn() ? merchantInfo : null
  return {
    headimg: getMerchantInfoHeadimg(enterprise) || user?.headimg,
    name: filter365Name(enterprise?.name || user?.nickname || '--'),
    note: enterprise?.tagName || `Tel:${user?.phone || '--'}`,
  }
}
