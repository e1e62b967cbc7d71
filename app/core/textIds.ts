import { isRecord } from './utils/values'

/** Fields that name a person, a group or a live room. */
const IDS = /^(\w*[uU]serId|customerId|promoterId|newId|groupId|chatroomId|owner)$/
const LISTS = ['affiliations', 'groupIds', 'userIds']

/**
 * Whether a record's own `id` names one of these. Enterprises, places, videos and templates have numbers for
 * theirs, and tell by `userId` to whom they belong.
 */
const isNamedById = (record: object) =>
  'owner' in record ||
  (!('userId' in record) && ['username', 'nickname', 'userNickname', 'groupId'].some(mark => mark in record))

const listOfTexts = (list: unknown[]) => list.map(one => (typeof one === 'number' ? String(one) : one))

/**
 * The platform may write the ids of people, groups and live rooms as numbers. The client compares them with
 * ids from pushes, links and the messenger, so they become texts where they come in.
 */
export const withTextIds = <T>(value: T): T => {
  if (Array.isArray(value)) value.forEach(withTextIds)
  else if (isRecord(value)) {
    const record: Record<string, unknown> = value
    for (const [name, one] of Object.entries(record)) {
      if (typeof one === 'number') {
        if (IDS.test(name) || (name === 'id' && isNamedById(record))) record[name] = String(one)
      } else if (Array.isArray(one) && LISTS.includes(name)) record[name] = listOfTexts(one)
      else withTextIds(one)
    }
  }
  return value
}

/** An answer's payload with such ids. A payload that is a bare list of numbers lists ids too. */
export const payloadWithTextIds = (data: unknown): unknown =>
  Array.isArray(data) && typeof data[0] === 'number' ? listOfTexts(data) : withTextIds(data)
