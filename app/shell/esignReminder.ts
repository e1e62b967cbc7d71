import { userDataCalls } from '../core/calls/userData'
import { ask } from '../core/dialog'
import { openView } from '../core/routing/open'
import { service } from '../core/service'
import { d, load, save } from '../core/state'
import { DAY, MINUTE } from '../core/utils/dates'

const { getJudgeUserSign } = service({ getJudgeUserSign: userDataCalls.getJudgeUserSign })

/** Milliseconds. `setTimeout` fires at once when it is given more than 2^31 of them. */
const LONGEST_TIMER = 24 * DAY

/** Users of this phone whose last reminder is remembered. */
const REMEMBERED = 2

let closeFormer = () => false

/** One question stands for several reminders: the phone may lie there unanswered. */
const askToSign = (description: string) => {
  closeFormer()
  closeFormer = ask({
    title: '提示',
    description,
    buttons: [
      { label: '取消' },
      { label: '签署', onPress: () => openView('ProtocolSign', { showTitleBar: true }) },
    ],
  })
}

/** Reminds the user of contracts that wait to be signed, as often as the platform says. */
export class EsignReminder {
  private timer?: ReturnType<typeof setTimeout>

  stop(): void {
    clearTimeout(this.timer)
  }

  async run(): Promise<void> {
    this.stop()
    if (!d.user) return
    const { id: userId, merchantCode } = d.user
    const reminders = (await load('esignTimesTipPopList')) ?? []
    const last = reminders.find(one => one.userId === userId)
    const answer = await getJudgeUserSign({ merchantCode, userId })
    if (!answer.success || !answer.data || d.user?.id !== userId) return
    const { tipText = '', tipTime, toBeContinue, signMust } = answer.data
    // Without a pause the next question would follow at once.
    const pause = Math.max(Number(tipTime) || 1, 1) * MINUTE
    if (toBeContinue === 1) this.timer = setTimeout(() => this.run(), Math.min(pause, LONGEST_TIMER))
    const isDue = !last || last.times + pause < Date.now()
    if (signMust !== 1 || !isDue) return
    const others = reminders.filter(one => one.userId !== userId)
    await save('esignTimesTipPopList', [...others, { userId, times: Date.now() }].slice(-REMEMBERED))
    askToSign(tipText)
  }
}
