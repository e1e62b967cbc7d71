import { get } from 'node:http'
import { text } from 'node:stream/consumers'
import * as constants from '../../app/core/appConstants'
import { startPlatform } from '../core/platform'

const paths = Object.values(constants)
  .flatMap(value => (value && typeof value === 'object' ? Object.values(value) : [value]))
  .flatMap(value => String(value).match(/\/(pages|static)\/.+\.html$/)?.[0] ?? [])
  // The page of one function of the check-in is no document: a query names the function.
  .filter(path => !path.includes('checkin-service'))

test('every document that the client links to is there, and says that it is a sample', async () => {
  const platform = await startPlatform({ port: 0, client: __dirname })
  const read = (path: string) =>
    new Promise<string>((done, fail) =>
      get(platform.address + path, answer => done(text(answer))).on('error', fail),
    )
  try {
    const texts = await Promise.all(paths.map(read))
    expect(paths.length).toBeGreaterThan(20)
    expect(paths.filter((_, at) => !texts[at].includes('本文为示例文本'))).toEqual([])
    expect(await read('/pages/constructor.html')).toContain('页面不存在')
  } finally {
    await platform.close()
  }
})
