export {}

declare module '../core/data' {
  interface Data {
    /** Puts a red dot on 邀请团队成员. */
    clerkRead?: boolean
  }
}
