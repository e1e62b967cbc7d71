import { request } from 'node:http'
import { WebSocket } from 'ws'
import { MESSENGER_SOCKET } from '../../app/core/calls/messenger'
import { HOST, PROJECT } from '../../app/core/config'
import { rows } from '../../scripts/services/tables'

/** The calls whose success may come without data, by their paths. */
const optional = new Set(rows.map(({ path }) => PROJECT + path))
for (const { path, answer } of rows) if (answer(null, {}) === undefined) optional.delete(PROJECT + path)

/** Gives the client in Jest a `fetch` that reaches a running platform, and counts what is under way. */
export const connectTo = (address: string, onAnswer: (path: string, status: number) => void) => {
  const network = {
    underWay: 0,
    /** The addresses of all sockets that the client has opened. */
    sockets: [] as string[],
    /** Since this was last set to 0: how many calls were made whose success may come without data. */
    optionalCalls: 0,
    /** Lets them all succeed without data. */
    isBare: false,
  }

  const nothing = JSON.stringify({ resultCode: 'success', message: '', data: null })

  const send = (url: string, { method, headers, body }: RequestInit) =>
    new Promise<object>((done, fail) => {
      // A connection that was kept may end at the moment in which the next request takes it.
      const options = { method, headers: headers as Record<string, string>, agent: false }
      const asked = request(url.replace(HOST, address), options, async answer => {
        const isOptional = optional.has(asked.path.split('?')[0])
        if (isOptional) network.optionalCalls++
        const body = Buffer.concat(await answer.toArray()).toString()
        const text = isOptional && network.isBare ? nothing : body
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

  const WS_ADDRESS = address.replace(/^http/, 'ws')

  /** Only the messenger's socket connects. */
  class PhoneSocket {
    static OPEN = WebSocket.OPEN
    constructor(url: string) {
      network.sockets.push(url)
      const { pathname } = new URL(url)
      if (pathname !== MESSENGER_SOCKET) return
      const socket = new WebSocket(WS_ADDRESS + pathname)
      // Node ends the run over an error that nobody hears. A phone only closes the socket.
      socket.on('error', () => {})
      // biome-ignore lint/correctness/noConstructorReturn: the client gets the real socket.
      return socket as any
    }
    send() {}
    close() {}
  }

  Object.assign(globalThis, { fetch, WebSocket: PhoneSocket })
  return network
}
