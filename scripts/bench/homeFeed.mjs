import { watchedScroll } from './eye.mjs'
import { FLING, median, rest, SPEED, slowPhone } from './phone.mjs'

const RUNS = 3
const SECONDS = 5

/** Runs in the page: notes how long each frame takes, and how far the feed gets. */
const watch = () => {
  const frames = []
  let last
  const frame = now => {
    if (last) frames.push(now - last)
    last = now
    requestAnimationFrame(frame)
  }
  requestAnimationFrame(frame)
  let feed
  const scrolled = ({ target }) => {
    // The adverts scroll too, but only sideways.
    if (target.scrollTop) feed = target
  }
  document.addEventListener('scroll', scrolled, true)
  globalThis.watched = () => ({ frames, distance: feed.scrollTop })
}

const measure = async (browser, address, speed) => {
  const phone = await slowPhone(browser, address)
  const { page, close } = phone
  await page.getByText('¥').first().waitFor()
  await page.waitForFunction(() => 'openView' in globalThis)
  await page.evaluate(rest)
  await page.evaluate(watch)
  const seen = await watchedScroll(browser, phone, 'cell', speed * SECONDS, speed)
  const { frames, distance } = await page.evaluate(() => globalThis.watched())
  await close()
  return { ...seen, slow: frames.filter(time => time > 32).length, longest: Math.max(...frames), distance }
}

/** Scrolls the home's goods, which load their pages and pictures on the way. It has no limit. */
export const reportHomeFeed = async (browser, address) => {
  const rows = []
  for (const speed of [SPEED, FLING]) {
    const results = []
    for (let run = 0; run < RUNS; run++) results.push(await measure(browser, address, speed))
    const of = key => Math.round(median(results.map(result => result[key])))
    rows.push({
      [`home feed, ${SECONDS} s at points a second`]: speed,
      'late on the screen': of('late'),
      'longest gap, ms': of('gap'),
      'cards missing, ms': of('missing'),
      "the page's frames over 32 ms": of('slow'),
      'the longest, ms': of('longest'),
      'points scrolled': of('distance'),
    })
  }
  console.table(rows)
}
