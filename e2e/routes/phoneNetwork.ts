import { request } from 'node:http'
import { HOST } from '../../app/core/config'

/** Gives the client in Jest a `fetch` that reaches a running platform, and counts what is under way. */
export const connectTo = (address: string, onAnswer: (path: string, status: number) => void) => {
  const network = { underWay: 0 }

  const send = (url: string, { method, headers, body }: RequestInit) =>
    new Promise<object>((done, fail) => {
      const options = { method, headers: headers as Record<string, string> }
      const asked = request(url.replace(HOST, address), options, async answer => {
        const text = Buffer.concat(await answer.toArray()).toString()
        const status = answer.statusCode!
        onAnswer(asked.path, status)
        done({ status, ok: status < 300, text: async () => text, json: async () => JSON.parse(text) })
      })
      asked.on('error', fail).end(body)
    })

  const fetch = (url: string, init: RequestInit = {}) => {
    network.underWay++
    return send(url, init).finally(() => network.underWay--)
  }

  /** The push line never opens: no screen needs a push to be drawn. */
  class WebSocket {
    send() {}
    close() {}
  }

  Object.assign(globalThis, { fetch, WebSocket })
  return network
}
