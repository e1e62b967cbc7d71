import type { SoundGate } from './types'

export const soundGate: SoundGate = {
  needsTap: true,
  onNextTap(handler) {
    document.addEventListener('click', handler, { once: true, capture: true })
    return () => document.removeEventListener('click', handler, { capture: true })
  },
}
