// npm run bench: scrolls the kit's lists and plain ones beside them, on a phone four times slower than this
// machine, which should have nothing else to do. Fails when a list of the kit drops more than a fifth of the frames of the plain one.
import { spawn } from 'node:child_process'
import { createServer } from 'node:net'
import { chromium as playwright } from 'playwright-core'
import { build } from './build.mjs'
import { chromium } from './chromium.mjs'
import { bin, env, install, root } from './run.mjs'

const RUNS = Number(process.argv[2] ?? 3)
const SLOWDOWN = 4
const SECONDS = 5
/** Points a second. */
const SPEED = 4000
const PAIRS = [
  ['CYList', 'FlatList'],
  ['CYList 瀑布', 'FlatList 两列'],
]

const freePort = () =>
  new Promise(done => {
    const server = createServer().listen(0, () => {
      const { port } = server.address()
      server.close(() => done(port))
    })
  })

const answers = async address => {
  for (let tries = 0; tries < 100; tries++) {
    if (await fetch(address).catch(() => null)) return
    await new Promise(next => setTimeout(next, 100))
  }
  throw new Error('The local platform does not start')
}

/** Runs in the page: watches frames and gaps while the list is scrolled. */
const watch = () => {
  const list = document.querySelector('[data-testid=bench-list]')
  const { left, top, width, height } = list.getBoundingClientRect()
  const rows = () => list.querySelectorAll('[data-testid=goods]').length
  const hit = (x, y) => document.elementFromPoint(x, y)?.closest('[data-testid=goods]')
  // The space between two rows is smaller than the distance of the two points.
  const isBlank = part => {
    const [x, y] = [left + width / 4, top + height * part]
    return !hit(x, y) && !hit(x, y + 16)
  }
  const seen = { slow: 0, blank: 0, before: rows(), after: 0 }
  let last = performance.now()
  let watching = true
  // Ahead of the list's own handler: what lies there is what the eye sees.
  const look = () => {
    if ([0.1, 0.5, 0.9].some(isBlank)) seen.blank += performance.now() - last
  }
  document.addEventListener('scroll', look, true)
  const frame = now => {
    if (now - last > 32) seen.slow++
    last = now
    if (watching) requestAnimationFrame(frame)
  }
  requestAnimationFrame(frame)
  globalThis.stopWatching = () => {
    watching = false
    document.removeEventListener('scroll', look, true)
    return { ...seen, after: rows() }
  }
}

const measure = async (context, address, name) => {
  const page = await context.newPage()
  await page.goto(address)
  await page.getByRole('tab').first().waitFor()
  await page.evaluate(() => globalThis.openView('ListBench'))
  await page.getByText(name, { exact: true }).click()
  await page.getByTestId('goods').nth(5).waitFor()
  const phone = await context.newCDPSession(page)
  await phone.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
  await page.evaluate(watch)
  await phone.send('Input.synthesizeScrollGesture', {
    x: 180,
    y: 500,
    yDistance: -SPEED * SECONDS,
    speed: SPEED,
    gestureSourceType: 'mouse',
  })
  const seen = await page.evaluate(() => globalThis.stopWatching())
  await page.close()
  return seen
}

const median = numbers => numbers.sort((a, b) => a - b)[Math.floor(numbers.length / 2)]

await install()
await build('web')
const port = await freePort()
const platform = spawn(bin('tsx'), ['server/main.ts'], { cwd: root, env: { ...env, PORT: String(port) } })
const address = `http://localhost:${port}`
const browser = await playwright.launch({ executablePath: await chromium() })
const context = await browser.newContext({
  viewport: { width: 375, height: 812 },
  deviceScaleFactor: 2,
  isMobile: true,
  hasTouch: true,
})
await context.addInitScript(() => localStorage.setItem('guideEnded', 'true'))
let failed = false
try {
  await answers(address)
  const names = PAIRS.flat()
  const results = Object.fromEntries(names.map(name => [name, []]))
  // The first pass only brings the pictures.
  for (const name of names) await measure(context, address, name)
  for (let run = 0; run < RUNS; run++) {
    for (const name of names) results[name].push(await measure(context, address, name))
  }
  const of = (name, key) => Math.round(median(results[name].map(result => result[key])))
  for (const name of names) {
    const rows = `rows mounted ${of(name, 'before')} → ${of(name, 'after')}`
    console.log(`${name}: ${of(name, 'slow')} frames over 32 ms, blank ${of(name, 'blank')} ms, ${rows}`)
  }
  for (const [ours, plain] of PAIRS) {
    if (of(ours, 'slow') <= of(plain, 'slow') / 5) continue
    failed = true
    console.error(`${ours} drops more than a fifth of the frames of ${plain}`)
  }
} finally {
  await browser.close()
  platform.kill()
}
process.exit(failed ? 1 : 0)
