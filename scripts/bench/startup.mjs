import { setTimeout as pause } from 'node:timers/promises'
import { median, slowPhone } from './phone.mjs'

const RUNS = 5

/** What the client may take of an empty app of the same stack. */
const LIMITS = {
  'first paint, ms': 0.3,
  'first content, ms': 1.2,
  'code of the first screen, KB': 1.5,
  'tap to the next screen, ms': 1.3,
}

/** `first` is a text of the first screen; a tap on the text `row` leads to a screen that shows `next`. */
const measure = async (browser, { address, first, row, next }) => {
  const { page, scripts, close } = await slowPhone(browser, address)
  const content = await page.evaluate(text => window.seen(text), first)
  const code = scripts.bytes / 1000
  // The tap is a user's, who has looked at the screen for a moment.
  await page.evaluate(text => window.seen(text), row)
  await pause(3000)
  const paint = await page.evaluate(() => performance.getEntriesByName('first-contentful-paint')[0].startTime)
  const tap = await page.evaluate(
    ([from, to]) => {
      const target = [...document.querySelectorAll('#root *')].findLast(one => one.textContent.includes(from))
      const start = performance.now()
      target.click()
      return window.seen(to).then(end => end - start)
    },
    [row, next],
  )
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
    const [own, other] = [value('client', place), value('empty', place)]
    return {
      title,
      client: Math.round(own),
      empty: Math.round(other),
      ratio: +(own / other).toFixed(2),
      limit,
    }
  })
  console.table(rows)
  return rows.every(({ ratio, limit }) => ratio <= limit)
}
