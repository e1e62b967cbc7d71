/** The list without the entry if it was there, else with it at the end. */
export const toggledIn = <T>(list: readonly T[], entry: T): T[] =>
  list.includes(entry) ? list.filter(one => one !== entry) : [...list, entry]

/** What 全选 shows: whether all are chosen that can be. Where nothing can, nothing is. */
export const areAllChosen = <T>(choosable: readonly T[], isChosen: (entry: T) => boolean): boolean =>
  choosable.length > 0 && choosable.every(isChosen)

export const times = <T>(count: number, make: (index: number) => T): T[] =>
  Array.from({ length: count }, (_, index) => make(index))
