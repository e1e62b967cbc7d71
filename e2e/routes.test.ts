import assert from 'node:assert/strict'
import { test } from 'node:test'
import { setTimeout as pause } from 'node:timers/promises'
import { knownRoutes } from '../app/shell/knownRoutes'
import { openView, person, routesOf, signIn } from './person'

const known = Object.values(knownRoutes).flatMap(names => names.trim().split(/\s+/))

test('every screen opens without parameters and breaks nothing', async t => {
  const page = await person()
  await signIn(page, '13800000002')
  const built: string[] = await page.evaluate(() => (globalThis as any).routeNames)
  const missing = known.filter(name => !built.includes(name))
  t.diagnostic(`${built.length} screens; known routes without one: ${missing.join(' ')}`)

  let open = ''
  const faults: string[] = []
  page.on('pageerror', error => faults.push(`${open}: ${error.message}`))
  page.on('console', line => {
    if (line.text().startsWith('a screen failed')) faults.push(`${open}: ${line.text()}`)
  })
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
  assert.deepEqual(await routesOf(page), ['Main'])
})
