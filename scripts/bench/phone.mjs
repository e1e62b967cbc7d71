import { chromium } from 'playwright-core'

/** Times a page on a slow phone: Chromium at a phone's size, its processor slowed four times. */
const SLOWDOWN = 4

/** Points a second: one and a half screens, as when somebody looks through goods. */
export const SPEED = 1200
/** Points a second of a hard fling. It is reported and has no limit. */
export const FLING = 4000

export const openBrowser = executablePath => chromium.launch({ executablePath })

/** Runs in the page ahead of its scripts: notes when a text or a pattern is first seen, and taps on texts. */
const watch = () => {
  localStorage.setItem('guideEnded', 'true')
  localStorage.setItem('bannersOff', 'true')
  window.tapOn = text =>
    [...document.querySelectorAll('#root *')].findLast(one => one.textContent.includes(text)).click()
  // A tab that is drawn behind the present one has its texts in the page already.
  window.shows = text => {
    if (!document.body?.textContent.match(text)) return false
    const place = [...document.querySelectorAll('body *')].findLast(one => one.textContent.match(text))
    return !place.closest('[aria-hidden="true"]')
  }
  window.seen = text =>
    new Promise((done, fail) => {
      const look = () => {
        const now = performance.now()
        if (window.shows(text)) done(now)
        else requestAnimationFrame(look)
      }
      look()
      setTimeout(() => fail(new Error(`"${text}" never showed`)), 60_000)
    })
}

/** Leaves the session of a demo account in the browser's storage. */
const signIn = async (context, address, account) => {
  const page = await context.newPage()
  await page.goto(address)
  await page.waitForFunction(() => 'globalData' in globalThis)
  await page.evaluate(async ({ phone, mode }) => {
    const { login, save } = await globalThis.globalData()
    await new Promise((done, fail) => login(phone, '123456', done, fail))
    await save('loginTime', Date.now())
    await save('switchMode', mode)
  }, account)
  await page.close()
}

/**
 * A phone with an empty cache at an address: a guest's, or that of an `account`, `{ phone, mode }`. `scripts`
 * counts the compressed bytes of code that have come.
 */
export const slowPhone = async (browser, address, account) => {
  const context = await browser.newContext({
    viewport: { width: 375, height: 812 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    locale: 'zh-CN',
  })
  if (account) await signIn(context, address, account)
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  const scripts = { bytes: 0 }
  const codes = new Set()
  devtools.on('Network.responseReceived', ({ requestId, type }) => type === 'Script' && codes.add(requestId))
  devtools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (codes.has(requestId)) scripts.bytes += encodedDataLength
  })
  await devtools.send('Network.enable')
  if (account) await devtools.send('Network.clearBrowserCache')
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
  await page.addInitScript(watch)
  await page.goto(address, { waitUntil: 'commit' })
  return { page, devtools, scripts, close: () => context.close() }
}

/** Runs in the page: waits until everything has been drawn. */
export const rest = () =>
  new Promise(done => {
    let quick = 0
    let last = performance.now()
    const frame = now => {
      quick = now - last > 32 ? 0 : quick + 1
      last = now
      if (quick < 60) requestAnimationFrame(frame)
      else done()
    }
    requestAnimationFrame(frame)
  })

/** Scrolls down by so many points, or up by a negative number. */
export const scroll = (devtools, distance, speed) =>
  devtools.send('Input.synthesizeScrollGesture', {
    x: 180,
    y: distance > 0 ? 500 : 300,
    yDistance: -distance,
    speed,
    gestureSourceType: 'mouse',
  })

export const median = values => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]
