export {}

declare module '../core/events' {
  interface AppEvents {
    /** The last step of a fee order is paid. */
    PaymentStepComplete: null
    /** A signer's identity was handed in, or its audit has ended. */
    protocolSignReload: null
  }
}
