/** Opens every route as Android with the native files, and once more while all that may be missing is. */
import './nativeFakes'
import { resolve } from 'node:path'
import { Platform } from 'react-native'
import MainHome from '../../app/home/MainHome'
import { routes } from '../../app/routes'
import { loadScreen, routeNames } from '../../app/shell/screens'
import { optionalFields } from '../../scripts/services/optional'
import { demoWorld } from '../../server/core/testing'
import { androidClient, CLOSED_ITSELF, faults } from './androidClient'
import { allVisits, describeVisitor, paramsOf, visitsOfShare } from './visits'

/** As many as there are files `app/everyRoute/share*.test.ts`. */
const SHARES = 4

const FAILURE = /网络请求出错|数据加载错误/

/** Jest evaluates every plain import at once and the phone only at its first use, so this errs on the safe side. */
const evaluatedDefaults = () =>
  new Set(
    Object.keys(require.cache)
      .filter(file => file.startsWith(resolve('app')))
      .map(file => require.cache[file]?.exports.default),
  )

/** The tests of one share of the routes. Each share has a file, so they run side by side. */
export const testShare = (share: number): void => {
  const visits = visitsOfShare(share, SHARES)
  if (!visits.length) {
    test.skip('ROUTES leaves this share empty', () => {})
    return
  }

  // With an empty cache, the first test waits until Babel has compiled most of the client.
  jest.setTimeout(240_000)

  let phone: Awaited<ReturnType<typeof androidClient>>
  let startedFor: string | null = null
  /** The default exports of the files that had been evaluated when the home was first drawn. */
  let evaluatedForHome: Set<unknown> | undefined
  const optional = optionalFields()

  beforeAll(async () => {
    phone = await androidClient(client => {
      if (!evaluatedForHome && client.UNSAFE_queryByType(MainHome)) evaluatedForHome = evaluatedDefaults()
    })
    // The first start fills `evaluatedForHome`, before any test has loaded a screen.
    await phone.start({ user: null, mode: 'SHOPPING' })
    phone.stop()
  })

  afterEach(() => {
    // A fault may have left the client in any state, which must not fail the next route too.
    if (faults.size) startedFor = null
    faults.clear()
  })

  afterAll(() => phone.end())

  test('the table runs as Android and holds every route', () => {
    expect(Platform.OS).toBe('android')
    expect([...new Set(allVisits.map(({ name }) => name))].sort()).toEqual([...routeNames].sort())
  })

  test.each(visits)(
    '$name opens on Android, also without data, and does not delay the start',
    async visit => {
      const { name, leadsTo } = visit
      if (startedFor !== describeVisitor(visit)) await phone.start(visit)
      startedFor = describeVisitor(visit)
      expect({ whileStarting: [...faults] }).toEqual({ whileStarting: [] })

      const { platform } = phone
      const options = await paramsOf(visit, demoWorld(platform.world), platform.address, () => {})
      await loadScreen(name)
      const { default: screen } = await routes[name as keyof typeof routes].load()
      expect({ evaluatedForHome: evaluatedForHome?.has(screen) }).toEqual({
        evaluatedForHome: screen === MainHome,
      })
      phone.network.optionalCalls = 0
      await phone.open(name, options, leadsTo)
      await phone.closeAll()
      expect([...faults]).toEqual([])

      if (!phone.network.optionalCalls) return
      // The other calls leave out all that may be missing.
      platform.steering.otherForm = { optional }
      phone.network.isBare = true
      await phone.open(name, options, leadsTo)
      const failures = phone.drawn.queryAllByText(FAILURE).length
      // A screen may have nothing to offer then.
      faults.delete(CLOSED_ITSELF)
      phone.network.isBare = false
      platform.steering.otherForm = null
      await phone.closeAll()
      expect({ withoutData: [...faults], failures }).toEqual({ withoutData: [], failures: 0 })
    },
  )
}
