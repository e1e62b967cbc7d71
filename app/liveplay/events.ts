import type { RecordingsEvent } from './recordings/params'

declare module '../core/events' {
  interface AppEvents {
    /** The user's room has become private or public, or has another password. */
    ChangeLivePassword: null
    /** A recording was set to play, or no longer, by a `LiveRecordedList` without an `onRecordingsEvent`. */
    liveClose: RecordingsEvent
  }
}

declare module '../core/native/hostEvents' {
  interface HostEvents {
    /** One of `PUSH_STATUS`. */
    onPushEvent: { status: number }
    onNetStatusEventPush: { status: number }
    /** One of `PLAY_STATUS`. */
    onPlayEvent: { status: number }
  }
}
