export {}

declare module '../core/data' {
  interface Data {
    /** For each conversation, the time of the newest message that a banner has announced. */
    ImUnReadTopPush?: Record<string, number>
    /** Kept by journeys about other things, whose taps a banner would take. */
    bannersOff?: boolean
  }
}
