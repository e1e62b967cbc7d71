import { setTimeout as pause } from 'node:timers/promises'
import { median, slowPhone } from './phone.mjs'

const RUNS = 3
/** Milliseconds. */
const LIMIT = 250
export const OWNER = '13800000002'

const tab = name => page => page.getByRole('tab', { name })

/** `shows` is a text or a pattern that the screen has only with its data, and the screen before it has not. */
export const TAPS = [
  {
    to: 'a goods page',
    mode: 'SHOPPING',
    target: page => page.getByText('山茶花保湿乳').first(),
    shows: '立即购买',
  },
  { to: 'the session list', mode: 'SHOPPING', target: tab('消息'), shows: '这周的试吃装还有吗' },
  { to: 'the tab 我的', mode: 'SHOPPING', target: tab('我的'), shows: '我的订单' },
  { to: 'the workbench', mode: 'BUSINESS', target: tab('工作台'), shows: /事业合伙人[1-9]\d*/ },
]

/** Runs in the page: times the next tap, from the lifting of the finger until the text is there. */
const timeNextTap = text => {
  if (window.shows(text)) throw new Error(`"${text}" shows before the tap`)
  window.tapTime = new Promise(done => {
    const lifted = ({ timeStamp }) => done(window.seen(text).then(end => end - timeStamp))
    addEventListener('pointerup', lifted, { capture: true, once: true })
  })
}

/** The first tap after a start, with nothing in the browser's cache. */
const measure = async (browser, address, { mode, target, shows }) => {
  const { page, close } = await slowPhone(browser, address, { phone: OWNER, mode })
  await target(page).scrollIntoViewIfNeeded()
  // A user looks at the screen for a moment before the tap.
  await pause(3000)
  await page.evaluate(timeNextTap, shows)
  await target(page).tap()
  const time = await page.evaluate(() => window.tapTime)
  await close()
  return time
}

/** Answers whether a signed-in user waits for no real screen longer than the limit. */
export const reportTaps = async (browser, address) => {
  const rows = []
  for (const tap of TAPS) {
    const times = []
    for (let run = 0; run < RUNS; run++) times.push(await measure(browser, address, tap))
    rows.push({ 'from the tap to': tap.to, ms: Math.round(median(times)), limit: LIMIT })
  }
  console.table(rows)
  return rows.every(({ ms, limit }) => ms <= limit)
}
