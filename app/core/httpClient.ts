import { failed, NO_REASON, tell } from './answer'
import type { Answer, Failure, Params, Success, Verb } from './call'
import { VERSION } from './config'
import { headersOfFile } from './contentType'
import { emit } from './events'
import { deviceId } from './native/deviceId'
import { randomBytes } from './native/random'
import { counted } from './openRequests'
import { sendFile } from './sendFile'
import { isCurrent, sessionNumber } from './session'
import { HEADER, signatureOf } from './signing'
import { d } from './state'
import { tidyPayload } from './tidyPayload'
import { jsonParse } from './utils/json'
import { isRecord } from './utils/values'

export const USERAGENT = `brightloom-client/${VERSION}`
const TIME_OUT = 30_000

/** Half an emoji, as a text holds that was cut too short, cannot be sent. */
const wellFormed = (text: string) => text.replace(/[\ud800-\udfff]/gu, '\ufffd')

/** Query or form text; missing values are left out. */
export const encode = (params: Params = {}): string =>
  Object.entries(params)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${encodeURIComponent(key)}=${encodeURIComponent(wellFormed(String(value)))}`)
    .join('&')

/**
 * The headers of a request, signed with the session's secret while somebody is logged in. By the nonce the platform
 * knows a request that Android sends a second time by itself.
 */
export const signedHeaders = (verb: Verb, url: string, body = ''): Record<string, string> => {
  const nonce = [...randomBytes(12)].map(byte => byte.toString(16).padStart(2, '0')).join('')
  const headers: Record<string, string> = { 'x-requested-with': 'XMLHttpRequest', [HEADER.nonce]: nonce }
  if (!d.http) return headers
  const time = Date.now()
  const { pathname, search } = new URL(url)
  return {
    ...headers,
    [HEADER.principal]: encodeURIComponent(d.http.principal),
    [HEADER.safety]: d.http.safety,
    [HEADER.device]: deviceId(),
    [HEADER.time]: String(time),
    [HEADER.digest]: signatureOf({ verb, path: pathname + search, body, time, nonce }, d.http.digestKey),
  }
}

const NO_ANSWER = failed(500, 'http.error', '网络请求失败，请稍后再试')

/** Reads an answer. A proxy may answer with a page or a record of its own: then only the status counts. */
const read = (status: number, record: unknown): Answer<any> => {
  if (!isRecord(record)) return status === 200 ? NO_ANSWER : { ...NO_ANSWER, status }
  const { resultCode, message, data } = record
  if (!resultCode && (status >= 500 || status === 402 || status === 403)) return { ...NO_ANSWER, status }
  return {
    success: status === 200,
    status,
    resultCode: resultCode ?? '',
    message: message || (status === 200 ? '' : NO_REASON),
    data: tidyPayload(data ?? null),
  }
}

/**
 * Answers a function that tells whether a request sent now still belongs to the present session. One that
 * leaves during a logout does not: its refusal must not open the login afterwards.
 */
const watchSession = () => {
  const session = sessionNumber()
  const hadUser = Boolean(d.user)
  return () => isCurrent(session) && (!hadUser || Boolean(d.user))
}

/** Emits `http` when a request of the present session has failed. */
const announce = (isSameSession: () => boolean, answer: Answer<any>) => {
  if (!answer.success && isSameSession()) {
    const { status, resultCode, message } = answer
    emit('http', JSON.stringify({ status, resultCode, message }))
  }
  return answer
}

const withQuery = (url: string, query: string) => (query ? `${url}?${query}` : url)

/**
 * While the app is in the background no timer ends a request. Android may send it once more long after it was signed,
 * and a refusal then says nothing of the session, nor of what the first try has done.
 */
const isOutdated = ({ status }: Answer<any>, sent: number) => status === 401 && Date.now() - sent > TIME_OUT

const send = async (url: string, init: RequestInit): Promise<Answer<any>> => {
  const sent = Date.now()
  const stop = new AbortController()
  const timer = setTimeout(() => stop.abort(), TIME_OUT)
  try {
    const response = await fetch(url, { ...init, signal: stop.signal })
    const answer = read(response.status, await response.json().catch(() => null))
    return isOutdated(answer, sent) ? NO_ANSWER : answer
  } catch {
    return NO_ANSWER
  } finally {
    clearTimeout(timer)
  }
}

/** Sends one request and answers once; never rejects. */
const request = async (verb: Verb, url: string, params?: Params): Promise<Answer<any>> => {
  const isSameSession = watchSession()
  const text = encode(params)
  const full = verb === 'GET' ? withQuery(url, text) : url
  const body = verb === 'POST' ? text : ''
  const headers = signedHeaders(verb, full, body)
  if (verb === 'POST') headers['content-type'] = 'application/x-www-form-urlencoded'
  return announce(
    isSameSession,
    await counted(send(full, { method: verb, headers, body: verb === 'POST' ? body : undefined })),
  )
}

/** Sends one file; the parameters stand in the address. */
const requestWithFile = async (url: string, path: string, params?: Params): Promise<Answer<any>> => {
  const isSameSession = watchSession()
  const full = withQuery(url, encode(params))
  const headers = { ...signedHeaders('POST', full), ...headersOfFile(path) }
  const answer = await counted(sendFile(path, full, { verb: 'POST', headers })).then(
    ({ status, body }) => read(status, jsonParse(body)),
    () => NO_ANSWER,
  )
  return announce(isSameSession, answer)
}

export const httpClient = {
  USERAGENT,

  get: async (url: string, params?: Params, success?: Success<any> | null, fail?: Failure | null) =>
    tell(await request('GET', url, params), success, fail),

  post: async (url: string, params?: Params, success?: Success<any> | null, fail?: Failure | null) =>
    tell(await request('POST', url, params), success, fail),

  /** Sends one local file; the payload names where it is stored. */
  upload: async (
    url: string,
    path: string,
    params?: Params,
    success?: Success<any> | null,
    fail?: Failure | null,
  ) => tell(await requestWithFile(url, path, params), success, fail),
}
