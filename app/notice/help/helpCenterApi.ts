import type { Answer, Failure, Page, Success } from '../../core/call'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { type HelpQuery, type HelpQuestion, type HelpRole, type HelpType, helpCalls } from './calls'

const calls = service(helpCalls)

const toastFailure: Failure = (_status, _code, message) => toast(message)

/** A failure shows its message, unless the caller brings a callback for it. */
const telling =
  <In, Out>(
    send: (params: In, success?: Success<Out> | null, failure?: Failure | null) => Promise<Answer<Out>>,
  ) =>
  (params: In, success?: Success<Out> | null, failure: Failure = toastFailure) =>
    send(params, success, failure)

export const helpCenterApi = {
  getDataByRole: telling(calls.getDataByRole),
  getDataByRoleNoLimit: telling(calls.getDataByRoleNoLimit),
  operationHandle: telling(calls.operationHandle),
  getQuestionDetail: telling(calls.getQuestionDetail),
}

type Level = HelpQuery['classify']

/** Loads a page of types or questions. */
export const helpPage = <L extends Level>(
  classify: L,
  query: { limit: number; role: HelpRole | null; pCode: string | null; index?: number },
  failure?: Failure,
) =>
  helpCenterApi.getDataByRole(
    { index: 1, filter: null, dataType: null, classify, ...query },
    null,
    failure,
  ) as Promise<Answer<Page<L extends 'data' ? HelpQuestion : HelpType> | null>>
