import type { BrowserContext, Page } from 'playwright-core'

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

/**
 * A browser sends the click of a touch to whatever lies there by then. A control that was not touched must not get
 * it: what acts on touches by itself has to say so with `spendTouch`.
 */
export const watchClicks = (context: BrowserContext) =>
  context.addInitScript(() => {
    const touch = { at: null as Element | null }
    addEventListener('touchstart', ({ target }) => Object.assign(touch, { at: target }), true)
    addEventListener(
      'click',
      event => {
        const { at } = touch
        const control = (event.target as Element).closest('[tabindex], a, button, input, textarea')
        touch.at = null
        if (!at || !event.detail || !control || control.contains(at)) return
        // The client listens after this.
        setTimeout(() => {
          if (!event.defaultPrevented)
            console.error(`Error in a touch on "${at.textContent}": it clicked "${control.textContent}"`)
        })
      },
      true,
    )
  })

/** The crashes since the last call. Those that nobody has taken at the end of a journey fail it. */
export const takeCrashes = (): string[] => {
  const taken = crashes
  crashes = []
  return taken
}
