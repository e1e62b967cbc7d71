import { newsTypeCalls } from '../../app/core/calls/news'
import type { Enterprise } from '../../app/core/types/enterprise'
import type { NewsTypeRecord } from '../../app/core/types/news'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { sorted } from '../core/filters'
import { once } from '../core/once'
import { recordsIn } from '../core/received'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { enterpriseOwnedBy, findEnterprise } from '../enterprises/enterprises'
import { requireRight } from '../enterprises/roles'
import { news, postsOf } from './store'
import { customTypes, MOST_TYPES, ownTypes, platformTypes, type StoredType, typesOf } from './types'

/** The enterprise whose news the caller changes: the one he names, or his own. */
export const managedEnterprise = ({ world, user }: Context, merchantCode?: string): Enterprise => {
  const code = merchantCode || enterpriseOwnedBy(world, user.id)?.code
  requireRight(world, user, code, 'news')
  return findEnterprise(world, code)
}

const findType = (context: Context, permissionCode?: string, id?: string) =>
  ownTypes(context.world, managedEnterprise(context, permissionCode).code).find(one => one.id === id) ??
  refuse('分类不存在', 'newsType.unknown')

const checkName = (world: World, merchantCode: string, name: string) => {
  if (!/^\S{1,4}$/.test(name)) refuse('分类名称须为1到4个字，且不含空格')
  if (typesOf(world, merchantCode).some(one => one.typeName === name)) refuse('分类名称重复')
}

const retype = (world: World, from: StoredType, { type, typeName }: NewsTypeRecord) => {
  for (const post of news(world)) if (post.type === from.type) Object.assign(post, { type, typeName })
}

export const newsTypeEndpoints = answers(newsTypeCalls, {
  bizUserMerchantNewTypeList: ({ merchantCode }, context) =>
    typesOf(context.world, managedEnterprise(context, merchantCode).code),

  bizUserMerchantNewPublishedTypeList({ merchantCode, hidden }, context) {
    const { code } = findEnterprise(context.world, merchantCode)
    const used = new Set(postsOf(context, code, hidden).map(post => post.type))
    return typesOf(context.world, code).filter(one => used.has(one.type))
  },

  bizUserMerchantNewTypeDefAdd: once(
    world => customTypes(world).all,
    ({ typeName = '', sort, permissionCode }, context) => {
      const { world } = context
      const merchantCode = managedEnterprise(context, permissionCode).code
      checkName(world, merchantCode, typeName)
      if (ownTypes(world, merchantCode).length >= MOST_TYPES) refuse(`自定义类型个数不能大于${MOST_TYPES}个`)
      const types = customTypes(world)
      const id = String(++types.lastId)
      types.all.push({
        id,
        type: `T${id}`,
        typeName,
        merchantCode,
        sort: /^\d{1,6}$/.test(sort ?? '') ? Number(sort) : 0,
      })
      return null
    },
  ),

  bizUserMerchantNewTypeDefEdit({ id, typeName = '', permissionCode }, context) {
    const found = findType(context, permissionCode, id)
    checkName(context.world, found.merchantCode, typeName)
    found.typeName = typeName
    retype(context.world, found, found)
    return null
  },

  bizUserMerchantNewTypeDefDel({ id, permissionCode }, context) {
    const found = findType(context, permissionCode, id)
    const types = customTypes(context.world)
    types.all = types.all.filter(one => one !== found)
    retype(context.world, found, platformTypes[0])
    return null
  },

  bizUserMerchantNewTypeDefSave({ types, permissionCode }, context) {
    managedEnterprise(context, permissionCode)
    const wanted = sorted(recordsIn<NewsTypeRecord>(types), one => Number(one.sort) || 0)
    const found = wanted.map(({ id }) => findType(context, permissionCode, id))
    for (const [place, one] of found.entries()) one.sort = place
    return null
  },
})
