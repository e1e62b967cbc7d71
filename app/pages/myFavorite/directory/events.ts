export {}

declare module '../../../core/events' {
  interface AppEvents {
    /** A ranking could not be loaded. */
    taskHomeReload: null
  }
}
