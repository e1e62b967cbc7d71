import { failed } from './answer'
import type { Answer, Failure, Success } from './call'
import { d } from './state'

type Member<In, Out> = (
  params: In,
  success?: Success<Out> | null,
  failure?: Failure | null,
) => Promise<Answer<Out>>

/** For signed-in users: a guest's request fails at once, and unsent, if the caller waits for failures. */
export const signedIn =
  <In, Out>(send: Member<In, Out>): Member<In, Out> =>
  (params, success, failure) => {
    if (d.user || !failure) return send(params, success, failure)
    const tell = failure as () => void
    tell()
    return Promise.resolve(failed(401, 'auth.login.required', '请先登录'))
  }
