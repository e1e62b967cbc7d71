import type { Taken } from './types'

export const taken: Taken = { keep: async () => undefined, rescue: async () => false }
