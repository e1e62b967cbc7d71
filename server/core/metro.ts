import { request as ask, type IncomingMessage, type ServerResponse } from 'node:http'

/** Hands a request for the client's files on to the bundler, while somebody works on them. */
export const metroProxy =
  (port: number, page: (html: string) => string) => (request: IncomingMessage, response: ServerResponse) => {
    const { method, url, headers } = request
    const onward = ask(
      { host: 'localhost', port, method, path: url, headers: { ...headers, host: `localhost:${port}` } },
      answer => {
        const isPage = answer.headers['content-type']?.startsWith('text/html')
        const { 'content-length': length, ...rest } = answer.headers
        response.writeHead(answer.statusCode ?? 502, isPage ? rest : answer.headers)
        if (!isPage) return answer.pipe(response)
        const parts: Buffer[] = []
        answer.on('data', part => parts.push(part))
        answer.on('end', () => response.end(page(Buffer.concat(parts).toString())))
      },
    )
    onward.on('error', () => response.writeHead(502).end('The bundler does not answer yet.'))
    onward.end()
  }
