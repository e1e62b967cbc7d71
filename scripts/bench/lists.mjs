import { watchedScroll } from './eye.mjs'
import { FLING, median, rest, SPEED, scroll, slowPhone } from './phone.mjs'

const RUNS = 3
/** Points that a list is scrolled by. */
const DISTANCE = 6000

/** Each list of the kit stands beside a plain one with the same rows. */
const PAIRS = [
  ['CYList', 'FlatList'],
  ['CYList 瀑布', 'FlatList 两列'],
]

/** How many frames a list of the kit may bring late to the screen. On a fast machine the plain list has hardly any. */
const lateFrameLimit = ofPlainList => Math.max(5, ofPlainList / 5)

/** Runs in the page: watches frames and gaps while the list is scrolled. */
const watch = ([listId, rowId] = ['bench-list', 'goods']) => {
  const list = document.querySelector(`[data-testid=${listId}]`)
  const { left, top, width, height } = list.getBoundingClientRect()
  const rows = () => list.querySelectorAll(`[data-testid=${rowId}]`).length
  const hit = (x, y) => document.elementFromPoint(x, y)?.closest(`[data-testid=${rowId}]`)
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

const measure = async (browser, address, name, speed) => {
  const phone = await slowPhone(browser, address)
  const { page, close } = phone
  await page.waitForFunction(() => 'openView' in globalThis)
  await page.evaluate(() => globalThis.openView('ListBench'))
  await page.getByText(name, { exact: true }).click()
  await page.getByTestId('goods').nth(5).waitFor()
  await page.evaluate(rest)
  await page.evaluate(watch)
  const eye = await watchedScroll(browser, phone, 'goods', DISTANCE, speed)
  const seen = await page.evaluate(() => globalThis.stopWatching())
  await close()
  return { ...seen, ...eye }
}

/** Runs in the page: opens a chat of 2,000 mixed messages. */
const openLongChat = () => {
  const kinds = [
    { type: 'text', text: '好的' },
    { type: 'text', text: '今天下单，明天上午发货，全程冷链，坏果包赔。' },
    { type: 'image', text: `${location.origin}/pictures/goods/peach/0.png` },
    { type: 'audio', text: '', duration: 4 },
    { type: 'Card', text: '{"name":"周启明"}' },
  ]
  const messageHistory = Array.from({ length: 2000 }, (_, i) => ({
    messageId: `${i + 1}`,
    ext: kinds[i % kinds.length],
  }))
  globalThis.openView('IMSingleChatPage', { data: { nickname: '周启明' }, messageHistory })
}

/** Scrolls back through a long chat. It is reported and has no limit. */
const reportChat = async (browser, address) => {
  const { page, devtools, close } = await slowPhone(browser, address)
  await page.waitForFunction(() => 'openView' in globalThis)
  await page.evaluate(openLongChat)
  await page.getByTestId('chat-row').nth(3).waitFor()
  await page.evaluate(rest)
  await page.evaluate(watch, ['chat-list', 'chat-row'])
  await scroll(devtools, -DISTANCE, SPEED)
  const { slow, before, after } = await page.evaluate(() => globalThis.stopWatching())
  await close()
  console.log(`A chat of 2,000 messages: ${slow} frames over 32 ms, rows mounted ${before} → ${after}`)
}

/** Scrolls the kit's lists and the plain ones, in turns. Prints the medians and answers a reader of them. */
const scrollAll = async (browser, address, speed, runs) => {
  const results = Object.fromEntries(PAIRS.flat().map(name => [name, []]))
  for (let run = 0; run < runs; run++) {
    for (const name of PAIRS.flat()) results[name].push(await measure(browser, address, name, speed))
  }
  const of = (name, key) => Math.round(median(results[name].map(result => result[key])))
  console.table(
    PAIRS.flat().map(name => ({
      list: name,
      'points a second': speed,
      'late on the screen': of(name, 'late'),
      'longest gap, ms': of(name, 'gap'),
      'rows missing, ms': of(name, 'missing'),
      "the page's frames over 32 ms": of(name, 'slow'),
      'blank, ms': of(name, 'blank'),
      'rows mounted': `${of(name, 'before')} → ${of(name, 'after')}`,
    })),
  )
  return of
}

/** Answers whether the kit's lists keep within their limit of late frames and miss no row, as the eye sees them. */
export const compareLists = async (browser, address) => {
  const of = await scrollAll(browser, address, SPEED, RUNS)
  const verdicts = PAIRS.map(([own, plain]) => {
    const limit = lateFrameLimit(of(plain, 'late'))
    const isWithin = of(own, 'late') <= limit && of(own, 'missing') === 0
    console.log(
      `${own}: ${isWithin ? 'within' : 'BEYOND'} the limit of ${limit} late frames and no missing row`,
    )
    return isWithin
  })
  await reportChat(browser, address)
  await scrollAll(browser, address, FLING, 1)
  return verdicts.every(Boolean)
}
