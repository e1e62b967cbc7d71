import { ENVELOPE_LIFE, type RedEnvelopeClaimSummary } from '../../core/calls/redEnvelopes'
import { fen2yuan } from '../../core/utils/money'

const isUsedUp = ({ num, numReceived }: RedEnvelopeClaimSummary): boolean => num > 0 && num === numReceived

/**
 * Whether shares can still be claimed. The status of an envelope does not tell those who have claimed one: to them it
 * never expires.
 */
export const isRunning = (summary: RedEnvelopeClaimSummary, now: number): boolean =>
  !isUsedUp(summary) && now < (summary.createdTime ?? now) + ENVELOPE_LIFE

const elapsedText = ({ createdTime, modifiedTime }: RedEnvelopeClaimSummary) => {
  if (!createdTime || !modifiedTime) return ''
  const seconds = (modifiedTime - createdTime) / 1000
  if (seconds <= 60) return `${Math.trunc(seconds)}秒`
  return seconds <= 3600 ? `${Math.trunc(seconds / 60)}分钟` : `${Math.trunc(seconds / 3600)}小时`
}

/** The line above the list of claims. Only the sender sees amounts. */
export const summaryLine = (summary: RedEnvelopeClaimSummary, isSender: boolean): string => {
  const { num, numReceived, amount, amountReceived } = summary
  const total = fen2yuan(amount)
  if (isUsedUp(summary)) return `${num}个红包${isSender ? `共${total}元` : ''}，${elapsedText(summary)}被抢光`
  const sums = isSender ? `，共${amountReceived ? fen2yuan(amountReceived) : '0'}/${total}元` : ''
  return `已领取${numReceived || 0}/${num}个${sums}`
}
