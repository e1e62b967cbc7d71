/** Wheels for dates: one for each field of a format, their entries numbers with a unit. */
const FIRST_YEAR = 1970
const YEARS_AHEAD = 99

const fields = [
  { token: 'YYYY', unit: '年', read: (date: Date) => date.getFullYear() },
  { token: 'MM', unit: '月', read: (date: Date) => date.getMonth() + 1, entries: [1, 12] },
  { token: 'DD', unit: '日', read: (date: Date) => date.getDate(), entries: [1, 31] },
  { token: 'HH', unit: '时', read: (date: Date) => date.getHours(), entries: [0, 23] },
  { token: 'mm', unit: '分', read: (date: Date) => date.getMinutes(), entries: [0, 59] },
]

const fieldsOf = (format: string) => fields.filter(({ token }) => format.includes(token))

export const dateColumns = (format: string, today = new Date()): string[][] =>
  fieldsOf(format).map(({ unit, entries: [from, to] = [FIRST_YEAR, today.getFullYear() + YEARS_AHEAD] }) =>
    Array.from({ length: to - from + 1 }, (_, i) => `${from + i}${unit}`),
  )

export const dateTexts = (date: Date, format: string): string[] =>
  fieldsOf(format).map(({ unit, read }) => `${read(date)}${unit}`)

const number = (texts: readonly string[], unit: string, otherwise: number): number => {
  const text = texts.find(one => one.endsWith(unit))
  return text === undefined ? otherwise : Number.parseInt(text, 10)
}

/** Replaces a day that the month does not have by the month's last day. */
export const capDay = (texts: readonly string[]): string[] => {
  // A month without a year may be that of a leap year.
  const last = new Date(number(texts, '年', 2000), number(texts, '月', 1), 0).getDate()
  return texts.map(text => (text.endsWith('日') && Number.parseInt(text, 10) > last ? `${last}日` : text))
}

/** The local time that the wheels show. Month and day without a wheel are the first; a missing year is the present one. */
export const dateOf = (texts: readonly string[]): Date =>
  new Date(
    number(texts, '年', new Date().getFullYear()),
    number(texts, '月', 1) - 1,
    number(texts, '日', 1),
    number(texts, '时', 0),
    number(texts, '分', 0),
  )
