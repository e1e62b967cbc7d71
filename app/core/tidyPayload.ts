import { LIST_FIELDS } from './listFields'
import { isRecord } from './utils/values'

/** Fields that name a person, a group or a live room. */
const IDS = /^(\w*[uU]serId|customerId|promoterId|newId|groupId|chatroomId|owner)$/
const LISTS_OF_IDS = ['affiliations', 'groupIds', 'userIds']

const listFields = new Set(LIST_FIELDS)

/**
 * Where null says more than a missing field. Its `sort` tells a news type of one's own from a fixed one, no type is
 * under audit where `merchantTypeAudit` is null, and a channel may be paid with if its code, in capitals, is there. A
 * way to pay a fee, such as `stepOnlineOnce`, is not offered where it is null, and may be where it is left out. The
 * platform still looks an enterprise up whose `status` is null, and has not found one without a `status`.
 */
export const isTellingNull = (name: string, record: object): boolean =>
  /^(sort|merchantTypeAudit|step(Online|Offline)(Once|More)|stepDeposit|[A-Z][A-Z0-9_]+)$/.test(name) ||
  (name === 'status' && 'merchantTypeStatus' in record)

/**
 * Whether a record's own `id` names one of these. Enterprises, places, videos and templates have numbers for
 * theirs, and tell by `userId` to whom they belong.
 */
const isNamedById = (record: object) =>
  'owner' in record ||
  (!('userId' in record) && ['username', 'nickname', 'userNickname', 'groupId'].some(mark => mark in record))

const listOfTexts = (list: unknown[]) => list.map(one => (typeof one === 'number' ? String(one) : one))

/**
 * Brings what the platform has sent into the form that the client works with. Ids of people, groups and live rooms
 * may come as numbers: they become texts, to be compared with those from pushes, links and the messenger. A
 * field that is null counts as left out, and becomes an empty list where its record needs one.
 */
export const tidy = <T>(value: T): T => {
  if (Array.isArray(value)) value.forEach(tidy)
  else if (isRecord(value)) {
    const record: Record<string, unknown> = value
    const isLeftOut = (name: string) => record[name] === null && !isTellingNull(name, record)
    for (const name of Object.keys(record).filter(isLeftOut)) {
      if (listFields.has(name)) record[name] = []
      else delete record[name]
    }
    for (const [name, one] of Object.entries(record)) {
      if (typeof one === 'number') {
        if (IDS.test(name) || (name === 'id' && isNamedById(record))) record[name] = String(one)
      } else if (Array.isArray(one) && LISTS_OF_IDS.includes(name)) record[name] = listOfTexts(one)
      else tidy(one)
    }
  }
  return value
}

/** An answer's payload in this form. One that is a bare list of numbers lists ids too. */
export const tidyPayload = (data: unknown): unknown =>
  Array.isArray(data) && typeof data[0] === 'number' ? listOfTexts(data) : tidy(data)
