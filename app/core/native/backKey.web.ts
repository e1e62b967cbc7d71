/**
 * In a browser the back button and Escape are the back key. The page keeps one entry of the history in
 * front of itself, so that "back" reaches the client before it leaves the page.
 */
const handlers: (() => boolean)[] = []

const press = () => [...handlers].reverse().some(handler => handler())

/** Dialogs and sheets lie over the screens and close first. They do so by themselves when Escape is released. */
const isCovered = () => document.querySelector('[aria-modal="true"]') !== null

const uncover = () => {
  const covered = isCovered()
  if (covered) document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }))
  return covered
}

export const stayInPage = () => history.pushState('client', '')

const start = () => {
  stayInPage()
  addEventListener('popstate', () => {
    if (uncover() || press()) stayInPage()
    else history.back()
  })
  addEventListener('keydown', event => {
    if (event.key === 'Escape' && !event.defaultPrevented && !isCovered()) press()
  })
}

export const onBackKey = (handler: () => boolean): (() => void) => {
  if (!handlers.length) start()
  handlers.push(handler)
  return () => {
    handlers.splice(handlers.indexOf(handler), 1)
  }
}
