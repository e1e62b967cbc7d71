import { addressOf } from '../utils/platformAddress'

/** The Android emulator sees the laptop it runs on as 10.0.2.2. */
export const address = addressOf('http://10.0.2.2:8600')
