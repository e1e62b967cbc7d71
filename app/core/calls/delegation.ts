import { get, givesOrNull, REMOTE_URL } from '../call'
import type { Enterprise } from '../types/enterprise'

/** A part of an enterprise that the user manages for its owner. It counts while `status` is 1. */
export interface Permission {
  permission: string
  permissionStr: string
  status: number
}

export interface DelegatedEnterprise
  extends Pick<Enterprise, 'code' | 'name' | 'tagName' | 'bgUrls' | 'headimg' | 'hidden'> {
  /** 1 in force, 2 under audit, 3 expired, 4 refused. Unlike in other records, -1 is deregistered. */
  status: number
}

const ROOT = `${REMOTE_URL}/biz/user/merchant/permission`

export const delegationCalls = {
  biz_user_merchant_permission_list_merchant: get(
    `${ROOT}/list/merchant`,
    (userId: string) => ({ userId }),
    givesOrNull<DelegatedEnterprise[]>,
  ),
  biz_user_merchant_permission_list: get(
    `${ROOT}/list`,
    (merchantCode: string, userId: string) => ({ merchantCode, userId }),
    givesOrNull<Permission[]>,
  ),
}
