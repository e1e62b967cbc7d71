import type { SendFile } from './types'

/** `fetch` reports no progress of what it sends. */
export const sendFile: SendFile = async (uri, address, { verb, headers, signal, onProgress }) => {
  const file = await (await fetch(uri)).blob()
  return new Promise((done, fail) => {
    const request = new XMLHttpRequest()
    request.open(verb, address)
    for (const [name, value] of Object.entries(headers)) request.setRequestHeader(name, value)
    request.upload.onprogress = ({ loaded, total }) => onProgress?.(loaded, total)
    request.onload = () => done({ status: request.status, body: request.responseText })
    request.onerror = () => fail(new Error('no answer'))
    request.onabort = request.onerror
    signal?.addEventListener('abort', () => request.abort())
    request.send(file)
  })
}
