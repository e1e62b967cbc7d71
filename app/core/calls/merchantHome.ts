import { get, gives, givesNothing, givesOrNull, params, post, REMOTE_URL } from '../call'
import type { Flag } from '../types/basics'
import type { ClerkRole } from '../types/card'
import type { Enterprise } from '../types/enterprise'
import type { ConfigValue } from './branches'

export interface HomeEnterprise extends Enterprise {
  merchantTypeStatus: Enterprise['status']
  /** 1 for a flagship store. */
  ultimate: Flag
}

/** An enterprise's home as one viewer sees it. */
export interface HomeRecord {
  merchant: HomeEnterprise
  /** What the viewer is in the enterprise; -1 for strangers. */
  role?: ClerkRole | -1
  mainStoreCode?: string
  /** The user code of the owner. */
  userCode: string
}

export const merchantHomeCalls = {
  merchantInfoEvent: get(
    `${REMOTE_URL}/merchant/home`,
    params<{ merchantCode: string; userId?: string }>,
    gives<HomeRecord>,
  ),
  bizUserMerchantVisit: post(
    `${REMOTE_URL}/merchant/visit`,
    (merchantCode: string) => ({ merchantCode }),
    givesNothing,
    'reads',
  ),
  /** All settings of an enterprise, the titles of its tabs before their order. */
  getMerchantConfig: get(
    `${REMOTE_URL}/merchant/home/config`,
    params<{ merchantCode: string }>,
    givesOrNull<ConfigValue[]>,
  ),
}
