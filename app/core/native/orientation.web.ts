import type { Orientation } from './types'

export const orientation: Orientation = { landscape: async () => false, portrait: async () => {} }
