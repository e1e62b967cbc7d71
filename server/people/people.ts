import type { User } from '../../app/core/types/user'
import { format } from '../../app/core/utils/dates'
import { between, oneOf } from '../core/random'
import { piece, type World } from '../core/world'
import { portrait } from '../pictures/address'
import { peopleTable } from './table'

/** What other services than the user's own record answer. */
interface Further {
  tags: unknown[]
  messageSetting: Record<string, number>
  balance: number
  income: number
  bufferIncome: number
}

/** What is stored of a user. What follows from cards and enterprises is never stored: `showUser` adds it. */
export type Profile = Pick<
  User,
  'id' | 'code' | 'username' | 'phone' | 'nickname' | 'headimg' | 'name' | 'sex' | 'birthday' | 'intro'
> &
  Partial<Pick<User, 'locationName' | 'locationAddr' | 'inviteCode'> & Further>

/** A person with an account. The client sees `user`; the rest stays here. */
export interface Person {
  id: string
  phone: string
  password: string
  /** Pay password; empty while none is set. */
  pin: string
  /** Accounts elsewhere that open this one. */
  wechat?: string
  apple?: string
  /** The account was removed for good. */
  isRemoved?: boolean
  user: Profile
}

/** The demo accounts. Their password is `123456`, and so is their pay password. */
export const demoPeople = peopleTable.filter(person => person.about)

const PASSWORD = '123456'
const WITHOUT_PIN = ['1003', '1004']
const WITH_WECHAT = ['1001', '1002', '1003']

/** What people tell of themselves, as far as their portrait does not say it. */
const aboutOf = (nickname: string, icon: string) => ({
  sex: /^(woman|girl)/.test(icon) ? 'female' : 'male',
  birthday: format(
    new Date(between(1980, 2004, nickname), between(0, 11, `${nickname}月`), between(1, 28, `${nickname}日`)),
  ),
  locationName: '浙江省杭州市',
  locationAddr: oneOf(['西湖区', '拱墅区', '滨江区', '上城区'], nickname),
})

/** The account of a demo person. */
export const person = ({ id, phone, nickname, icon }: (typeof peopleTable)[number]): Person => ({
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
    ...aboutOf(nickname, icon),
  },
})

export const people = piece(() => new Map(peopleTable.map(row => [row.id, person(row)])))

export const personByPhone = (world: World, phone?: string): Person | undefined =>
  phone ? [...people(world).values()].find(one => one.phone === phone) : undefined

/** Somebody who still has his account: whoever has removed it cannot be reached, invited or appointed. */
export const accountOf = (world: World, userId = ''): Person | undefined => {
  const found = people(world).get(userId)
  return found?.isRemoved ? undefined : found
}

/** Whom a user code names as the one who has invited or led somebody. That of a removed account no longer does. */
export const inviterWithCode = (world: World, code?: string): Person | undefined =>
  code ? [...people(world).values()].find(one => one.user.code === code && !one.isRemoved) : undefined

/** Opens an account. Its password stays empty, and useless, until one is set. */
export const addPerson = (
  world: World,
  { phone, password = '', ...look }: Pick<User, 'phone' | 'nickname' | 'headimg'> & { password?: string },
): Person => {
  const id = String(Math.max(...[...people(world).keys()].map(Number)) + 1)
  const user = { id, phone, username: phone, code: `U${id}`, ...look }
  const added: Person = { id, phone, password, pin: '', user }
  people(world).set(id, added)
  return added
}

export const changePhone = (person: Person, phone: string): void => {
  person.phone = phone
  person.user.phone = phone
  person.user.username = phone
}
