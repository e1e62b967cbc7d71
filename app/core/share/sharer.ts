import { d } from '../state'
import type { Sharer } from '../types/share'
import { getBatchShare } from '../utils/batchShare'

/** The signed-in user's own code, by which the platform knows who shared. */
export const ownCode = (): string => d.user?.code ?? ''

/** A new act of sharing. Its token names the owner of the content, or else the sharer. */
export const sharerParams = (ownerId?: string): Sharer => ({
  batchShare: getBatchShare({ userId: ownerId || d.user?.id }),
  higherLevelCode: ownCode(),
  installApp: true,
})
