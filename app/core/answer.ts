import type { Answer, Failure, Success } from './call'

export const succeeded = <Out>(data: Out, resultCode: string, message: string): Answer<Out> => ({
  success: true,
  status: 200,
  resultCode,
  message,
  data,
})

export const failed = (status: number, resultCode: string, message: string): Answer<never> => ({
  success: false,
  status,
  resultCode,
  message,
  data: null,
})

/** The platform has not answered, so nobody knows whether it did what was asked. A refusal has a code of its own. */
export const isLost = ({ success, resultCode }: Pick<Answer<unknown>, 'success' | 'resultCode'>): boolean =>
  !success && (resultCode.startsWith('http.') || resultCode === 'platform.error')

/** What the user reads of a refusal that names no reason. */
export const NO_REASON = '操作失败，请稍后再试'

/** The platform's reason, or without one the caller's own words. */
export const reasonOr = (message: string | undefined, own: string): string =>
  message && message !== NO_REASON ? message : own

/** The reason as it follows a heading: "提交失败，余额不足", or "提交失败，请稍后再试" without one. */
export const whyFailed = (message: string | undefined): string => reasonOr(message, '请稍后再试')

/** Calls the success or the failure callback with an answer, and returns the answer. */
export const tell = <Out>(
  answer: Answer<Out>,
  success?: Success<Out> | null,
  failure?: Failure | null,
): Answer<Out> => {
  const { status, resultCode, message, data } = answer
  const callback = answer.success ? success : failure
  callback?.(status, resultCode, message, data)
  return answer
}

/** The payload of an answer. A failure rejects with its message. */
export const dataOf = async <Out>(request: Promise<Answer<Out>>): Promise<Out> => {
  const answer = await request
  return answer.success ? answer.data : Promise.reject(answer.message)
}
