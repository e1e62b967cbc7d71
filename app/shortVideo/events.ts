export {}

declare module '../core/events' {
  interface AppEvents {
    /** A short video was submitted or kept as a draft. */
    shortVideoPublish: null
    /** Short videos were deleted. */
    shortVideoListRefresh: null
  }
}
