/*
 * Keeps the categories that shops make for their goods and their sources in one map by code. The
 * map starts from the categories that stored goods and sources carry, and afterwards changes
 * through addCategory and removeCategory. Records hold their own copies of code and name, so
 * removing a category has to clear it from them as well.
 */
import type { CategoryList } from '../../app/core/calls/goods'
import { type CategoryKind, GOODS_CATEGORY, SOURCE_CATEGORY } from '../../app/core/types/category'
import type { OwnCategory } from '../../app/core/types/source'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { goodsStore } from './store'

export interface StoredCategory {
  code: string
  name: string
  storeCode: string
  kind: CategoryKind
}

const carriersOf = (world: World, kind: CategoryKind) => [
  ...goodsStore(world)[kind === GOODS_CATEGORY ? 'events' : 'sources'].values(),
]

/** The categories of both kinds that enterprises have made, by code and in their order. */
export const categories = piece(world => {
  const all = new Map<string, StoredCategory>()
  // A code met on several records keeps its first place in the map but takes the name and shop of
  // the last.
  for (const kind of [GOODS_CATEGORY, SOURCE_CATEGORY] as const)
    for (const { storeCode, categoryCodes } of carriersOf(world, kind))
      for (const { typeCode: code, name } of categoryCodes) all.set(code, { code, name, storeCode, kind })
  return all
})

/**
 * Only counts up, so the code of a removed category is not given out again.
 */
const serial = piece(() => ({ last: 0 }))

export const categoriesOf = (world: World, storeCode: string, kind: CategoryKind): StoredCategory[] =>
  [...categories(world).values()].filter(one => one.storeCode === storeCode && one.kind === kind)

/** A shop's categories with how many of the given goods or sources each holds. */
export const countCategories = (
  own: StoredCategory[],
  records: { categoryCodes: OwnCategory[] }[],
  withoutEmpty: boolean,
): CategoryList => {
  // A record in two categories counts in both, so the counts can exceed the total. With one record
  // in A and B, one in A and one in none, A has 2, B has 1, allCount is 3 and otherCount 1.
  const typeList = own.map(({ code, name }) => ({
    code,
    name,
    count: records.filter(one => one.categoryCodes.some(({ typeCode }) => typeCode === code)).length,
  }))
  return {
    typeList: withoutEmpty ? typeList.filter(one => one.count) : typeList,
    allCount: records.length,
    otherCount: records.filter(one => !one.categoryCodes.length).length,
  }
}

export const addCategory = (world: World, storeCode: string, kind: CategoryKind, typed: string): void => {
  // Trimmed before the checks, so blanks alone are no name and cannot make a duplicate look new.
  // The same name may exist in another shop or for the other kind.
  const name = typed.trim()
  if (!name) refuse('请填写分类名称')
  if (categoriesOf(world, storeCode, kind).some(one => one.name === name)) refuse('分类名称已存在')
  // The counter rises before it is read: the first category added in M1001 gets M1001N1.
  const code = `${storeCode}N${++serial(world).last}`
  categories(world).set(code, { code, name, storeCode, kind })
}

/** What carried the category stays, without it. */
export const removeCategory = (world: World, { code, kind }: StoredCategory): void => {
  categories(world).delete(code)
  for (const record of carriersOf(world, kind))
    record.categoryCodes = record.categoryCodes.filter(({ typeCode }) => typeCode !== code)
}
