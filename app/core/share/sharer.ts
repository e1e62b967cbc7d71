import { d } from '../state'
import { getBatchShare } from '../utils/batchShare'

/** The signed-in user's own code, by which the platform knows who shared. */
export const ownCode = (): string => d.user?.code ?? ''

/** What every shared record says of its sharer. The token is that of the user who is named, or the sharer's. */
export const sharerParams = (userId = d.user?.id) => ({
  batchShare: getBatchShare({ userId }),
  higherLevelCode: ownCode(),
  installApp: true,
})
