import type { Answer } from '../../../core/call'
import { cardCalls } from '../../../core/calls/cards'
import { service } from '../../../core/service'
import { toast } from '../../../core/toast'
import type { GroupMember } from '../../../core/types/groups'
import { wholeList } from '../../../core/wholeList'

const { im_clerk_list } = service(cardCalls)

export const WHOLE_LIST = 10_000

/** A record that a picker lists. */
export interface Choosable extends GroupMember {
  /** The person is listed but cannot be chosen. */
  isBlocked?: boolean
}

/** A person in a picker. `id` identifies the choice, because one person may be listed with several cards. */
export interface Candidate extends Choosable {
  id: string
  position?: string
  role?: number
}

export const asCandidates = (records: readonly Choosable[]): Candidate[] =>
  records.map(record => ({ ...record, id: record.id || record.userId, name: record.name || record.nickname }))

export const without = <T extends GroupMember>(records: readonly T[], ids: readonly string[] = []): T[] => {
  const excluded = new Set(ids.map(String))
  return records.filter(({ userId }) => !excluded.has(String(userId)))
}

/** The data of an answer. After a failure it shows the message and returns null. */
export const dataOrToast = <T>(answer: Answer<T>): T | null => {
  if (answer.success) return answer.data
  toast(answer.message)
  return null
}

/** The valid cards of an enterprise. */
export const loadClerks = async (merchantCode: string): Promise<GroupMember[] | null> =>
  dataOrToast(await wholeList(skip => im_clerk_list(skip, WHOLE_LIST, '', merchantCode)))?.filter(
    ({ status }) => status === 1,
  ) ?? null
