import type { Beauty } from './native/contract'

declare module '../core/data' {
  interface Data {
    /** The host's last choice in the beauty panel. */
    beautyData?: Beauty | null
  }
}
