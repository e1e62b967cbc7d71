import { setTimeout as pause } from 'node:timers/promises'
import { median, slowPhone } from './phone.mjs'

const RUNS = 5

/** What the client may take of an empty app of the same stack: a `ratio`, or the `most` of its own. */
const LIMITS = {
  'first paint, ms': { ratio: 0.3 },
  'first content, ms': { ratio: 1.2 },
  // What makes the client smaller often makes the empty app smaller too.
  'code of the first screen, KB': { most: 320 },
  'to the next screen, ms': { ratio: 1.3 },
}

/**
 * `first` is a text of the first screen. `open` runs in the page and opens a screen of plain rows that shows
 * `next`: the same kind of screen in both apps, since what a screen draws is its own affair. `prefetch` names
 * its route, whose code the client fetches ahead like that of every screen a tap away from the home.
 */
const measure = async (browser, { address, first, prefetch, open, next }) => {
  const { page, scripts, close } = await slowPhone(browser, address)
  const content = await page.evaluate(text => window.seen(text), first)
  const code = scripts.bytes / 1000
  if (prefetch) {
    await page.waitForFunction(() => 'loadScreen' in globalThis)
    await page.evaluate(name => globalThis.loadScreen(name), prefetch)
  }
  // A user looks at the screen for a moment before the tap.
  await pause(3000)
  const paint = await page.evaluate(() => performance.getEntriesByName('first-contentful-paint')[0].startTime)
  const tap = await page.evaluate(`{
    const start = performance.now();
    (${open})()
    seen(${JSON.stringify(next)}).then(end => end - start)
  }`)
  await close()
  return [paint, content, code, tap]
}

/** Compares the start of the client with that of the empty app, in turns. Answers whether it is within. */
export const compareStart = async (browser, client, empty) => {
  const rounds = { client: [], empty: [] }
  for (let run = 0; run < RUNS; run++) {
    rounds.empty.push(await measure(browser, empty))
    rounds.client.push(await measure(browser, client))
  }
  const value = (name, place) => median(rounds[name].map(round => round[place]))
  const rows = Object.entries(LIMITS).map(([title, limit], place) => {
    const [own, other] = [value('client', place), value('empty', place)].map(Math.round)
    const ratio = +(own / other).toFixed(2)
    const isWithin = limit.most ? own <= limit.most : ratio <= limit.ratio
    return { title, client: own, empty: other, ratio, limit: limit.most ?? limit.ratio, isWithin }
  })
  console.table(rows, ['title', 'client', 'empty', 'ratio', 'limit'])
  return rows.every(({ isWithin }) => isWithin)
}
