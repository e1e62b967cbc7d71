/*
 * Builds the user record for the client out of the stored profile and what cards, enterprises,
 * promoters and fee steps say at the moment of the call. `showUser` joins the parts, with one
 * helper each for the workplaces, the fields of the person's own enterprise and the age. Nothing
 * is written back, so a change to an enterprise or card appears in the next record without any
 * update of the user.
 */
import type { Enterprise } from '../../app/core/types/enterprise'
import type { User } from '../../app/core/types/user'
import type { MerchantMemberRole, Workplace } from '../../app/core/types/workbench'
import { dayDate, monthsBetween } from '../../app/core/utils/dates'
import { OWNER, roleIn, STRANGER } from '../cards/staff'
import { isOfficial } from '../catalogue/industries'
import { stepInfoOf } from '../checkin/feeOrders'
import { servicesInForce, typeServiceCode } from '../checkin/membership'
import type { World } from '../core/world'
import { rightsOf } from '../enterprises/delegations'

import { channelOf, enterpriseOwnedBy, enterprises } from '../enterprises/enterprises'

import { promoterFields } from '../promoters/store'
import type { Person, Profile } from './people'

/**
 * The position is the role number that `roleIn` returns, so the order must agree with the
 * constants in staff. The sorting of workplaces also relies on `ROLES[OWNER]` being the owner's
 * name.
 */
const ROLES: MerchantMemberRole[] = ['clerk_normal', 'clerk_manager', 'merchant_owner']

/** The enterprises in which a person works, his own first; none that is unpaid or cancelled. */
const workplacesOf = (world: World, userId: string): Workplace[] =>
  [...enterprises(world).values()]
    .flatMap(({ code, name, headimg, merchantType, tagCode, status }) => {
      const role = roleIn(world, code, userId)
      // A stranger has no entry in `ROLES` and must be dropped before the lookup below. The status
      // counts for the owner as well: at 0 his own enterprise is not listed.
      if (role === STRANGER || status <= 0) return []
      const official = isOfficial(tagCode)
      const permission = rightsOf(world, userId, code).length
      return { code, name, headimg, merchantType, official, role: ROLES[role], permission, userId }
    })
    .sort((a, b) => Number(b.role === ROLES[OWNER]) - Number(a.role === ROLES[OWNER]))

/** A paid enterprise of another type may buy it, unless it has one that is still running. */
const mayBuySmartCard = (world: World, { code, status, merchantType }: Enterprise): boolean =>
  status > 0 && merchantType !== '365' && !servicesInForce(world, code).includes(typeServiceCode('365'))

/**
 * Without an enterprise of his own the person gets an empty object, so the spread in `showUser`
 * adds no such fields. Workplaces at other people's enterprises are still listed.
 */
const ownEnterpriseFields = (world: World, userId: string): Partial<User> => {
  const own = enterpriseOwnedBy(world, userId)
  if (!own) return {}
  // Unlike the workplace list, this includes an unpaid or cancelled enterprise: status 0 gives
  // `merchant` 0 and status 3 gives 1, with the status itself beside it.
  return {
    merchantCode: own.code,
    merchantType: own.merchantType,
    merchantTypeStatus: own.status,
    status: own.status,
    hidden: own.hidden,
    merchantTagCode: own.tagCode,
    merchant: Number(own.status > 0),
    channel: channelOf(own),
    ultimate: Number(own.merchantType === 'ultimate'),
    mainStoreCode: own.mainStoreCode ?? undefined,
    myBuy365: mayBuySmartCard(world, own),
    myMerchant: {
      upgradeAble: !['ultimate', 'mainStore', 'branchStore', 'official'].includes(own.merchantType),
    },
  }
}

/**
 * Whole years are months divided by twelve and rounded down: 359 months make 29, 360 make 30.
 * Without a birthday the age stays undefined.
 */
const ageOf = (world: World, { birthday }: Profile) =>
  birthday ? Math.floor(monthsBetween(dayDate(birthday).getTime(), world.now()) / 12) : undefined

/** The user as the client sees him: his profile, and what the cards and enterprises say of him now. */
export const showUser = (world: World, { id, user }: Person): User => {
  const merchants = workplacesOf(world, id)
  // Later parts win where names coincide: the enterprise over the profile, the promoter fields
  // over both. `merchantPermissions` adds up the workplaces, so 3 rights in one and 5 in another
  // give 8.
  return {
    ...user,
    age: ageOf(world, user),
    ...ownEnterpriseFields(world, id),
    ...promoterFields(world, id),
    merchants,
    merchantPermissions: merchants.reduce((sum, { permission }) => sum + permission, 0),
    stepInfo: stepInfoOf(world, id) ?? undefined,
  }
}
