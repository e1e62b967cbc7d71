import {
  DAY,
  date,
  daysBetween,
  dayText,
  dayTimeChangeAll,
  format,
  getDifferentTimeDay,
  getEndTimeSrt,
  getTimeByCurrentDay,
  HOUR,
  hoursTimeChange,
  MINUTE,
  MonthTimeChange,
  minTimeChange,
  monthsBetween,
  timeChangeDate,
  timeChangeDateNoTicket,
  timeChangeDateNotZi,
  timeChangeDateNoZiYear,
  timeChangeDateNoZiYearPoint,
  timeChangeDateWithHour,
  timestamp,
} from './dates'

const at = (text: string) => new Date(text).getTime()
const SECOND = 1000

test('dates are padded and keep the other characters of the pattern', () => {
  expect(format(at('2026-01-02T03:04:05'), 'YYYY年MM月DD日 HH:mm:ss')).toBe('2026年01月02日 03:04:05')
  expect(format(at('2026-01-02T03:04:05'), 'MM-DD HH:mm')).toBe('01-02 03:04')
  expect([null, undefined, '无'].map(none => format(none, 'YYYY年MM月DD日'))).toEqual(['', '', ''])
})

test.each([
  [DAY + HOUR + MINUTE + SECOND, '1天 01 : 01 : 01'],
  [59 * SECOND, '00 : 00 : 59'],
  [400 * DAY, '长期有效'],
  [0, '距结束已结束'],
])('%d ms before the end it says %s', (rest, text) => {
  expect(getEndTimeSrt(1e12 + rest, 1e12, '距结束').strEndTime).toBe(text)
})

test('a day that comes as a time in another zone is that of the phone', () => {
  expect(dayText(new Date(2004, 4, 1).toISOString())).toBe('2004-05-01')
})

test('days and months count as a calendar does', () => {
  expect(daysBetween(at('2026-03-01T23:50:00'), at('2026-03-02T00:10:00'))).toBe(1)
  expect(monthsBetween(at('2025-03-15T00:00:00'), at('2026-03-14T00:00:00'))).toBe(11)
  expect(monthsBetween(at('2025-03-15T00:00:00'), at('2026-03-15T00:00:00'))).toBe(12)
})

test('the older names still answer', () => {
  const now = at('2026-01-02T03:04:05')
  jest.useFakeTimers({ now })
  const seconds = now / SECOND
  const end = (now + 2 * DAY + 5 * HOUR + 6 * MINUTE) / SECOND
  for (const [answer, expected] of [
    [timeChangeDate(now), '2026年01月02日 03:04:05'],
    [timeChangeDateNotZi(now), '2026-01-02 03:04:05'],
    [timeChangeDateNoTicket(now), '2026年01月02日'],
    [timeChangeDateNoZiYear(now), '2026-01-02'],
    [timeChangeDateNoZiYearPoint(now), '2026.01.02'],
    [timeChangeDateWithHour(now), '2026-01-02 03:04'],
    [date(now).getTime(), now],
    [timestamp(), now],
    [getTimeByCurrentDay(), at('2026-01-02T00:00:00')],
    [getDifferentTimeDay(now - DAY, now), 1],
    [dayTimeChangeAll(seconds, end), 2],
    [hoursTimeChange(seconds, end), 5],
    [minTimeChange(seconds, end), 6],
    [MonthTimeChange(seconds, at('2026-02-02T00:00:00') / SECOND), 1],
  ])
    expect(answer).toBe(expected)
  jest.useRealTimers()
})
