export {}

declare module '../core/data' {
  interface Data {
    /** For each conversation, the time of the newest message that a banner has announced. */
    ImUnReadTopPush?: Record<string, number>
    /** Set by journeys, because a banner could cover what they tap. */
    bannersOff?: boolean
  }
}
