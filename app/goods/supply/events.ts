export {}

declare module '../../core/events' {
  interface AppEvents {
    /** A source was created. */
    ProductSourceNew: null
  }
}
