import PackageX from 'lucide-react-native/icons/package-x'
import type { User } from '../../core/types/user'
import type { StoreFunction } from '../../core/types/workbench'
import type { GridEntry } from './gridEntry'
import { MINE_STORN, OFFICIAL_STORN } from './routerConstants'
import type { RedPoints } from './useRedPoints'

const FLAGS: StoreFunction[] = [
  'live',
  'goods',
  'order',
  'product',
  'agent',
  'clerk',
  'file',
  'news',
  'news',
  'info',
  'template',
  'order',
]
const SOURCES = '货源管理'
const COLUMNS = 4

/** The entries whose flag is set. Entries and flags stand in the same order. */
export const granted = <Flag extends string>(
  entries: GridEntry[],
  flags: Flag[],
  grants: Partial<Record<Flag, boolean>> = {},
): GridEntry[] => entries.filter((_, place) => grants[flags[place]])

/** The entry of the sources always shows, grey for an enterprise without sources. */
const sourcesOf = (entry: GridEntry, { myMerchant, merchantType }: Partial<User>): GridEntry => {
  if (myMerchant?.product) return entry
  const isBranch = merchantType === 'branchStore'
  return { ...entry, isGrey: true, ...(isBranch && { icon: PackageX, forbid: true }) }
}

export const withRedPoints = (entries: GridEntry[], points: RedPoints): GridEntry[] =>
  entries.map(entry => ({ ...entry, redNum: points[`红点-${entry.name}`] }))

/** The functions of the user's enterprise in rows. */
export const storeRows = (config: Partial<User>, points: RedPoints): GridEntry[][] => {
  if (config.official) return [withRedPoints(OFFICIAL_STORN, points), [], []]
  const shown = MINE_STORN.filter(
    ({ name }, place) => name === SOURCES || config.myMerchant?.[FLAGS[place]],
  ).map(entry => (entry.name === SOURCES ? sourcesOf(entry, config) : entry))
  const all = withRedPoints(shown, points)
  return [all.slice(0, COLUMNS), all.slice(COLUMNS, 2 * COLUMNS), all.slice(2 * COLUMNS)]
}
