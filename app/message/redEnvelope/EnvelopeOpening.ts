import { useState } from 'react'
import { redEnvelopeCalls } from '../../core/calls/redEnvelopes'
import { Model } from '../../core/hooks/Model'
import { useLatest } from '../../core/hooks/useLatest'
import { type Screen, useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { RedEnvelopeMessage, RedEnvelopeStatus } from '../../core/types/im'
import { type StatusRecord, saveRedEnvelopeStatus } from './statusRecord'

const { group_pay_income_status, group_pay_callIncome } = service(redEnvelopeCalls)

interface State {
  phase: 'closed' | 'loading' | 'envelope' | 'claiming' | 'opening' | 'result'
  message: RedEnvelopeMessage
  result: RedEnvelopeStatus
}

const isFinal = ({ status }: RedEnvelopeStatus) => status === 2 || status === 3

/** Opens a red envelope and claims the user's share. `RedEnvelopePopup` renders it. */
export class EnvelopeOpening extends Model<State> {
  constructor(
    private screen: Screen,
    /** Called after every change, with the status of all envelopes of the group. */
    private onRecord: (record: StatusRecord) => void,
  ) {
    super({ phase: 'closed', message: { type: 'redEnvelope' }, result: {} })
  }

  open = async (message: RedEnvelopeMessage): Promise<void> => {
    if (!message.relationCode || !d.user) return
    this.set({ phase: 'loading', message })
    const answer = await this.screen.latest(
      group_pay_income_status(message.relationCode, d.user.id),
      'envelope',
    )
    if (!answer) return
    if (!answer.success || !answer.data?.status) {
      this.close()
      toast(answer.success ? '红包异常，打开失败' : '打开失败')
      if (!answer.success) this.checkAgain(message)
    } else if (isFinal(answer.data)) this.note(message, answer.data)
    else if (answer.data.status === 1)
      this.screen.after(
        200,
        () => this.isNewest(message) && this.state.phase === 'loading' && this.set({ phase: 'envelope' }),
      )
  }

  close = (): void => this.set({ phase: 'closed' })

  /** False once the user has opened another envelope, which the answers about this one must leave alone. */
  private isNewest({ relationCode }: RedEnvelopeMessage) {
    return this.state.message.relationCode === relationCode
  }

  private async note(message: RedEnvelopeMessage, result: RedEnvelopeStatus) {
    if (isFinal(result) && this.isNewest(message)) this.set({ phase: 'result', result })
    this.onRecord(await saveRedEnvelopeStatus(message.groupId, message.relationCode!, result))
  }

  /** Loads the status of an envelope again. Resolves to whether the user can claim nothing any more. */
  private async checkAgain(message: RedEnvelopeMessage): Promise<boolean> {
    const { success, data } = await group_pay_income_status(message.relationCode!, d.user?.id ?? '')
    if (success && data) this.note(message, data)
    return success && Boolean(data && isFinal(data))
  }

  /** Handles a tap on the button. The claim is sent after the button has pulsed once. */
  press = (): void => {
    if (this.state.phase === 'envelope') this.set({ phase: 'claiming' })
    else toast('领取中，请稍候...')
  }

  claim = async (): Promise<void> => {
    const { message } = this.state
    const { relationCode = '', toUserName = '', toUserheadImg = '' } = message
    const answer = await group_pay_callIncome({
      relationCode,
      toUserId: d.user?.id ?? '',
      toUserName,
      toUserheadImg,
    })
    const amount = answer.success ? answer.data?.amount : undefined
    if (amount && this.isNewest(message)) this.set({ phase: 'opening' })
    if (!answer.success) {
      if (this.isNewest(message)) this.close()
      toast(answer.message)
    }
    // The user cannot close the envelope at this point. If its status cannot be loaded, the result of the claim
    // shows.
    if (!(await this.checkAgain(message)) && answer.success)
      this.note(message, { status: 2, data: { amount } })
  }
}

/** Creates the `EnvelopeOpening` of a screen. */
export function useEnvelopeOpening(onRecord: (record: StatusRecord) => void): EnvelopeOpening {
  const screen = useScreen()
  const present = useLatest(onRecord)
  const [opening] = useState(() => new EnvelopeOpening(screen, record => present.current(record)))
  return opening
}
