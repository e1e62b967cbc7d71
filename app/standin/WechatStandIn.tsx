import { Fragment, type ReactNode, useState } from 'react'
import { useListen } from '../core/hooks/lifetime'

interface Asked {
  sheet: ReactNode
  /** A new question gets a new sheet. */
  number: number
}

/**
 * The WeChat app of phones that have none. It is asked only where no host application brings the real one,
 * and the code of its sheets comes with the first question.
 */
export function WechatStandIn() {
  const [asked, setAsked] = useState<Asked>({ sheet: null, number: 0 })
  const show = (sheet: ReactNode) => setAsked(({ number }) => ({ sheet, number: number + 1 }))
  /** The answer takes the sheet away. */
  const closing =
    <T,>(answer: (value: T) => void) =>
    (value: T) => {
      show(null)
      answer(value)
    }
  useListen('wechatAuthorise', async ({ state, answer }) => {
    const { WechatAuthorisationSheet } = await import('./WechatAuthorisationSheet')
    show(<WechatAuthorisationSheet state={state} onAnswer={closing(answer)} />)
  })
  useListen('wechatSend', async sending => {
    const { WechatSendSheet } = await import('./WechatSendSheet')
    show(<WechatSendSheet sending={sending} onAnswer={closing(sending.answer)} />)
  })
  return <Fragment key={asked.number}>{asked.sheet}</Fragment>
}
