import { esignCalls } from '../../app/core/calls/esign'
import { groupCalls } from '../../app/core/calls/groups'
import { userDataCalls } from '../../app/core/calls/userData'
import { isTellingNull } from '../../app/core/tidyPayload'
import { addressBookCalls } from '../../app/pages/mainClerk/calls'
import { groups } from '../groups/store'
import { liveRooms } from '../live/rooms'
import { people } from '../people/people'
import type { Endpoint } from './answers'
import type { World } from './world'

/** Calls whose rows may come as a page or as a bare list. */
const PAGES = [addressBookCalls.getClerkBook.path]
const LISTS = [esignCalls.getAgreementList.path]

/** Fields that need not be there, as a call's path, the record's name and the field's. */
const OPTIONAL = [/ data\.(wechatParams|checkProducts)$/, /\/(batch|customer)Order\/.* store\.userId$/]

/** Lists whose order says nothing, by their field or by the call that answers them. */
const UNORDERED = [
  'services',
  'affiliations',
  groupCalls.HuanXinImGroupMembers.path,
  groupCalls.huanXinImGroupJoinedgroups.path,
  userDataCalls.HuanXinImMsgChatlist.path,
]

const isEmpty = (data: any) => (Array.isArray(data) ? !data.length : data?.list?.length === 0)

export interface OtherForm {
  /** What answers need not have, by their paths: "list.headimg" is a field of the records in `list`. */
  optional?: Record<string, string[]>
  /** What answers need not have comes as null in place of being left out. */
  isNull?: boolean
}

/**
 * The same answer as another platform might word it: ids of people, groups and live rooms as numbers, empty
 * lists as null, what is null left out as well as all `optional` fields, or all of them null, and lists in another order where none is
 * promised.
 */
export const inOtherForm = (
  world: World,
  { path, mayBeNull }: Endpoint,
  answer: { data: unknown },
  { optional = {}, isNull = false }: OtherForm,
) => {
  const leftOut = new Set(optional[path])

  const isPerson = (value: string) => people(world).has(value)
  const isGroup = (value: string) => groups(world).has(value) || liveRooms(world).has(value)

  /** A card's own id may be the same text as a person's. */
  const isId = (field: string, value: string, record: object) =>
    /^(id|owner|\w+Id)$/.test(field) &&
    (isGroup(value) || (isPerson(value) && field !== 'clerkId' && !(field === 'id' && 'userId' in record)))

  const reword = (value: any, name: string): any => {
    if (Array.isArray(value)) {
      if (!value.length) return null
      const list = value.map(one =>
        typeof one === 'string' && isPerson(one) ? Number(one) : reword(one, name),
      )
      return UNORDERED.includes(name) || (name === 'data' && UNORDERED.includes(path)) ? list.reverse() : list
    }
    if (!value || typeof value !== 'object') return value
    return Object.fromEntries(
      Object.entries(value).flatMap(([field, one]) => {
        const isLeftOut =
          (one === null && !isTellingNull(field, value)) ||
          leftOut.has(`${name}.${field}`) ||
          OPTIONAL.some(left => left.test(`${path} ${name}.${field}`))
        if (isLeftOut) return isNull ? [[field, null]] : []
        if (typeof one !== 'string') return [[field, reword(one, field)]]
        return [[field, isId(field, one, value) ? Number(one) : one]]
      }),
    )
  }

  const { data, ...rest } = JSON.parse(JSON.stringify(answer))
  if (data === null || (mayBeNull && isEmpty(data))) return rest
  const rows = reword(PAGES.includes(path) ? data.list : data, 'data')
  return { ...rest, data: LISTS.includes(path) ? { list: rows } : rows }
}
