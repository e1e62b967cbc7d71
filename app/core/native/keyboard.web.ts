import type { TypingKeyboard } from './types'

/** The key code of every key that goes to an input method. Safari reports the last one as not composing. */
const INPUT_METHOD = 229

/** A dialog closes when Escape is released, unless the key only ended what the input method composed. */
let isTaken = false
addEventListener(
  'keydown',
  ({ keyCode }) => {
    isTaken = keyCode === INPUT_METHOD
  },
  { capture: true },
)
addEventListener('keyup', event => isTaken && event.isTrusted && event.stopPropagation(), { capture: true })

const isOnDesk = () => matchMedia('(hover: hover) and (pointer: fine)').matches

let waiting: (() => void) | undefined
const run = () => {
  const work = waiting
  waiting = undefined
  work?.()
}

// Some browsers report the characters only after this.
addEventListener('compositionend', () => setTimeout(run))

export const keyboard: TypingKeyboard = {
  isOnDesk,
  isSendKey({ nativeEvent }) {
    const { key, keyCode, shiftKey, isComposing } = nativeEvent as unknown as KeyboardEvent
    return key === 'Enter' && !shiftKey && !isComposing && keyCode !== INPUT_METHOD && isOnDesk()
  },
  // The browser moves the focus when the mouse goes down, or says so after a touch.
  keepsFocus: { onMouseDown: event => event.preventDefault() },
  whenComposed(work) {
    waiting = work
    if (!(window.event as InputEvent | undefined)?.isComposing) run()
  },
  open: field => field?.focus(),
  dialogDelay: 0,
  takesSwipes: false,
}
