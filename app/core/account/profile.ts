import { failed, tell } from '../answer'
import type { Answer, Failure, Success } from '../call'
import { enterpriseCalls } from '../calls/enterprise'
import { sessionCalls } from '../calls/session'
import { getIsPublicMerchant, loadVideoConfig } from '../enterpriseSettings'
import { emit } from '../events'
import { service } from '../service'
import { isCurrent, sessionNumber } from '../session'
import { getSettlementSum } from '../settlement'
import { d, save } from '../state'
import { NO_ROOM } from '../storage'
import { configureStore, merchantInfoAction } from '../store'
import type { AuditedEnterprise } from '../types/enterprise'
import type { User } from '../types/user'
import { keepUser } from './keepUser'

const { personalInfoDetail, merchantInfoAuditEvent } = service({
  personalInfoDetail: sessionCalls.personalInfoDetail,
  merchantInfoAuditEvent: enterpriseCalls.merchantInfoAuditEvent,
})
const { dispatch } = configureStore()

/** Puts the user's enterprise into the store and the storage. `session` is the one that asked for it. */
export const keepEnterprise = async (record: AuditedEnterprise | null, session: number): Promise<void> => {
  dispatch(merchantInfoAction(record))
  const isRefused = await save('merchantInfo', record)
  if (!isCurrent(session)) return
  if (isRefused) d.merchantInfo = record
  if (!record) return
  getIsPublicMerchant()
  loadVideoConfig(record.code)
}

/** Loads the enterprise of the signed-in user again. `session` is the one that asks for it. */
export const reloadEnterprise = async (user: User, session: number) => {
  if (!user.merchantCode) return keepEnterprise(null, session)
  const answer = await merchantInfoAuditEvent()
  if (answer.success && isCurrent(session)) await keepEnterprise(answer.data, session)
}

/**
 * Reloads the signed-in user's record and, behind it, the enterprise and the sums. An answer that comes
 * after a logout or another login reaches the caller and changes nothing.
 */
export const profile = async (
  success?: Success<User> | null,
  failure?: Failure | null,
  userId: string | undefined = d.user?.id,
): Promise<Answer<User>> => {
  const session = sessionNumber()
  const answer = await personalInfoDetail(userId)
  const { status, resultCode, message, data } = answer
  if (!answer.success) {
    failure?.(status, resultCode, message, data)
    return answer
  }
  if (isCurrent(session) && (await keepUser(answer.data)))
    return tell({ ...failed(500, 'storage.full', NO_ROOM), data: answer.data }, null, failure)
  if (isCurrent(session)) reloadEnterprise(answer.data, session)
  success?.(status, resultCode, message, data)
  if (isCurrent(session)) {
    getSettlementSum()
    emit('getUserWorkSuccess', answer.data)
  }
  return answer
}
