import type { StepInfo, User } from '../../app/core/types/user'
import type { MerchantMemberRole, Workplace } from '../../app/core/types/workbench'
import { staff } from '../cards/staff'
import { isOfficial } from '../catalogue/industries'
import { between, oneOf } from '../core/random'
import { piece, type World } from '../core/world'
import { rightsOf } from '../enterprises/delegations'
import { enterprises } from '../enterprises/enterprises'
import { portrait } from '../pictures/address'
import { peopleTable } from './table'

/** A person with an account. `user` is what the client sees; the rest stays here. */
export interface Person {
  id: string
  phone: string
  password: string
  /** Pay password; empty while none is set. */
  pin: string
  /** Accounts elsewhere that open this one. */
  wechat?: string
  apple?: string
  user: User
}

/** The demo accounts. Their password is `123456`, and so is their pay password. */
export const demoPeople = peopleTable.filter(person => person.about)

const PASSWORD = '123456'
const WITHOUT_PIN = ['1003', '1004']
const WITH_WECHAT = ['1001', '1002', '1003']

/** Check-in fees that are not paid in full. */
const openSteps: Record<string, StepInfo> = {
  1007: { status: 0, stepType: 'stepOnlineMore', merchantType: 'channel' },
}

const ROLES: MerchantMemberRole[] = ['clerk_normal', 'clerk_manager', 'merchant_owner']

/** The enterprises in which a person works, his own first; none that is unpaid or cancelled. */
const workplaces = (world: World, userId: string, nickname: string): Workplace[] =>
  staff
    .map(one => ({ ...one, merchant: enterprises(world).get(one.merchantCode)! }))
    .filter(one => one.userId === userId && one.merchant.status > 0)
    .map(({ merchant, role }) => {
      const { code, name, headimg, merchantType, tagCode } = merchant
      const official = isOfficial(tagCode)
      const permission = rightsOf(nickname, code).length
      return { code, name, headimg, merchantType, official, role: ROLES[role], permission, userId }
    })

const workOf = (merchants: Workplace[]) => ({
  merchants,
  merchantPermissions: merchants.reduce((sum, { permission }) => sum + permission, 0),
})

const ownEnterprise = (world: World, userId: string): Partial<User> => {
  const own = [...enterprises(world).values()].find(one => one.userId === userId)
  if (!own) return {}
  return {
    merchantCode: own.code,
    merchantType: own.merchantType,
    merchantTypeStatus: own.status,
    merchantTagCode: own.tagCode,
    mainStoreCode: own.mainStoreCode ?? undefined,
    myMerchant: {
      upgradeAble: !['ultimate', 'mainStore', 'branchStore', 'official'].includes(own.merchantType),
    },
  }
}

/** What people tell of themselves, as far as their portrait does not say it. */
const aboutOf = (nickname: string, icon: string) => ({
  sex: /^(woman|girl)/.test(icon) ? 'female' : 'male',
  age: between(22, 46, nickname),
  locationName: '浙江省杭州市',
  locationAddr: oneOf(['西湖区', '拱墅区', '滨江区', '上城区'], nickname),
})

const person = (world: World, { id, phone, nickname, icon }: (typeof peopleTable)[number]): Person => ({
  id,
  phone,
  password: PASSWORD,
  pin: WITHOUT_PIN.includes(id) ? '' : PASSWORD,
  wechat: WITH_WECHAT.includes(id) ? `wechat-${id}` : undefined,
  user: {
    id,
    phone,
    nickname,
    username: phone || `wx:${id}`,
    headimg: portrait(icon),
    code: `U${id}`,
    ...workOf(workplaces(world, id, nickname)),
    stepInfo: openSteps[id] ?? null,
    ...aboutOf(nickname, icon),
    ...ownEnterprise(world, id),
  },
})

export const people = piece(world => new Map(peopleTable.map(row => [row.id, person(world, row)])))

export const personByPhone = (world: World, phone?: string): Person | undefined =>
  phone ? [...people(world).values()].find(one => one.phone === phone) : undefined

/** Opens an account. Its password stays empty, and useless, until one is set. */
export const addPerson = (
  world: World,
  { phone, password = '', ...look }: Pick<User, 'phone' | 'nickname' | 'headimg'> & { password?: string },
): Person => {
  const id = String(Math.max(...[...people(world).keys()].map(Number)) + 1)
  const user = { id, phone, username: phone, code: `U${id}`, merchants: [], stepInfo: null, ...look }
  const added: Person = { id, phone, password, pin: '', user }
  people(world).set(id, added)
  return added
}

export const changePhone = (person: Person, phone: string): void => {
  person.phone = phone
  person.user.phone = phone
  person.user.username = phone
}
