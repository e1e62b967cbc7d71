import { type ComponentType, useEffect, useState } from 'react'
import { listen } from '../core/events'
import type { WechatAuthorisation, WechatQuestion } from '../core/types/wechat'

export interface SheetProps {
  onAnswer: (authorisation: WechatAuthorisation) => void
  state: string
}

/**
 * The WeChat app of phones that have none. It is asked only where no host application brings the real one,
 * and its code comes with the first question.
 */
export function WechatStandIn() {
  const [question, setQuestion] = useState<WechatQuestion | null>(null)
  const [Sheet, setSheet] = useState<ComponentType<SheetProps> | null>(null)
  useEffect(
    () =>
      listen('wechatAuthorise', async asked => {
        const { WechatAuthorisationSheet } = await import('./WechatAuthorisationSheet')
        setSheet(() => WechatAuthorisationSheet)
        setQuestion(asked)
      }),
    [],
  )
  if (!question || !Sheet) return null
  const answer = (authorisation: WechatAuthorisation) => {
    setQuestion(null)
    question.answer(authorisation)
  }
  return <Sheet state={question.state} onAnswer={answer} />
}
