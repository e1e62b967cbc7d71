/** Opens every route in the browser: in each kind of trouble, then with the demo data in each form it may have. */
import assert from 'node:assert/strict'
import type { Page } from 'playwright-core'
import { optionalFields, optionalInParams } from '../../scripts/services/optional'
import { demoWorld } from '../../server/core/testing'
import { takeCrashes } from '../crashes'
import {
  control,
  openView,
  person,
  picture,
  routesOf,
  signedIn,
  timeLimit,
  until,
  userOf,
  world,
} from '../person'
import { assertOutlivesRefusal } from './refusedSends'
import type { Visitor } from './samples'
import { assertAtRest, assertNoMissingValue, assertTakesText, leave, settle } from './screenChecks'
import { beginTrouble, endTrouble, TROUBLES } from './troubles'
import { CALLBACK, describeVisitor, paramsOf, type Visit, visitsOfShare } from './visits'

/** As many as there are files `e2e/everyRoute/share*.test.ts`. */
const SHARES = 6

/** The main tabs, and a few routes without a title bar that no tap opens. All others show a way out. */
const LEFT_BY_BACK_KEY = [
  'IMSessionList',
  'MainHome',
  'MainMine',
  'MyBusinessCardList',
  'BarragePreview',
  'EndedSourceSampleList',
  'LoginAppleView',
  'OrderNoticeSampleList',
  'PlainRows',
  'ProductMallPage',
  'SelectedGoodsPage',
  'SourceSampleList',
]

const start = ({ user, mode }: Visitor) =>
  user ? signedIn(user, { business: mode === 'BUSINESS' }) : person()

/** Returns once the route has come onto the stack, even if it has closed itself again at once. */
const open = (page: Page, name: string, options?: object) =>
  page.evaluate(
    async ({ name, options, CALLBACK }) => {
      for (const records: any[] = [options ?? {}]; records.length; ) {
        const record = records.pop()
        for (const [key, value] of Object.entries(record)) {
          if (value === CALLBACK) record[key] = () => {}
          else if (value && typeof value === 'object') records.push(value)
        }
      }
      const { d } = await (globalThis as any).globalData()
      let { scenes } = d
      await new Promise<void>(done => {
        Object.defineProperty(d, 'scenes', {
          get() {
            return scenes
          },
          set(now) {
            scenes = now
            if (now.at(-1)?.routeName === name) done()
          },
        })
        ;(globalThis as any).openView(name, options)
      })
    },
    { name, options, CALLBACK },
  )

const optional = optionalFields()

/** Lets the platform word its answers differently meanwhile: all that may be missing is null. */
const inOtherForms = async (show: () => Promise<void>) => {
  await control('otherForms', { optional, isNull: true })
  try {
    await show()
  } catch (error) {
    throw new Error(`with answers in other forms: ${(error as Error).message}`)
  } finally {
    await control('otherForms', { on: false })
  }
}

/** Parameters without what their records need not have. */
const sparse = <T>(value: T, leftOut: string[], holder = 'params'): T => {
  if (Array.isArray(value)) return value.map(one => sparse(one, leftOut, holder)) as T
  if (!value || Object.getPrototypeOf(value) !== Object.prototype) return value
  const fields = Object.entries(value).filter(([field]) => !leftOut.includes(`${holder}.${field}`))
  return Object.fromEntries(fields.map(([field, one]) => [field, sparse(one, leftOut, field)])) as T
}

const checkRoute = async (page: Page, visit: Visit) => {
  const { name, leadsTo = name } = visit
  const options = await paramsOf(visit, demoWorld(world()), new URL(page.url()).origin, CALLBACK)

  // Trouble comes first, while the client has kept nothing of this screen.
  for (const [trouble, answer] of Object.entries(TROUBLES)) {
    try {
      await page.evaluate(beginTrouble, answer)
      await open(page, name, options)
      await assertAtRest(page, `route-${name}-${trouble}`)
      await leave(page, LEFT_BY_BACK_KEY.includes(name))
    } catch (error) {
      throw new Error(`with all calls ${trouble}: ${(error as Error).message}`)
    }
    // A screen that asks nothing is the same in every trouble.
    if (!(await page.evaluate(endTrouble))) break
  }
  assert.ok(!visit.user || (await userOf(page)), 'the trouble has signed the user out')

  const showSample = async (form: string, options?: object) => {
    await open(page, name, options)
    await until(async () => (await routesOf(page)).includes(leadsTo), `${leadsTo} on the stack`)
    await settle(page)
    await picture(page, `route-${name}${form}`)
    await assertNoMissingValue(page)
    if (!form) {
      await assertTakesText(page)
      await assertOutlivesRefusal(page, name)
    }
    await openView(page, 'Main')
    await until(async () => (await routesOf(page)).length === 1, 'the main tabs')
  }
  await showSample('', options)
  await inOtherForms(() => showSample('-other-forms', sparse(options, optionalInParams(visit.folder, name))))
}

/** Checks routes of one visitor with one start of the client, and fails by the names of the faulty ones. */
const checkRoutes = async (routes: Visit[]) => {
  const faults: string[] = []
  let page: Page | null = null
  for (const visit of routes) {
    timeLimit(120_000)
    page ??= await start(visit)
    const failure = await checkRoute(page, visit).catch((error: Error) => error.message)
    const found = failure ? [...takeCrashes(), failure] : takeCrashes()
    if (!found.length) continue
    faults.push(`${visit.name} (${visit.folder}): ${found.join('\n')}`)
    // A fault may have left the client in any state, which must not fail the next route too.
    await page.context().close()
    page = null
  }
  assert.ok(!faults.length, faults.join('\n\n'))
}

/** The tests of one share of the routes, one for each visitor. Each share has a file, so they run side by side. */
export const testsOfShare = (
  share: number,
): { title: string; skip?: boolean; run?: () => Promise<void> }[] => {
  const routes = visitsOfShare(share, SHARES)
  // A file without any test would never close its browser.
  if (!routes.length) return [{ title: 'ROUTES leaves this share empty', skip: true }]
  return [...new Set(routes.map(describeVisitor))].map(visitor => ({
    title: `every route bears trouble and shows its sample, for ${visitor}`,
    run: () => checkRoutes(routes.filter(visit => describeVisitor(visit) === visitor)),
  }))
}
