import { fen2yuan } from '../../core/utils/money'
import type { TeamCountRecord, TeamCountSaleRecord } from '../types'

/** The whole percent of his peers that a partner has passed. */
export const scoreOf = ({ percentage }: TeamCountRecord): number => Math.trunc(Number(percentage)) || 0

/** What a shared partner earns on one piece: one amount, or the lowest and the highest. "" for nothing. */
export const commissionText = ({ typeCode, inRewardEventProduct }: Partial<TeamCountSaleRecord>): string => {
  const bonuses = typeCode === 'inreward' ? (inRewardEventProduct ?? []).map(({ bonus }) => bonus ?? 0) : []
  if (!bonuses.some(Boolean)) return ''
  return [...new Set([Math.min(...bonuses), Math.max(...bonuses)].map(fen => fen2yuan(fen)))].join('-')
}
