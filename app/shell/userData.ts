import { profile } from '../core/account/profile'
import type { Answer } from '../core/call'
import { userDataCalls } from '../core/calls/userData'
import { addressProvinceCityArea, places } from '../core/places'
import { service } from '../core/service'
import { isCurrent, sessionNumber } from '../core/session'
import { d, save } from '../core/state'

const calls = service(userDataCalls)

/** Keeps an answer, unless another session has begun since it was asked for. */
const keepAnswer = async <T>(asked: Promise<Answer<T>>, keep: (data: T) => void) => {
  const session = sessionNumber()
  const answer = await asked
  if (answer.success && isCurrent(session)) keep(answer.data)
}

/** Refreshes what the client holds about its user. */
const refreshUser = () => {
  profile()
  keepAnswer(calls.personalWalletBalance(), ({ balance, income, bufferIncome }) =>
    Object.assign(d, { balance, income, bufferIncome }),
  )
  keepAnswer(calls.personalTagList(), list => save('userTagList', list))
  keepAnswer(calls.personalTagTree(), tree => save('userTagTree', tree))
  keepAnswer(calls.personalTagUnselectedTree(), tree => save('userTagUnselectedTree', tree))
  keepAnswer(calls.personalWalletCutRatio(), ratio => save('personalWalletCutRadio', ratio))
  addressProvinceCityArea()
}

/** Completes the start-up with what the first screen does not need. */
export const refreshData = (): void => {
  if (d.rsa) d.rsaKey = d.rsa
  if (d.user) refreshUser()
  places.cityList()
}
