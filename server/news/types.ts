import type { NewsTypeRecord } from '../../app/core/types/news'
import { sorted } from '../core/filters'
import { table } from '../core/table'
import { piece, type World } from '../core/world'

export const MOST_TYPES = 30

export type StoredType = NewsTypeRecord & { merchantCode: string; sort: number }

/** Every enterprise has these, and cannot change them. */
export const platformTypes: NewsTypeRecord[] = [
  ['1', '日常'],
  ['2', '上新'],
  ['3', '活动'],
  ['4', '通知'],
  ['recruit', '招聘'],
].map(([type, typeName], place, all) => ({ id: String(place + 1), type, typeName, sort: place - all.length }))

const demoTypes = table(
  ['id', 'merchantCode', 'typeName', 'sort'] as const,
  `
  101 | M1001 | 产地 | 0
  102 | M1001 | 吃法 | 1
  103 | M1001 | 门店 | 2
`,
)

/** The types that enterprises have made, oldest first. */
export const customTypes = piece(() => ({
  lastId: 200,
  all: demoTypes.map((row): StoredType => ({ ...row, type: `T${row.id}`, sort: Number(row.sort) })),
}))

export const ownTypes = (world: World, merchantCode: string): StoredType[] =>
  sorted(
    customTypes(world).all.filter(one => one.merchantCode === merchantCode),
    one => one.sort,
  )

export const typesOf = (world: World, merchantCode: string): NewsTypeRecord[] => [
  ...platformTypes,
  ...ownTypes(world, merchantCode).map(({ id, type, typeName, sort }) => ({ id, type, typeName, sort })),
]
