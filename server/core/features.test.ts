import { get, givesNothing } from '../../app/core/call'
import { answers } from './answers'
import { gather } from './features'
import { piece, World } from './world'

const someEndpoints = () => answers({ hello: get('/hello', () => ({}), givesNothing) }, { hello: () => null })
const page = (path: string) => ({ path, handle() {} })

test.each([
  ['endpoint GET /hello', () => ({ helloEndpoints: someEndpoints() })],
  ['page /hello/', () => ({ helloPage: page('/hello/') })],
  ['control hello', () => ({ helloControls: { hello() {} } })],
])('the %s in two files stops the start', (what, exported) => {
  expect(() => gather({ 'a/one.ts': exported(), 'b/other.ts': exported() })).toThrow(
    `The ${what} is given twice: a/one.ts, b/other.ts`,
  )
})

test('endpoints that a second file passes on count once, and a page can lie below another', () => {
  const own = someEndpoints()
  const { endpoints, pages } = gather({
    'a/one.ts': { own, wide: page('/a/') },
    'a/all.ts': { all: [...own], narrow: page('/a/b/') },
  })
  expect(endpoints).toHaveLength(1)
  expect(pages.map(one => one.path)).toEqual(['/a/b/', '/a/'])
})

test('demo data added to a piece is there once, and again after a reset', () => {
  const names = piece(() => ['own'])
  names.alsoSeed((_, world) => names(world).push('added'))
  const world = new World()
  names(world).push('later')
  expect(names(world)).toEqual(['own', 'added', 'later'])
  world.reset()
  expect(names(world)).toEqual(['own', 'added'])
})
