import type { Answer, Failure, Params, Success, Verb } from './call'
import { emit } from './events'
import { randomBytes } from './native/random'
import { isCurrent, sessionNumber } from './session'
import { HEADER, signatureOf } from './signing'
import { d } from './state'

export const USERAGENT = 'brightloom-client/4.0.4'
const TIME_OUT = 30_000

const failure = (status: number, resultCode: string, message: string): Answer<never> => ({
  success: false,
  status,
  resultCode,
  message,
  data: null,
})

const encode = (params: Params = {}): string =>
  Object.entries(params)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(String(value))}`)
    .join('&')

/** Signs with the session's secret while somebody is logged in. */
export const signedHeaders = (verb: Verb, url: string, body = ''): Record<string, string> => {
  const headers: Record<string, string> = { 'x-requested-with': 'XMLHttpRequest' }
  if (!d.http) return headers
  const time = Date.now()
  const nonce = [...randomBytes(12)].map(byte => byte.toString(16).padStart(2, '0')).join('')
  const { pathname, search } = new URL(url)
  return {
    ...headers,
    [HEADER.principal]: encodeURIComponent(d.http.principal),
    [HEADER.safety]: d.http.safety,
    [HEADER.time]: String(time),
    [HEADER.nonce]: nonce,
    [HEADER.digest]: signatureOf({ verb, path: pathname + search, body, time, nonce }, d.http.digestKey),
  }
}

const send = async (url: string, init: RequestInit): Promise<Answer<any>> => {
  const stop = new AbortController()
  const timer = setTimeout(() => stop.abort(), TIME_OUT)
  try {
    const response = await fetch(url, { ...init, signal: stop.signal })
    const { resultCode = '', message = '', data = null } = await response.json()
    return { success: response.status === 200, status: response.status, resultCode, message, data }
  } catch {
    return failure(500, 'http.error', '网络请求失败，请稍后再试')
  } finally {
    clearTimeout(timer)
  }
}

/** Sends one request and answers once; never rejects. Failures of the present session become `http`. */
const request = async (verb: Verb, url: string, params?: Params): Promise<Answer<any>> => {
  const session = sessionNumber()
  const text = encode(params)
  const full = verb === 'GET' && text ? `${url}?${text}` : url
  const body = verb === 'POST' ? text : ''
  const headers = signedHeaders(verb, full, body)
  if (verb === 'POST') headers['content-type'] = 'application/x-www-form-urlencoded'
  const answer = await send(full, { method: verb, headers, body: verb === 'POST' ? body : undefined })
  if (!answer.success && isCurrent(session)) {
    const { status, resultCode, message } = answer
    emit('http', JSON.stringify({ status, resultCode, message }))
  }
  return answer
}

const tell = (answer: Answer<any>, success?: Success<any> | null, fail?: Failure | null) => {
  const { status, resultCode, message, data } = answer
  const callback = answer.success ? success : fail
  callback?.(status, resultCode, message, data)
  return answer
}

export const httpClient = {
  USERAGENT,

  get: async (url: string, params?: Params, success?: Success<any> | null, fail?: Failure | null) =>
    tell(await request('GET', url, params), success, fail),

  post: async (url: string, params?: Params, success?: Success<any> | null, fail?: Failure | null) =>
    tell(await request('POST', url, params), success, fail),
}
