import { toast } from '../../../core/toast'
import { ownStoreCode } from '../../lists'
import { teamUserApi } from '../api'
import type { RelatedUser, Relations } from '../types'

/** Binds a customer to a partner and says how it went. */
export const updateShareRelation = async (
  customerCode: string | undefined,
  shareUserCode: string | undefined,
  onBound: () => void,
): Promise<void> => {
  if (!customerCode || !shareUserCode) return toast('操作失败')
  const targetUserCode = JSON.stringify([customerCode])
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
