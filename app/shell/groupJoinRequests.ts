import { userDataCalls } from '../core/calls/userData'
import { emit } from '../core/events'
import { service } from '../core/service'
import { isCurrent, sessionNumber } from '../core/session'
import { d } from '../core/state'
import { jsonParse } from '../core/utils/json'

const { HuanXinImGroupApply } = service(userDataCalls)

let sending: Promise<unknown> = Promise.resolve()

/** Hands a request to join a group from the messaging service to the platform, one after another. */
export const forwardJoinRequest = ({ json }: { json: string }): void => {
  const { groupId, userId } = jsonParse(json) ?? {}
  if (!d.user || !groupId) return
  const session = sessionNumber()
  sending = sending.then(async () => {
    if (!isCurrent(session)) return
    const { success } = await HuanXinImGroupApply(JSON.stringify({ groupId, userId, content: json }))
    if (success) emit('HuanXinImGroupApplyPost', String(groupId))
  })
}
