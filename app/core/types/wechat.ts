/** `errCode` 0 means allowed. */
export interface WechatAuthorisation {
  errCode: number | string
  /** Good once. */
  code?: string
  state?: string
}

/** What the stand-in for the WeChat app asks its user. */
export interface WechatQuestion {
  state: string
  answer: (authorisation: WechatAuthorisation) => void
}
