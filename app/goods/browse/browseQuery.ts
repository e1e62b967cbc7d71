import type { PlayType } from '../../core/types/goods'

/** Goods of the card shop are for the enterprise's staff only. */
export const playTypesFor = (isStaff?: boolean): PlayType[] =>
  isStaff ? ['original', 'inreward', 'universalRebate'] : ['original', 'universalRebate']

/** Asks for the categories of the goods on sale that a visitor may see. */
export const goodsCategoryQuery = (storeCode: string, isStaff: boolean, countEvent: 0 | 1) => ({
  storeCode,
  countEvent,
  excludeEmpty: 1,
  statuses: '[1]',
  productStatuses: '[1]',
  typeCodes: JSON.stringify(playTypesFor(isStaff)),
})

/** Asks for the categories of the sources that a brand offers. */
export const sourceCategoryQuery = (storeCode: string, countProduct: 0 | 1) => ({
  storeCode,
  countProduct,
  excludeEmpty: 1,
  statuses: '[1]',
  agency: 1,
})

export type SortChoice = 'default' | 'price' | 'typeCode' | 'hot'

export interface Sorting {
  choice: SortChoice
  sortOrder: 'asc' | 'desc'
  playType: PlayType | null
  isDropdownOpen: boolean
}

export const UNSORTED_GOODS: Sorting = {
  choice: 'default',
  sortOrder: 'asc',
  playType: null,
  isDropdownOpen: false,
}

/** The sorting after a tap on an option of the bar, and whether the list loads again. */
export const selectSort = (before: Sorting, choice: SortChoice): { sorting: Sorting; reloads: boolean } => {
  const isAgain = choice === before.choice
  return {
    sorting: {
      choice,
      sortOrder: choice === 'price' && isAgain && before.sortOrder === 'asc' ? 'desc' : 'asc',
      playType: null,
      isDropdownOpen: choice === 'typeCode' && !(isAgain && before.isDropdownOpen),
    },
    reloads: choice === 'price' || (choice !== 'typeCode' && !isAgain),
  }
}

export const sortQuery = ({ choice, sortOrder, playType }: Sorting, isStaff?: boolean) => {
  const allowed = playTypesFor(isStaff)
  return {
    ...(choice === 'price' && { sortType: 'price', sortOrder }),
    ...(choice === 'hot' && { sortType: 'hot', sortOrder: 'desc' as const }),
    typeCodes: JSON.stringify(playType && allowed.includes(playType) ? [playType] : allowed),
  }
}
