import type { SoundGate } from './types'

export const soundGate: SoundGate = { needsTap: false, onNextTap: () => () => {} }
