import { request as ask, type IncomingMessage, type ServerResponse } from 'node:http'

/** Hands a request for the client's files on to the bundler, while somebody works on them. */
export const metroProxy = (port: number) => (request: IncomingMessage, response: ServerResponse) => {
  const { method, url, headers } = request
  const onward = ask(
    { host: 'localhost', port, method, path: url, headers: { ...headers, host: `localhost:${port}` } },
    answer => {
      response.writeHead(answer.statusCode ?? 502, answer.headers)
      answer.pipe(response)
    },
  )
  onward.on('error', () => response.writeHead(502).end('The bundler does not answer yet.'))
  onward.end()
}
