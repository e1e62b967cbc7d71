import { isMerchantCheckIn } from '../../core/merchantTypes'
import { filter365Name, getMerchantInfoHeadimg } from '../../core/utils/enterpriseLabels'
import type { MineData } from './mineData'

export interface Identity {
  headimg?: string
  name: string
  /** The line under the name. */
  note: string
}

/** The name and picture in the header: in business the enterprise's, once it is known, else the user's. */
export const identityOf = ({
  isBusiness,
  user,
  merchantInfo,
}: Pick<MineData, 'isBusiness' | 'user' | 'merchantInfo'>): Identity => {
  const enterprise = isBusiness && isMerchantCheckIn() ? merchantInfo : null
  return {
    headimg: getMerchantInfoHeadimg(enterprise) || user?.headimg,
    name: filter365Name(enterprise?.name || user?.nickname || '--'),
    note: enterprise?.tagName || `Tel:${user?.phone || '--'}`,
  }
}
