import { rsaEncrypt } from '../../app/core/cipher'
import { people } from '../people/people'
import type { Endpoint } from './answers'
import { Context } from './context'
import { endpoints } from './features'
import { serverKey } from './keys'
import { Refusal } from './refusal'
import { World } from './world'

const GUEST = undefined
const CONSUMER = '1001'
const OWNER = '1002'

/** Junk that is also tried in one parameter at a time. */
const WORST = [
  '5',
  '__proto__',
  '[{"toString":1}]',
  '[{"id":{},"cartId":{},"storeCode":"M1001","carts":5,"vipCouponCodes":5}]',
  '{"id":{},"name":{},"urls":5}',
  `http://${'长'.repeat(3000)}`,
]

const JUNK = [
  ...WORST,
  ...[undefined, '', ' ', '0', '-1', '1.5', '1e999', 'null', '[]', '[null]', '[{}]', '{}', '{"a":', '"x"'],
  ...['%zz', 'http://platform/objects/%zz', 'constructor', '2024-99-99'],
]

/** Values that get a request past the first checks, so that the junk beside them reaches further. */
const SOUND: Record<string, string> = {
  merchantCode: 'M1001',
  storeCode: 'M1001',
  eventCode: 'E10001',
  userId: CONSUMER,
  groupId: '100001',
  phone: '13800000001',
  pin: rsaEncrypt('123456', serverKey),
}

/** Sends a request; answers what went wrong, unless it was answered or refused with a message. */
const failureOf = async (world: World, { path, handle }: Endpoint, params: object, userId?: string) => {
  const session = userId ? { person: people(world).get(userId) } : null
  const context = new Context(world, { headers: { host: 'platform' } } as any, session as any)
  try {
    JSON.stringify(await handle(params, context))
  } catch (error) {
    if (!(error instanceof Refusal && error.message))
      return `${path}: ${(error as Error).stack?.split('\n', 2)}`
  }
}

const titled = (values: (string | undefined)[]) => values.map(value => [value?.slice(0, 40), value])

test.each(titled(JUNK))('%j in every parameter is answered, or refused with a message', async (_, junk) => {
  const world = new World()
  const everywhere = new Proxy({}, { get: () => junk })
  const failures = new Set<string | undefined>()
  for (const userId of [GUEST, CONSUMER, OWNER]) {
    for (const endpoint of endpoints) failures.add(await failureOf(world, endpoint, everywhere, userId))
  }
  expect([...failures].filter(Boolean)).toEqual([])
})

test.each(titled(WORST))('%j in one parameter is answered, or refused with a message', async (_, junk) => {
  const world = new World()
  const failures = new Set<string | undefined>()
  for (const endpoint of endpoints) {
    // The handler tells the names of its parameters by reading them; the set grows while it is gone through.
    const names = new Set([''])
    for (const spoiled of names) {
      const get = (_: object, name: string) => {
        names.add(name)
        return name === spoiled ? junk : SOUND[name]
      }
      const failure = await failureOf(world, endpoint, new Proxy({}, { get }), OWNER)
      failures.add(failure && `${spoiled} of ${failure}`)
    }
  }
  expect([...failures].filter(Boolean)).toEqual([])
})
