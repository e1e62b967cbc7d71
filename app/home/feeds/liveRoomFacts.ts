/** A count of visitors in short form: 999, 1.0k, 1.3k. */
export const visitorCount = (count = 0): string =>
  count < 1000 ? String(count) : `${(Math.round(count / 100) / 10).toFixed(1)}k`

/** A room's description in one line; "未设置" stands for none. */
export const roomDescription = (text?: string | null): string =>
  !text || text === '未设置' ? '' : text.replace(/[\r\n]+/g, '')
