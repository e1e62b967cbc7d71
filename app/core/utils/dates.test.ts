import { format, getDifferentTimeDay, getEndTimeSrt, MonthTimeChange, timeChangeDate } from './dates'

const at = (text: string) => new Date(text).getTime()
const DAY = 86400_000

test('dates are padded and keep the other characters of the pattern', () => {
  expect(timeChangeDate(at('2026-01-02T03:04:05'))).toBe('2026年01月02日 03:04:05')
  expect(format(at('2026-01-02T03:04:05'), 'MM-DD HH:mm')).toBe('01-02 03:04')
})

test.each([
  [DAY + 3600_000 + 60_000 + 1000, '1天 01 : 01 : 01'],
  [59_000, '00 : 00 : 59'],
  [400 * DAY, '长期有效'],
  [0, '距结束已结束'],
])('%d ms before the end it says %s', (rest, text) => {
  expect(getEndTimeSrt(1e12 + rest, 1e12, '距结束').strEndTime).toBe(text)
})

test('days and months count as a calendar does', () => {
  expect(getDifferentTimeDay(at('2026-03-01T23:50:00'), at('2026-03-02T00:10:00'))).toBe(1)
  const seconds = (text: string) => at(text) / 1000
  expect(MonthTimeChange(seconds('2025-03-15T00:00:00'), seconds('2026-03-14T00:00:00'))).toBe(11)
  expect(MonthTimeChange(seconds('2025-03-15T00:00:00'), seconds('2026-03-15T00:00:00'))).toBe(12)
})
