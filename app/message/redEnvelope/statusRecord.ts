import { DOMAIN } from '../../core/config'
import { d, load, save } from '../../core/state'
import type { RedEnvelopeStatus } from '../../core/types/im'

/** The last known status of each red envelope of a group, by its code. */
export type StatusRecord = Record<string, RedEnvelopeStatus>

const keyOf = (groupId = '') => `RedEnvelopeStatusRecord${groupId}${DOMAIN}${d.user?.id}` as const

export const loadStatusRecord = async (groupId?: string): Promise<StatusRecord> =>
  (await load(keyOf(groupId))) ?? {}

export const saveRedEnvelopeStatus = async (
  groupId: string | undefined,
  relationCode: string,
  answer: RedEnvelopeStatus,
): Promise<StatusRecord> => {
  const record = { ...(await loadStatusRecord(groupId)), [relationCode]: { ...answer, relationCode } }
  await save(keyOf(groupId), record)
  return record
}
