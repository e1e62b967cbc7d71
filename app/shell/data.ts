export {}

declare module '../core/data' {
  interface Data {
    /** The user has seen the guide pages. Kept. */
    guideEnded?: boolean
    /** Pixels of the display and of the screen in the last run. Kept. */
    disPlayWidth?: number | null
    displayScreen?: number | null
    /** Restarts in a row because the screen's width had changed. Kept. */
    restartScreenTime?: number
  }
}
