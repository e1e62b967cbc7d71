import { CERT } from '../../core/calls/certification'
import type { BilloutSum, WithdrawMode } from '../../core/types/settlement'

/** The smallest amount that can be withdrawn, in fen. */
export const MINIMUM_WITHDRAWAL = 500

export type PayeeKind = 'user' | 'merchant'
export type Licence = { status: number } | null

/** Only promotion income is paid to an enterprise, and only once its qualification has passed. */
export const payeeOf = (mode: WithdrawMode, licence?: Licence): PayeeKind =>
  mode === 'merchant' && licence?.status === CERT.passed ? 'merchant' : 'user'

/** The amount after fee and tax, in fen. */
export const netAmount = (sum?: BilloutSum | null): number =>
  sum?.packageAmount ? sum.packageAmount - (sum.serviceAmount ?? 0) - (sum.taxAmount ?? 0) : 0

/** Why a sum cannot be withdrawn; null when it can. */
export const withdrawalObstacle = (
  sum: BilloutSum | null | undefined,
  payee: PayeeKind,
): 'nothing' | 'tooLittle' | 'identity' | null => {
  if (!sum?.totalAmount || !sum.packageAmount) return 'nothing'
  if (sum.packageAmount < MINIMUM_WITHDRAWAL) return 'tooLittle'
  return payee === 'user' && sum.idCardOk !== true ? 'identity' : null
}

/** "招商银行(5678)"; `gap` stands before the bracket. */
export const cardText = (
  { bank, bankName, bankCard }: { bank?: string; bankName?: string; bankCard: string },
  gap = '',
): string => `${bank || bankName || '银行卡'}${gap}(${bankCard.replace(/\s/g, '').slice(-4)})`
