import { colors } from '../../component/theme'
import type { FeedbackRecord } from './calls'

/** The status of a feedback, or null for an unknown result. */
export const feedbackState = ({
  result,
  replyContent,
}: FeedbackRecord): { text: string; color: string } | null => {
  if (result === '1' || result === '2') return { text: '已解决', color: colors.danger }
  if (result !== '0') return null
  return replyContent
    ? { text: '有新回复', color: colors.danger }
    : { text: '等待客服解答', color: colors.muted }
}
