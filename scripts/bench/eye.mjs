import { missingTime } from './missingTime.mjs'
import { scroll } from './phone.mjs'

// The browser scrolls on a thread of its own. So a page whose frames are slow can look smooth, and one whose frames
// are in time can have shown gaps. This file measures what a person sees of a list.

const FRAMES = 'disabled-by-default-devtools.timeline.frame'
const MARKS = 'blink.user_timing'

/** Milliseconds: a frame that comes later than two frames after the last one is a visible stutter. */
const LATE = 32

/** Runs in the page: notes at every frame how far the list is scrolled, and how far its rendered cells reach. */
const watch = cellId => {
  const frames = []
  let list
  const scrolled = ({ target }) => {
    // The adverts scroll too, but only sideways.
    if (!target.scrollTop) return
    if (!list) performance.mark('scroll begins')
    list = target
  }
  document.addEventListener('scroll', scrolled, true)

  const reach = () => {
    const cells = [...list.querySelectorAll(`[data-testid=${cellId}]`)]
    const ends = new Map()
    for (const cell of cells) {
      const { left, bottom } = cell.getBoundingClientRect()
      ends.set(left, Math.max(ends.get(left) ?? 0, bottom))
    }
    let all = cells[0]
    while (all.offsetHeight < 2 * list.clientHeight) all = all.parentElement
    // Where the last page ends, nothing is missing.
    const isWhole = Math.max(...ends.values()) > all.getBoundingClientRect().bottom - 1
    return isWhole ? Number.POSITIVE_INFINITY : Math.min(...ends.values())
  }
  const look = now => {
    if (list) {
      const { bottom } = list.getBoundingClientRect()
      frames.push({ now, seen: list.scrollTop, left: reach() - bottom })
    }
    requestAnimationFrame(look)
  }
  requestAnimationFrame(look)

  globalThis.seenByEye = () => {
    performance.mark('scroll ends')
    return frames
  }
}

/** The gaps between the frames on the screen, in milliseconds, from the first scroll event to the end. */
const screenGaps = trace => {
  const { traceEvents } = JSON.parse(trace)
  const timeOf = mark => traceEvents.find(({ name }) => name === mark).ts
  const [from, to] = [timeOf('scroll begins'), timeOf('scroll ends')]
  const times = traceEvents
    .filter(({ name, ts }) => name === 'DrawFrame' && ts >= from && ts <= to)
    .map(({ ts }) => ts / 1000)
    .sort((a, b) => a - b)
  return times.slice(1).map((time, i) => time - times[i])
}

/** Scrolls the page's list, and answers what a person saw of it. `cellId` is the test id of its cells. */
export const watchedScroll = async (browser, { page, devtools }, cellId, distance, speed) => {
  await page.evaluate(watch, cellId)
  await browser.startTracing(page, { categories: [FRAMES, MARKS] })
  await scroll(devtools, distance, speed)
  const frames = await page.evaluate(() => globalThis.seenByEye())
  const gaps = screenGaps(await browser.stopTracing())
  return {
    late: gaps.filter(gap => gap > LATE).length,
    gap: Math.max(...gaps),
    missing: missingTime(frames),
  }
}
