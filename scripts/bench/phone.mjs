import { chromium } from 'playwright-core'

/** Times a page on a slow phone: Chromium at a phone's size, its processor slowed four times. */
const SLOWDOWN = 4

export const openBrowser = executablePath => chromium.launch({ executablePath })

/** Runs in the page ahead of its scripts: notes when a text is first seen, and taps on texts. */
const watch = () => {
  localStorage.setItem('guideEnded', 'true')
  window.tapOn = text =>
    [...document.querySelectorAll('#root *')].findLast(one => one.textContent.includes(text)).click()
  window.seen = text =>
    new Promise((done, fail) => {
      const look = () => {
        if (document.body?.textContent.includes(text)) done(performance.now())
        else requestAnimationFrame(look)
      }
      look()
      setTimeout(() => fail(new Error(`"${text}" never showed`)), 60_000)
    })
}

/** A fresh phone at an address. `scripts` counts the compressed bytes of code that have come. */
export const slowPhone = async (browser, address) => {
  const context = await browser.newContext({
    viewport: { width: 375, height: 812 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    locale: 'zh-CN',
  })
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  const scripts = { bytes: 0 }
  const codes = new Set()
  devtools.on('Network.responseReceived', ({ requestId, type }) => type === 'Script' && codes.add(requestId))
  devtools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (codes.has(requestId)) scripts.bytes += encodedDataLength
  })
  await devtools.send('Network.enable')
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
  await page.addInitScript(watch)
  await page.goto(address, { waitUntil: 'commit' })
  return { page, devtools, scripts, close: () => context.close() }
}

export const median = values => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]
