import type { StepInfo } from '../../app/core/types/user'
import { piece } from '../core/world'

/** Check-in fees that are not paid in full, by the id of who owes them. */
export const openFeeSteps = piece(
  () =>
    new Map<string, StepInfo>([['1007', { status: 0, stepType: 'stepOnlineMore', merchantType: 'channel' }]]),
)
