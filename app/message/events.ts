import type { RedEnvelopeStatus } from '../core/types/im'

declare module '../core/events' {
  interface AppEvents {
    /**
     * The user has opened a red envelope. The payload has the status of all envelopes of its group, by their
     * codes.
     */
    RedPackageStatusPush: Record<string, RedEnvelopeStatus>
    /** The user has taken the message with this id back. */
    ownMessageRecalled: string
  }
}
