/** The list without the entry if it was there, else with it at the end. */
export const toggledIn = <T>(list: readonly T[], entry: T): T[] =>
  list.includes(entry) ? list.filter(one => one !== entry) : [...list, entry]

export const times = <T>(count: number, make: (index: number) => T): T[] =>
  Array.from({ length: count }, (_, index) => make(index))
