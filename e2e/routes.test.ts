import assert from 'node:assert/strict'
import { test } from 'node:test'
import { setTimeout as pause } from 'node:timers/promises'
import { knownRoutes } from '../app/shell/knownRoutes'
import { openView, person, routesOf, signIn } from './person'

const known = Object.values(knownRoutes).flatMap(names => names.trim().split(/\s+/))

test('every screen opens, even without the parameters it needs, and the client goes on', async t => {
  const page = await person()
  await signIn(page, '13800000002')
  const built: string[] = await page.evaluate(() => (globalThis as any).routeNames)
  const missing = known.filter(name => !built.includes(name))
  t.diagnostic(`${built.length} screens; known routes without one: ${missing.join(' ')}`)

  let open = ''
  const faults: string[] = []
  page.on('pageerror', error => faults.push(`${open}: ${error.message}`))
  const depth = async (isReached: (scenes: number) => boolean) => {
    const end = Date.now() + 5000
    while (!isReached((await routesOf(page)).length) && Date.now() < end) await pause(20)
  }
  for (const name of built) {
    open = name
    await openView(page, name)
    await depth(scenes => scenes > 1)
    await openView(page, 'Main')
    await depth(scenes => scenes === 1)
  }
  assert.deepEqual(faults, [])
  // The places have asked for the position, which this phone refuses.
  await page.getByRole('button', { name: '取消' }).click()
  await page.getByRole('tab', { name: '我的' }).click()
  await page.getByText('我的订单').waitFor()
})
