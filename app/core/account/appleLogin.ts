import { tell } from '../answer'
import type { Answer, Failure, Success } from '../call'
import { type AppleLogin, loginCalls } from '../calls/logins'
import { service } from '../service'
import type { User } from '../types/user'
import { loginWith } from './keyExchange'

const { appleLogin } = service({ appleLogin: loginCalls.appleLogin })

/** Signs in with an Apple account. The answer's data is null while the account still needs a phone number. */
export const userLoginBySteplognin = async (
  record: AppleLogin,
  success?: Success<User | null> | null,
  failure?: Failure | null,
): Promise<Answer<User | null>> =>
  tell(await loginWith(key => appleLogin({ ...record, key })), success, failure)
