import type { PlayType } from '../../../core/types/goods'

interface Offer {
  /** The source belongs to the enterprise that sells. */
  isOwn: boolean
  isBranchStore: boolean
  play?: PlayType
  isLockSku?: boolean | number
  isLockInrewardBonus?: boolean | number
}

/** What the owner of a source has fixed for a seller. The commission lock fixes the retail price too. */
export const locksOf = ({ isOwn, isBranchStore, play, isLockSku, isLockInrewardBonus }: Offer) => {
  const isBranchMall = isBranchStore && play === 'inreward'
  const hasCommissionLock = Boolean(isLockInrewardBonus) && isBranchMall
  return { hasCommissionLock, isEditable: isOwn || !isLockSku || (isBranchMall && !hasCommissionLock) }
}
