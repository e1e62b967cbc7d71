import type { RedEnvelopeStatus } from '../core/types/im'

declare module '../core/events' {
  interface AppEvents {
    /** What the user knows of a group's red envelopes, by their codes, after he has opened one. */
    RedPackageStatusPush: Record<string, RedEnvelopeStatus>
    /** The user has taken a message back. */
    ownMessageRecalled: null
  }
}
