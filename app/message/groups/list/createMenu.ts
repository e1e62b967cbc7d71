/** The kinds of groups that the user may create. */

import { cardCalls } from '../../../core/calls/cards'
import { merchantCalls } from '../../../core/calls/merchants'
import { isCheckedIn, MERCHANT_STATUS_PSAA, merchantHavePermission } from '../../../core/merchantTypes'
import { openView } from '../../../core/routing/open'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { Enterprise } from '../../../core/types/enterprise'

const { clerk_mine_list } = service(cardCalls)
const { merchantInfo } = service(merchantCalls)

export interface CreateEntry {
  title: string
  note: string
  onPress: () => void
}

export interface Founder {
  entries: CreateEntry[]
  /** The user's enterprise, if it may have an enterprise group. */
  enterprise?: Enterprise
}

const status = () => Number(d.user?.merchantTypeStatus)

const ENTERPRISE: CreateEntry = {
  title: '创建企业群',
  note: '与本企业的名片用户沟通',
  onPress: () =>
    isCheckedIn()
      ? openView('IMSelectInvitedMerchants', { pageType: 'create' })
      : toast('您还未入驻企业，请入驻'),
}
const PARTNERS: CreateEntry = {
  title: '创建合伙人群',
  note: '自选企业，邀请其中的合伙人',
  onPress: () => openView('IMCreatePartnerGroup', { pageType: 'create' }),
}
const AGENTS: CreateEntry = {
  title: '创建代理群',
  note: '邀请代理本企业货源的商家',
  onPress: () => openView('MerchantsChannelSelectAgency', { type: 0 }),
}

export const loadFounder = async (): Promise<Founder> => {
  const { merchantCode, merchantType } = d.user ?? {}
  const [clerklist, own] = await Promise.all([
    clerk_mine_list(0, 5, ''),
    merchantCode ? merchantInfo(merchantCode) : null,
  ])
  const record = own?.success ? own.data : undefined
  const isInForce = status() === MERCHANT_STATUS_PSAA
  const mayHaveGroup = isInForce && (record?.merchantType ?? merchantType) !== '365'
  const canCreateProxy = merchantHavePermission(merchantType, 'channel')
  const entries = [
    ...(mayHaveGroup ? [ENTERPRISE] : []),
    // A list of cards that has failed does not mean that the user has none.
    ...(isInForce || !clerklist.success || clerklist.data.length ? [PARTNERS] : []),
    ...(isInForce && canCreateProxy ? [AGENTS] : []),
  ]
  return { entries, enterprise: mayHaveGroup ? record : undefined }
}

export const NOTHING_TO_FOUND = '持有名片或入驻企业后即可创建群聊'
