import { isCurrentMerchantType } from '../../core/merchantTypes'
import type { Workplace } from '../../core/types/workbench'

export type GroupName = '高级管理' | '普通管理'
export type MerchantGroups = Record<GroupName, Workplace[]>

export const noGroups = (): MerchantGroups => ({ 高级管理: [], 普通管理: [] })

const isOwner = ({ role }: Workplace) => role === 'merchant_owner' || role === 'clerk_owner'

const typeOf = ({ official, merchantType }: Workplace) => {
  if (official) return 'official'
  return isCurrentMerchantType(merchantType) ? merchantType : 'other'
}

/** Groups the enterprises by what the user is in them, and picks the one to begin with: the last he owns. */
export const groupMerchants = (
  merchants: Workplace[],
): { defaultMerchant?: Workplace; currentMerchants: MerchantGroups } => {
  const all = merchants.map(one => ({ ...one, merchantType: typeOf(one) }))
  const owned = all.filter(isOwner).reverse()
  const others = all.filter(one => !isOwner(one))
  return {
    defaultMerchant: owned[0] ?? all[0],
    currentMerchants: {
      高级管理: [...owned, ...others.filter(({ permission }) => permission)],
      普通管理: others.filter(({ permission }) => !permission),
    },
  }
}
