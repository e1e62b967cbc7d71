import type { LearningShare } from '../utils/learningShare'
import { open } from './open'

/** Opens the customer service, with what the user was looking at. */
export const getCustomerMessage = (shareData?: LearningShare): void =>
  open('ServiceIndex', shareData && { shareData })
