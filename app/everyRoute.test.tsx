import '../e2e/routes/nativeFakes'
import { format } from 'node:util'
import { render } from '@testing-library/react-native/pure'
import { Profiler } from 'react'
import { Platform } from 'react-native'
import { bareTexts, layOut } from '../e2e/routes/drawnViews'
import { host } from '../e2e/routes/fakeHost'
import { connectTo } from '../e2e/routes/phoneNetwork'
import type { Visitor } from '../e2e/routes/samples'
import { trackTimers } from '../e2e/routes/timers'
import { allVisits, describeVisitor, paramsOf, visits } from '../e2e/routes/visits'
import { startPlatform } from '../server/core/platform'
import { demoWorld } from '../server/core/testing'
import { people } from '../server/people/people'
import { logout } from './core/account/logout'
import { login } from './core/account/register'
import { PROJECT } from './core/config'
import { emit, listen } from './core/events'
import { d, save } from './core/state'
import MainHome from './home/MainHome'
import { routes } from './routes'
import { AppRoot } from './shell/AppRoot'
import { loadScreen, routeNames } from './shell/screens'

// With an empty cache, the first test waits until Babel has compiled most of the client.
jest.setTimeout(240_000)
const PATIENCE = 30_000

let platform: Awaited<ReturnType<typeof startPlatform>>
let network: ReturnType<typeof connectTo>
let client: ReturnType<typeof render> | null = null
let startedFor: string | null = null
let commits = 0
const stopTimers = trackTimers()
const { faults } = host
/** The default exports of the files that had been evaluated when the home was first drawn. */
let evaluatedForHome: Set<unknown> | undefined

const nextTurn = () => new Promise(done => setTimeout(done))

const answered = async () => {
  do await nextTurn()
  while (network.underWay)
}

const until = async (isReached: () => unknown, what: string) => {
  for (const end = Date.now() + PATIENCE; !isReached() && !faults.size; await nextTurn()) {
    if (Date.now() > end) faults.add(`waited in vain until ${what}`)
  }
}

/** Waits until all calls are answered and nothing is drawn any more. A screen that animates for ever ends it too. */
const settle = async () => {
  for (let calm = 0, turns = 0; calm < 3 && turns < 30 && !faults.size; turns++) {
    const before = commits
    layOut(client!.UNSAFE_root)
    await nextTurn()
    if (network.underWay) turns = 0
    calm = commits === before && !network.underWay ? calm + 1 : 0
    await until(() => !network.underWay, 'the platform has answered')
  }
}

/** Jest evaluates every plain import at once and the phone only at its first use, so this errs on the safe side. */
const evaluatedDefaults = () =>
  new Set(
    Object.keys(require.cache)
      .filter(file => file.startsWith(__dirname))
      .map(file => require.cache[file]?.exports.default),
  )

/** Runs after every commit, so that a text which shows only while a screen loads is found too. */
const inspect = () => {
  commits++
  if (!evaluatedForHome && client?.UNSAFE_queryByType(MainHome)) evaluatedForHome = evaluatedDefaults()
  for (const text of bareTexts(client?.toJSON() ?? null)) faults.add(`text outside a Text: "${text}"`)
}

const stop = () => {
  client?.unmount()
  client = startedFor = null
}

const start = async (visitor: Visitor) => {
  stop()
  await answered()
  if (d.user && d.user.id !== visitor.user) await logout()
  if (visitor.user && !d.user) await login(people(platform.world).get(visitor.user)!.phone!, '123456')
  await answered()
  faults.clear()
  expect(d.user?.id ?? null).toBe(visitor.user)
  await save('switchMode', visitor.mode)
  await save('guideEnded', true)
  let isStarted = false
  const release = listen('MainLoadFinish', () => {
    isStarted = true
  })
  client = render(
    <Profiler id="client" onRender={inspect}>
      <AppRoot />
    </Profiler>,
  )
  await until(() => isStarted, 'the client has started')
  release()
  await settle()
  startedFor = describeVisitor(visitor)
}

const isOpen = (name: string) => d.scenes.some(scene => scene.routeName === name)

beforeAll(async () => {
  // The client runs as on a phone, by its own timers and answers, not step by step inside act().
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false })
  platform = await startPlatform({ port: 0, client: 'public' })
  network = connectTo(platform.address, (path, status) => {
    // A refused call leaves the screen in its error state, so that the sample would show nothing.
    if (status !== 200 && path.startsWith(PROJECT)) faults.add(`the platform answered ${path} with ${status}`)
  })
  // Lists catch what their loaders throw, and only warn.
  jest.spyOn(console, 'warn').mockImplementation((...parts) => {
    if (/TypeError|ReferenceError/.test(format(...parts))) faults.add(format(...parts))
  })
  jest.spyOn(console, 'error').mockImplementation((...parts) => faults.add(format(...parts)))
  // The first start fills `evaluatedForHome`, before any test has loaded a screen.
  await start({ user: null, mode: 'SHOPPING' })
  stop()
})

afterEach(() => {
  // A fault may have left the client in any state, which must not fail the next route too.
  if (faults.size) stop()
  faults.clear()
})

afterAll(async () => {
  stop()
  await answered()
  await platform.close()
  stopTimers()
})

test('the table runs as Android and holds every route', () => {
  expect(Platform.OS).toBe('android')
  expect([...new Set(allVisits.map(({ name }) => name))].sort()).toEqual([...routeNames].sort())
})

test.each(visits)('$name opens on Android, and does not delay the start', async visit => {
  const { name, leadsTo = name } = visit
  if (startedFor !== describeVisitor(visit)) await start(visit)
  expect({ whileStarting: [...faults] }).toEqual({ whileStarting: [] })

  const options = await paramsOf(visit, demoWorld(platform.world), platform.address, () => {})
  await loadScreen(name)
  const { default: screen } = await routes[name as keyof typeof routes].load()
  expect({ evaluatedForHome: evaluatedForHome?.has(screen) }).toEqual({
    evaluatedForHome: screen === MainHome,
  })
  emit('NavView', { func: 'navigateAuto', name, options } as never)
  await until(() => isOpen(leadsTo), `${leadsTo} is open`)
  await settle()
  if (!isOpen(leadsTo)) faults.add('it closed itself')
  emit('NavView', { func: 'popToTop' })
  await until(() => d.scenes.length === 1, 'it is closed')
  await settle()
  expect([...faults]).toEqual([])
})
