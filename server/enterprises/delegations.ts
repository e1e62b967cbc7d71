import type { Control } from '../core/control'
import { refuse } from '../core/refusal'
import { table, words } from '../core/table'
import { piece, type World } from '../core/world'
import { people } from '../people/people'
import { tell } from '../push/tell'
import { findEnterprise } from './enterprises'

/** Parts of an enterprise that its owner can let others manage, with the names that the client knows. */
const RIGHTS = {
  goods: { code: 'event', label: '商品管理' },
  orders: { code: 'customerorder', label: '订单管理' },
  sources: { code: 'product', label: '货源管理' },
  cards: { code: 'clerk', label: '名片管理' },
  news: { code: 'news', label: '动态管理' },
}

export type Right = keyof typeof RIGHTS

interface Grant {
  userId: string
  merchantCode: string
  rights: Right[]
}

const rows = table(
  ['userId', 'merchantCode', 'rights'] as const,
  `
  1006 | M1001 | goods orders sources cards news
  1006 | M1022 | orders
  1006 | M1090 | goods
`,
)

/** What was granted, whether or not it counts now. */
export const grants = piece((): Grant[] =>
  rows.map(row => ({ ...row, rights: words(row.rights) as Right[] })),
)

const grantOf = (world: World, userId: string, merchantCode: string) =>
  grants(world).find(grant => grant.userId === userId && grant.merchantCode === merchantCode)

/** The ids of all to whom something was ever delegated. */
const delegates = piece(world => new Set(grants(world).map(({ userId }) => userId)))

export const wasDelegate = (world: World, userId: string): boolean => delegates(world).has(userId)

/** Replaces a person's rights in an enterprise; an empty list withdraws them. */
export const delegate = (world: World, userId: string, merchantCode: string, rights: Right[]): void => {
  const all = grants(world)
  const former = grantOf(world, userId, merchantCode)
  if (former) all.splice(all.indexOf(former), 1)
  delegates(world).add(userId)
  if (rights.length) all.push({ userId, merchantCode, rights })
}

/** The delegated rights that count now: none while the enterprise is out of force or taken down. */
export const rightsOf = (world: World, userId: string, merchantCode: string): Right[] => {
  const grant = grantOf(world, userId, merchantCode)
  if (!grant) return []
  const { status, hidden } = findEnterprise(world, merchantCode)
  return status === 1 && !hidden ? grant.rights : []
}

/** The ids of those to whom a right in force is delegated. */
export const holdersOf = (world: World, merchantCode: string, right: Right): string[] =>
  grants(world)
    .filter(
      grant =>
        grant.merchantCode === merchantCode && rightsOf(world, grant.userId, merchantCode).includes(right),
    )
    .map(grant => grant.userId)

/** A right in force as the client sees it. */
export const showRight = (right: Right) => ({
  permission: `biz:user:merchant:permission:${RIGHTS[right].code}:manage`,
  permissionStr: RIGHTS[right].label,
  status: 1,
})

export const delegationControls: Record<string, Control> = {
  /** {userId, merchantCode, rights} */
  delegate({ userId, merchantCode, rights }, world) {
    if (!people(world).has(userId)) refuse(`${userId} is no user`)
    if (!Array.isArray(rights) || !rights.every(right => Object.hasOwn(RIGHTS, right)))
      refuse(`rights is a list of ${Object.keys(RIGHTS).join(', ')}`)
    const { code, name } = findEnterprise(world, merchantCode)
    delegate(world, userId, code, rights)
    const labels = (rights as Right[]).map(right => RIGHTS[right].label).join('、')
    const content = labels ? `您可以为${name}操作：${labels}` : `${name}收回了您的管理权限`
    // On this push the client reads the user again.
    tell(world, userId, 'clerkApplyAgree', { merchantCode: code }, { type: 'permission', content })
  },
}
