import type { EnterpriseTag } from './types'

declare module '../../core/data' {
  interface Data {
    /** The tags of the enterprises in which the user is a partner, as last loaded. */
    MenusBarList?: EnterpriseTag[]
  }
}
