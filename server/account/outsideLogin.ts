import { hiddenString, oneLine } from '../../app/core/utils/texts'
import { passesForOther } from '../core/names'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { addPerson, type Person, people, personByPhone } from '../people/people'
import { takeProof } from './phoneProofs'
import { setPhone } from './setPhone'

/** An account elsewhere with which people sign in here. */
export interface OutsideAccount {
  kind: 'wechat' | 'apple'
  id: string
  nickname: string
  headimg: string
}

const NAMES = { wechat: '微信', apple: 'Apple ID' }

export const ownerOf = (world: World, { kind, id }: Pick<OutsideAccount, 'kind' | 'id'>) =>
  [...people(world).values()].find(one => one[kind] === id)

/** Links the outside account to the account with this phone number, which is opened if there is none. */
const bind = (world: World, account: OutsideAccount, phone: string): Person => {
  takeProof(world, account.kind, phone)
  const owner = ownerOf(world, account)
  const holder = personByPhone(world, phone)
  if (owner && holder) return refuse('该手机号已绑定其他账号', 'phone.taken')
  if (holder?.[account.kind]) return refuse(`该手机号已绑定其他${NAMES[account.kind]}`, 'phone.taken')
  const { kind, id, headimg } = account
  const nickname = passesForOther(world, account.nickname)
    ? hiddenString(phone, 3, 4)
    : oneLine(account.nickname)
  const person = owner ?? holder ?? addPerson(world, { phone, nickname, headimg })
  if (owner) setPhone(world, owner, phone)
  person[kind] = id
  return person
}

/** Who signs in with an outside account; nobody while it needs a phone number. */
export const enterWith = (world: World, account: OutsideAccount, phone?: string): Person | null => {
  const owner = ownerOf(world, account)
  if (owner?.phone) return owner
  return phone ? bind(world, account, phone) : null
}
