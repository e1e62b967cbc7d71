import { userDataCalls } from '../core/calls/userData'
import { ask } from '../core/dialog'
import { open } from '../core/routing/open'
import { service } from '../core/service'
import { d, load, save } from '../core/state'
import { MINUTE } from '../core/utils/dates'

const { getJudgeUserSign } = service({ getJudgeUserSign: userDataCalls.getJudgeUserSign })

/** Users of this phone whose last reminder is remembered. */
const REMEMBERED = 2

const askToSign = (description: string) =>
  ask({
    title: '提示',
    description,
    buttons: [
      { label: '取消' },
      { label: '签署', onPress: () => open('ProtocolSign', { showTitleBar: true }) },
    ],
  })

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
    const { tipText = '', tipTime = 1, toBeContinue, signMust } = answer.data
    if (toBeContinue === 1) this.timer = setTimeout(() => this.run(), tipTime * MINUTE)
    const isDue = !last || last.times + tipTime * MINUTE < Date.now()
    if (signMust !== 1 || !isDue) return
    const others = reminders.filter(one => one.userId !== userId)
    await save('esignTimesTipPopList', [...others, { userId, times: Date.now() }].slice(-REMEMBERED))
    askToSign(tipText)
  }
}
