/*
 * Answers the calls that count, add and delete a shop's categories. Each finds out which kind is
 * meant and requires the right to manage goods or sources in that shop before it reads out or
 * changes categories.
 */
import { type CategoryKind, GOODS_CATEGORY, SOURCE_CATEGORY } from '../../app/core/types/category'
import { categoryCalls } from '../../app/goods/calls'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { once } from '../core/once'
import { entryOf, listIn } from '../core/received'
import { refuse } from '../core/refusal'
import { requireRight } from '../enterprises/roles'
import { addCategory, categories, categoriesOf, countCategories, removeCategory } from './categories'
import { goodsInStates } from './query'
import { sourcesFor } from './sourceQuery'

/**
 * Type 0 stands for goods and 1 for sources; anything else, also a missing type, is refused.
 */
const kindIn = (type?: string): CategoryKind =>
  entryOf<CategoryKind>({ 0: GOODS_CATEGORY, 1: SOURCE_CATEGORY }, type) ?? refuse('分类类型不正确')

const requireKind = ({ world, user }: Context, storeCode: string, kind: CategoryKind) =>
  requireRight(world, user, storeCode, kind === GOODS_CATEGORY ? 'goods' : 'sources')

export const categoryEndpoints = answers(categoryCalls, {
  eventType_get({ storeCode = '', type }, context) {
    const { world } = context
    const kind = kindIn(type)
    requireKind(context, storeCode, kind)
    // Both queries take the same arguments, so the kind only picks which one runs.
    const records = (kind === GOODS_CATEGORY ? goodsInStates : sourcesFor)(world, { storeCode })
    return countCategories(categoriesOf(world, storeCode, kind), records, false)
  },

  eventType_add: once(
    world => categories(world).values(),
    ({ storeCode = '', type, name = '' }, context) => {
      const kind = kindIn(type)
      requireKind(context, storeCode, kind)
      addCategory(context.world, storeCode, kind, name)
      return null
    },
  ),

  eventType_del({ storeCode = '', codeArray }, context) {
    // The codes come as lists within a list and are flattened; entries that are no list drop out.
    const codes = (listIn(codeArray) ?? []).flatMap(entry => listIn(entry) ?? [])
    if (!codes.length) refuse('请选择分类')
    // Checks every code before the first removal, so one bad code leaves all categories in place.
    // A category of another shop is answered as unknown, and the right is checked for each since
    // one request may mix both kinds.
    const found = codes.map(code => {
      const category = categories(context.world).get(code)
      if (category?.storeCode !== storeCode) return refuse('分类不存在', 'category.unknown')
      requireKind(context, storeCode, category.kind)
      return category
    })
    // A code sent twice does no harm: the second removal finds nothing left to take away.
    for (const category of found) removeCategory(context.world, category)
    return null
  },
})
