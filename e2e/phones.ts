import { setTimeout as pause } from 'node:timers/promises'
import type { Browser, BrowserContext, CDPSession, Page } from 'playwright-core'
import { watchClicks } from './crashes'
import { recordTaps } from './hands'
import { recordToasts } from './toasts'
import { PATIENCE } from './waiting'

/** A page that is just going to another site is at times never reported as closed. */
const LONGEST_EMPTYING = 3000

export const PHONE = { width: 375, height: 812 }

/** A browser context, which keeps what a phone keeps. */
type Phone = {
  desk: boolean
  context: BrowserContext
  /** A page of the client's origin that runs no client. It stays open as long as the context. */
  blank: Page
  devtools: CDPSession
  /** Whether its journey has ended and it is empty again. */
  isFree: boolean
  /** Takes back what this journey alone adds to each page. */
  endJourney: () => Promise<void>
}

/**
 * A phone serves one journey after another, because the process of its pages has compiled the client already. In a
 * new process that takes longer than all else in a start.
 */
const phones = new Map<BrowserContext, Phone>()

const makePhone = async (browser: Browser, address: string, desk: boolean): Promise<Phone> => {
  const context = await browser.newContext({
    viewport: PHONE,
    deviceScaleFactor: 2,
    isMobile: !desk,
    hasTouch: !desk,
    locale: 'zh-CN',
  })
  await recordToasts(context)
  await recordTaps(context)
  await watchClicks(context)
  context.setDefaultTimeout(PATIENCE)
  const blank = await context.newPage()
  await blank.goto(`${address}/favicon.svg`)
  const devtools = await context.newCDPSession(blank)
  await devtools.send('Network.enable')
  const phone = { desk, context, blank, devtools, isFree: false, endJourney: async () => {} }
  phones.set(context, phone)
  context.once('close', () => phones.delete(context))
  return phone
}

/** An empty phone. At each start of a page its `localStorage` holds these names. */
export const takePhone = async (
  browser: Browser,
  { address, desk, kept }: { address: string; desk: boolean; kept: string[] },
): Promise<Phone> => {
  const free = [...phones.values()].find(phone => phone.isFree && phone.desk === desk)
  const phone = free ?? (await makePhone(browser, address, desk))
  phone.isFree = false
  const script = await phone.context.addInitScript(names => {
    // Neither in frames nor in the browser's own pages, which have no `localStorage`.
    if (self === parent && origin !== 'null') for (const name of names) localStorage.setItem(name, 'true')
  }, kept)
  phone.endJourney = () => script.dispose()
  return phone
}

const empty = async ({ context, blank, devtools, endJourney }: Phone) => {
  await Promise.all(context.pages().map(page => page !== blank && page.close()))
  await endJourney()
  await context.unrouteAll()
  await context.clearPermissions()
  await context.setGeolocation(null)
  await context.setOffline(false)
  const { origin } = new URL(blank.url())
  await devtools.send('Storage.clearDataForOrigin', { origin, storageTypes: 'all' })
  await devtools.send('Network.clearBrowserCache')
  // Only this empties the cache in the process of the pages, too.
  await devtools.send('Network.setCacheDisabled', { cacheDisabled: true })
  await devtools.send('Network.setCacheDisabled', { cacheDisabled: false })
}

const isEmptied = (phone: Phone): Promise<boolean> =>
  Promise.race([
    empty(phone).then(
      () => true,
      () => false,
    ),
    pause(LONGEST_EMPTYING, false, { ref: false }),
  ])

/** Empties the phones of the journey that has ended. After a failure none of them is used again. */
export const returnPhones = async (browser: Browser, hasFailed: boolean): Promise<void> => {
  await Promise.all(
    browser.contexts().map(async context => {
      const phone = phones.get(context)
      if (!phone) return context.close()
      if (phone.isFree) return
      phone.isFree = !hasFailed && (await isEmptied(phone))
      if (!phone.isFree) await context.close()
    }),
  )
}

/** The pages that run the client, or whatever else a journey has opened. */
export const openPages = (browser: Browser): Page[] =>
  browser.contexts().flatMap(context => context.pages().filter(page => page !== phones.get(context)?.blank))
