import type { BankCardText, IdCardText } from '../../app/core/calls/certification'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { type Person, people } from '../people/people'
import { findObject, keyOf } from '../storage/store'

/** What stands on a person's card. The number follows the form of real ones. */
export const cardOf = ({ id, user }: Person) => ({
  name: user.nickname,
  number: `33010619${80 + (Number(id) % 20)}0${1 + (Number(id) % 9)}15${id.slice(-3)}X`,
})

const readable = (world: World, url?: string) => {
  const picture = findObject(world, keyOf(url))
  return picture && !/模糊|unreadable/.test(picture.name) ? picture : null
}

/**
 * Reads a picture of an identity card. What it sees depends on the name that the file had on the phone:
 * one with "模糊" or "unreadable" cannot be read, one with "长期" or "longterm" is valid for good, one with
 * somebody's name is his card; else it is the user's own.
 */
export const readIdCard = (world: World, person: Person, url = '', side = ''): IdCardText => {
  const picture = readable(world, url)
  if (!picture) return refuse('未识别到身份证信息，请重新拍摄', 'ocr.failed')
  if (side === 'back')
    return { start_date: '20180612', end_date: /长期|longterm/.test(picture.name) ? '长期' : '20380612' }
  const named = [...people(world).values()].find(({ user }) => picture.name.includes(user.nickname))
  const { name, number } = cardOf(named ?? person)
  return { name, num: number, address: '浙江省杭州市西湖区文三路168号' }
}

export const readBankCard = (world: World, url = ''): BankCardText => {
  if (!readable(world, url)) return refuse('未识别到银行卡信息，请重新拍摄', 'ocr.failed')
  return { bankCard: '6222 0212 0200 1234 567', bankName: '中国工商银行' }
}
