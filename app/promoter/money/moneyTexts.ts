import { colors } from '../../component/theme'
import { getEndTimeSrt } from '../../core/utils/dates'

const PERIODS: Record<string, string> = { month: '月', quarter: '季度', year: '年' }

/** By which period a row of the bill was counted. */
export const periodText = (type = ''): string => `按(${PERIODS[type] ?? ''})`

export const TIME_TYPES = [
  { name: '开始时间', field: 'timeST' },
  { name: '获得时间', field: 'timeIT' },
  { name: '过期时间', field: 'timeET' },
] as const

const limitedColors = { background: '#FF6F0016', color: '#FF6F00' }

/** The colours of a reward's state tag. */
export const unIncomeStatusText = (status?: number): { background: string; color: string } => {
  if (status === 0) return { background: colors.sunken, color: colors.muted }
  if (status === -1) return limitedColors
  return { background: colors.mainSoft, color: colors.main }
}

/** How long a time-limited reward still runs; empty for every other. */
export const countdownText = (
  { status, timeET }: { status?: number; timeET?: number },
  now: number,
): string => {
  if (status !== -1 || !timeET) return ''
  const { day, hour, minute } = getEndTimeSrt(timeET, now)
  if (day) return `距离过期还有${day}天`
  return hour || minute ? `距离过期还有${hour}小时${minute}分` : '已过期'
}
