export {}

declare module '../core/events' {
  interface AppEvents {
    memberPayRechargeSuccess: null
  }
}
