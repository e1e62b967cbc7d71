import { people } from '../people/people'
import { Context } from './context'
import { endpoints } from './features'
import { Refusal } from './refusal'
import { World } from './world'

const GUEST = undefined
const CONSUMER = '1001'
const OWNER = '1002'

const world = new World()

/** A request in which every parameter has the same value. */
const everywhere = (value?: string) => new Proxy({}, { get: () => value })

test.each([
  undefined,
  '',
  ' ',
  '0',
  '-1',
  '1.5',
  '1e999',
  'null',
  '[]',
  '[null]',
  '[{}]',
  '{}',
  '{"a":',
  '"x"',
  '%zz',
  'http://platform/objects/%zz',
  'constructor',
  '2024-99-99',
])('%j in every parameter is answered, or refused with a message', async value => {
  const failures: string[] = []
  for (const id of [GUEST, CONSUMER, OWNER]) {
    const session = id ? { person: people(world).get(id) } : null
    for (const { path, handle } of endpoints) {
      const context = new Context(world, { headers: { host: 'platform' } } as any, session as any)
      try {
        await handle(everywhere(value), context)
      } catch (error) {
        if (!(error instanceof Refusal && error.message)) failures.push(`${path}: ${error}`)
      }
    }
  }
  expect(failures).toEqual([])
})
