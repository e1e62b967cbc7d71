export {}

declare module '../core/events' {
  interface AppEvents {
    /** The phone that a WeChat or Apple login needed is bound, and the user signed in. */
    LoginLoginAuthcPhone: null
    /** The user has another phone number, or none any more. */
    phoneChange: null
    phoneNoneChange: null
    /** The pay password was set anew by SMS. */
    resetPayPasswordSucc: null
    /** An identity card or a licence was submitted, or its review has ended. */
    IdCardCertSuccess: null
    nickNameChange: { name: string } | null
  }
}
