import type { Page } from 'playwright-core'

/** How `reportError` begins. */
const REPORTED = /^Error in /

let crashes: string[] = []

/** Notes the page's uncaught errors, and the exceptions that the client has reported. */
export const watchCrashes = (page: Page): void => {
  page.on('pageerror', error => crashes.push(`uncaught ${error.stack || error.message}`))
  page.on('console', message => {
    if (message.type() === 'error' && REPORTED.test(message.text())) crashes.push(message.text())
  })
}

/** The crashes since the last call. Those that nobody has taken at the end of a journey fail it. */
export const takeCrashes = (): string[] => {
  const taken = crashes
  crashes = []
  return taken
}
