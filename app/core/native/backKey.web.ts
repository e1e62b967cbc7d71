import { isField } from './browser/moverAt'

/**
 * In a browser the back button and Escape are the back key. The client stands one entry of the history ahead of
 * where it began: "back" leads to the entry behind, and after closing a screen the client steps forward again.
 * Browsers pass over entries that a page makes by itself, so this one is made at the user's first tap or key.
 */
const handlers: (() => boolean)[] = []

const press = () => [...handlers].reverse().some(handler => handler())

/** The key code of Escape, unless it only ends what an input method composes. */
const ESCAPE = 27

/** Dialogs and sheets lie over the screens and close first. They do so by themselves when Escape is released. */
const isCovered = () => document.querySelector('[aria-modal="true"]') !== null

const uncover = () => {
  const covered = isCovered()
  if (covered) document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape' }))
  return covered
}

/** On a desk the client shows in a frame, whose own entries a reload would lose. */
const page = window.frameElement ? parent : window

/** Each entry that the client makes has the time as its state. The one where it began has none. */
const madeAt = (state: unknown) => Number(state)

/** The entry on which the client stands. */
let place = madeAt(page.history.state)

const stepAhead = () => {
  place = Date.now()
  page.history.pushState(place, '')
}

/** For a frame that leaves entries. If "back" has closed it, they lie ahead, and the client is about to step forward. */
export const stayInPage = () => {
  if (madeAt(page.history.state) === place) stepAhead()
}

const stayOnce = () => {
  // The browser counts neither Escape nor the end of a scroll as an act of the user.
  if (navigator.userActivation?.isActive === false) return
  if (!place || madeAt(page.history.state) !== place) stepAhead()
}

const start = () => {
  for (const act of ['click', 'touchend', 'keydown']) addEventListener(act, stayOnce, { capture: true })
  page.addEventListener('popstate', ({ state }) => {
    const target = madeAt(state)
    if (target >= place) place = target
    else if (uncover() || press()) page.history.forward()
    else page.history.back()
  })
  addEventListener('keydown', event => {
    if (event.key === 'Escape' && !event.defaultPrevented && !isCovered()) press()
  })
  // A field keeps its keys to itself. As on a phone, the first press ends the typing, and the next one goes back.
  const endTyping = ({ keyCode, target }: KeyboardEvent) => {
    const isTyped = target instanceof HTMLElement && isField(target)
    if (keyCode === ESCAPE && isTyped && !isCovered()) target.blur()
  }
  addEventListener('keydown', endTyping, { capture: true })
}

export const onBackKey = (handler: () => boolean): (() => void) => {
  if (!handlers.length) start()
  handlers.push(handler)
  return () => {
    handlers.splice(handlers.indexOf(handler), 1)
  }
}
