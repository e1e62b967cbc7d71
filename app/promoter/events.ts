export {}

declare module '../core/events' {
  interface AppEvents {
    /** An application to become a promoter or a personal agent was submitted. */
    promoterApply: null
  }
}
