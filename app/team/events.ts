export {}

declare module '../core/events' {
  interface AppEvents {
    /** The enterprise has promoted, demoted or removed a partner on its own page of him. */
    updateTeamManage: null
    /** A partner's role has changed, or he was removed, on one of the partner pages. */
    updateClerkRole: null
  }
}
