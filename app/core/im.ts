import { userDataCalls } from './calls/userData'
import { imNative } from './native/im'
import { service } from './service'
import { isCurrent, sessionNumber } from './session'
import { d, save } from './state'

const { imAccount, messageSetting } = service(userDataCalls)

/** Signs the user in to the messaging service, with the account that the platform keeps for him. */
export const loginIm = async (): Promise<void> => {
  if (!d.user) return
  const session = sessionNumber()
  const answer = await imAccount()
  if (answer.success && isCurrent(session)) imNative.imLogin(answer.data.userId, answer.data.password)
}

/** Reloads how the user wants to be told of messages. */
export const updateMsgSetting = async (): Promise<void> => {
  const session = sessionNumber()
  const answer = await messageSetting()
  if (answer.success && isCurrent(session)) await save('msgSetting', answer.data)
}
