import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { demoWorld } from '../server/core/testing'
import { takeCrashes } from './crashes'
import { person, picture, routesOf, signedIn, timeLimit, until, world } from './person'
import type { Visitor } from './routes/samples'
import { CALLBACK, describeVisitor, paramsOf, type Visit, visits } from './routes/visits'
import { hasOpenRequests } from './waiting'

const start = ({ user, mode }: Visitor) =>
  user ? signedIn(user, { business: mode === 'BUSINESS' }) : person()

const request = (page: Page, name: string, options?: object) =>
  page.evaluate(
    ({ name, options, CALLBACK }) => {
      for (const records: any[] = [options ?? {}]; records.length; ) {
        const record = records.pop()
        for (const [key, value] of Object.entries(record)) {
          if (value === CALLBACK) record[key] = () => {}
          else if (value && typeof value === 'object') records.push(value)
        }
      }
      ;(globalThis as any).openView(name, options)
    },
    { name, options, CALLBACK },
  )

const twoFrames = (page: Page) =>
  page.evaluate(() => new Promise(done => requestAnimationFrame(() => requestAnimationFrame(done))))

/** Waits until the platform has answered and the answers are drawn without leading to further calls. */
const settle = (page: Page) =>
  until(async () => {
    const wasBusy = hasOpenRequests(page)
    await twoFrames(page)
    return !wasBusy && !hasOpenRequests(page)
  }, 'the calls of the screen')

const openAndClose = async (page: Page, visit: Visit) => {
  const { name, leadsTo = name } = visit
  await request(page, name, await paramsOf(visit, demoWorld(world()), new URL(page.url()).origin, CALLBACK))
  await until(async () => (await routesOf(page)).includes(leadsTo), `${leadsTo} on the stack`)
  await settle(page)
  await picture(page, `route-${name}`)
  await request(page, 'Main')
  await until(async () => (await routesOf(page)).length === 1, 'the main tabs')
}

// One start of the client serves all routes of a visitor.
for (const visitor of new Set(visits.map(describeVisitor))) {
  test(`every route opens with its sample, for ${visitor}`, async () => {
    const faults: string[] = []
    let page: Page | null = null
    for (const visit of visits.filter(one => describeVisitor(one) === visitor)) {
      timeLimit(120_000)
      page ??= await start(visit)
      const failure = await openAndClose(page, visit).catch((error: Error) => error.message)
      const found = failure ? [...takeCrashes(), failure] : takeCrashes()
      if (!found.length) continue
      faults.push(`${visit.name} (${visit.folder}): ${found.join('\n')}`)
      // A fault may have left the client in any state, which must not fail the next route too.
      await page.context().close()
      page = null
    }
    assert.ok(!faults.length, faults.join('\n\n'))
  })
}
