import { jsonIn } from './received'

const nested = (depth: number) => `${'['.repeat(depth)}${']'.repeat(depth)}`

test.each([
  ['a record inside others', `{"a":${nested(20)}}`, true],
  ['brackets inside a text', JSON.stringify(`"${'['.repeat(1000)}`), true],
  ['a list too deep', nested(51), false],
  ['8 MB of lists in a list', `[${'[],'.repeat(2_700_000)}[]]`, false],
  ['8 MB of lists inside each other', nested(4_000_000), false],
])('%s is read or refused at once', (_, json, isRead) => {
  const start = process.cpuUsage()
  if (isRead) expect(jsonIn(json)).toEqual(JSON.parse(json))
  else expect(() => jsonIn(json)).toThrow('参数格式不正确')
  // Microseconds of work: a busy machine may let it wait for longer.
  expect(process.cpuUsage(start).user).toBeLessThan(500_000)
})
