import { failed, tell } from './answer'
import type { Answer, Call, CallTable, Failure, Params, Success } from './call'
import { addressOfCall } from './config'
import { httpClient } from './httpClient'
import { countWrite } from './writes'

/**
 * A service member takes the arguments of its row, then, if the caller wants them, a success and a
 * failure callback of four values. It also answers a promise that never rejects.
 */
export type Member<C> =
  C extends Call<infer Args, any, infer Out>
    ? (...all: [...Args, success?: Success<Out> | null, failure?: Failure | null]) => Promise<Answer<Out>>
    : never

export type Service<T extends CallTable> = { [Name in keyof T]: Member<T[Name]> }

/** Sends the parameters of one call. */
export const send = (
  { verb, path }: Pick<Call, 'verb' | 'path'>,
  params: Params,
  success?: Success<any> | null,
  failure?: Failure | null,
) => (verb === 'GET' ? httpClient.get : httpClient.post)(addressOfCall(path), params, success, failure)

const NO_PAYLOAD = failed(500, 'http.empty', '数据加载失败，请稍后再试')

const member =
  ({ pack, answer: read, effect, ...address }: Call) =>
  async (...all: any[]) => {
    const [success, failure] = all.slice(pack.length)
    const sent = pack(...all.slice(0, pack.length))
    const request = send(address, sent)
    if (effect === 'writes') countWrite(request)
    const answer = await request
    if (!answer.success) return tell(answer, success, failure)
    const data = read(answer.data, sent)
    return tell(data === undefined ? NO_PAYLOAD : { ...answer, data }, success, failure)
  }

/** Makes the members of a table of calls. */
export const service = <T extends CallTable>(calls: T): Service<T> =>
  Object.fromEntries(Object.entries(calls).map(([name, call]) => [name, member(call)])) as Service<T>
