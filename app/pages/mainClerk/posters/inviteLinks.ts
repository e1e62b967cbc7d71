import { minCode_clerkApply } from '../../../core/appConstants'
import { BUSINESS_PARTNER, SHARED_PARTNER } from '../../../core/types/card'

const posterColors = {
  yellow: { from: '#FFD56B', to: '#F9822D', accent: '#F9A62D' },
  pink: { from: '#FF9CC4', to: '#F0357F', accent: '#FF59A1' },
  blue: { from: '#6FB1FF', to: '#1E55D6', accent: '#2E6DFF' },
  purple: { from: '#A583F5', to: '#4A1FB8', accent: '#6030D1' },
}

const BUSINESS = [posterColors.yellow, posterColors.pink].map(look => ({ ...look, role: BUSINESS_PARTNER }))
const SHARED = [posterColors.blue, posterColors.purple].map(look => ({ ...look, role: SHARED_PARTNER }))

export type PosterLook = (typeof BUSINESS)[number]

/** 3 shows the posters of both roles, 1 those for shared partners, anything else those for business partners. */
export const postersFor = (isShowRolesStatus?: number): PosterLook[] => {
  if (isShowRolesStatus === 3) return [...BUSINESS, ...SHARED]
  return isShowRolesStatus === 1 ? SHARED : BUSINESS
}

interface Invitation {
  userCode?: string
  merchantCode?: string
  role: number
  /** Once the platform has been asked to keep the invitation: the tag sent, and the id answered, if any. */
  batch?: { batchShare: string; batchId: string | null }
}

/** What the code of a poster holds; "" without an inviter or an enterprise. */
export const inviteLink = ({ userCode, merchantCode, role, batch }: Invitation): string => {
  if (!userCode || !merchantCode) return ''
  if (batch?.batchId) return `${minCode_clerkApply}?batchId=${batch.batchId}`
  const link = `${minCode_clerkApply}?user=${userCode}&id=${merchantCode}&invite=true&role=${role}`
  return batch ? `${link}&batchShare=${batch.batchShare}` : link
}
