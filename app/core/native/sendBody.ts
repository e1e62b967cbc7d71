import type { Sending } from './types'

/** `fetch` reports no progress of what it sends. */
export const sendBody = (
  body: Blob,
  address: string,
  { verb, headers, signal, onProgress }: Sending,
): Promise<{ status: number; body: string }> =>
  new Promise((done, fail) => {
    const request = new XMLHttpRequest()
    request.open(verb, address)
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    request.upload.onprogress = ({ loaded, total }) => onProgress?.(loaded, total)
    request.onload = () => done({ status: request.status, body: request.responseText })
    // Comes after each end: a broken line, one that keeps silent, an abort. After an answer it changes nothing.
    request.onloadend = () => fail(new Error('no answer'))
    signal?.addEventListener('abort', () => request.abort())
    request.send(body)
  })
