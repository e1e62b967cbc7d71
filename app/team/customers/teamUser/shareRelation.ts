import { toast } from '../../../core/toast'
import { ownStoreCode } from '../../lists'
import { teamUserApi } from '../api'
import type { RelatedUser, Relations } from '../types'

/** Binds a customer to a partner and says how it went. */
export const updateShareRelation = async (
  { customer, partner: shareUserCode }: { customer?: string; partner?: string },
  onBound: () => void,
): Promise<void> => {
  if (!customer || !shareUserCode) return toast('操作失败')
  const targetUserCode = JSON.stringify([customer])
  const { success } = await teamUserApi.user_upadte_share({
    targetUserCode,
    shareUserCode,
    storeCode: ownStoreCode(),
  })
  toast(success ? '绑定成功' : '绑定失败')
  if (success) onBound()
}

export const partnersOf = ({ boundUser, relevanceUsers }: Relations): RelatedUser[] => [
  ...(boundUser ? [boundUser] : []),
  ...(relevanceUsers ?? []),
]
