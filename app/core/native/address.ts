import type { Address } from './types'

/** The Android emulator sees the laptop it runs on as 10.0.2.2. */
const origin = 'http://10.0.2.2:8600'
export const address: Address = { origin, push: 'ws://10.0.2.2:9091/', pages: origin }
