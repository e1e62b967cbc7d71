import type { ConfigValue } from '../../app/core/calls/branches'
import { table } from '../core/table'
import { piece, type World } from '../core/world'

/** Settings of single enterprises; `*` holds for all others. Some values are JSON text. */
const rows = table(
  ['merchantCode', 'type', 'code', 'value'] as const,
  `
  *     | merchantIndexCard | merchant.index.card | 0
  *     | merchant          | merchant.video.time | 60
  *     | clerkNewsName     | clerk.news.name     | 动态
  *     | clerkProductName  | clerk.product.name  | 商品
  *     | branchStore       | branch.store.self   | 1
  *     | clerk             | clerk.position.edit | 1
  M1006 | branchStore       | branch.store.self   | 0
  M1004 | chain             | chain.amap.geo      | {"provincedata":{"name":"四川","adcode":"510000","center":{"lat":30.5723,"lng":104.0665}}}
`,
)

export const settings = piece(() => rows.map(row => ({ ...row })))

/** Lets the common settings of a type hold for an enterprise again. */
export const dropSettings = (world: World, merchantCode: string, type: string): void => {
  const all = settings(world)
  const isDropped = (one: (typeof all)[number]) => one.merchantCode === merchantCode && one.type === type
  all.splice(0, all.length, ...all.filter(one => !isDropped(one)))
}

/** The settings that hold for an enterprise, its own before the common ones. */
export const settingsOf = (
  all: ReturnType<typeof settings>,
  merchantCode: string | undefined,
): ConfigValue[] => {
  const own = all.filter(one => one.merchantCode === merchantCode)
  const common = all.filter(one => one.merchantCode === '*' && !own.some(mine => mine.code === one.code))
  return [...own, ...common].map(({ type, code, value }) => ({ type, code, value }))
}
