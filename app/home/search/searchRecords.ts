import { d, save } from '../../core/state'

const MOST = 12

/** A new text comes first; one that is known keeps its place. */
export const withSearch = (records: readonly string[], text: string): string[] => [
  ...(records.includes(text) ? [] : [text]),
  ...records.slice(0, MOST - 1),
]

/** The texts searched for lately, newest first. */
export const searchRecords = (): string[] => d.searchRecords ?? []

export const keepSearch = (text: string): Promise<boolean> =>
  save('searchRecords', withSearch(searchRecords(), text))
