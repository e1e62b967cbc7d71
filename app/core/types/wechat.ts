interface Titled {
  title?: string
  description?: string
}

/** A link, a picture, or the card of a mini program, as it appears in a chat or in Moments. */
export type WechatMessage = Titled &
  (
    | { type: 'news'; webpageUrl: string; thumbImage?: string }
    | { type: 'imageUrl'; imageUrl: string }
    | {
        type: 'miniProgram'
        thumbImage: string
        hdImageData: string
        webpageUrl: string
        path: string
        userName: string
        /** 0: the released version. */
        miniprogramType: 0
      }
  )

/** Where a message goes: into a chat that the user picks, or to Moments. */
export type WechatScene = 'session' | 'timeline'

/** `errCode` 0 means that it happened, -2 that the user left. */
export interface WechatAnswer {
  errCode: number | string
}

/** `errCode` 0 means allowed, and so does a code without one. */
export interface WechatAuthorisation {
  errCode?: number | string
  /** The authorisation code, which can be used once. */
  code?: string
  state?: string
}

/** What the stand-in for the WeChat app asks its user. */
export interface WechatQuestion {
  state: string
  answer: (authorisation: WechatAuthorisation) => void
}

/** What the stand-in for the WeChat app is asked to send. */
export interface WechatSending {
  scene: WechatScene
  message: WechatMessage
  answer: (answer: WechatAnswer) => void
}
