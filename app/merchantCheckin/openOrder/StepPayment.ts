import type { LoadStatus } from '../../component/form/rows'
import { profile } from '../../core/account/profile'
import { isLost } from '../../core/answer'
import { emit } from '../../core/events'
import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { merchantPayApi } from '../../core/merchantPayApi'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { PayStepInfo } from '../../core/types/fees'
import { Cashier } from '../../wallet/pay/Cashier'

interface State {
  status: LoadStatus
  order: PayStepInfo | null
  /** The last answer was lost, so nobody knows whether there is an order. */
  isLost: boolean
  /** The order is paid or cancelled: nothing is left to ask for. */
  hasEnded: boolean
}

/** The payment of an open fee order, step by step. */
export class StepPayment extends Model<State> {
  readonly cashier = new Cashier({
    routeName: 'PaymentStepInfo',
    setLoadStatus: status => this.set({ status }),
    submitCallback: ({ stepCode }) => {
      this.submittedStep = stepCode
    },
    successCallback: (_status, _code, message, _data, { stepCode }) => this.onPaid(stepCode, message),
    errorCallback: () => {
      this.submittedStep = ''
    },
  })
  /** The last record that had a step to pay. */
  private lastOrder?: PayStepInfo
  /** The code of the step that was submitted here and has not failed, and of the one that is known to be paid. */
  private submittedStep = ''
  private paidStep = ''

  constructor(private screen: Screen) {
    super({ status: 'content', order: null, isLost: false, hasEnded: false })
  }

  poll = async (): Promise<void> => {
    if (!d.user) return
    const answer = await merchantPayApi.merchantPayStepInfo(null)
    this.set({ isLost: isLost(answer) })
    if (!answer.success || this.state.hasEnded) return
    const order = answer.data
    this.set({ order })
    if (order?.step) this.lastOrder = order
    if (!this.lastOrder || (order?.step && order.status !== 1)) return
    this.set({ hasEnded: true })
    emit('PaymentStepComplete')
    await profile()
    this.screen.exitView()
  }

  pay = (): void => {
    const { order } = this.state
    if (!order?.step) return
    const { step, stepIndex, steps } = order
    if (step.code && this.paidStep === step.code) return toast('您已完成该步骤缴费，请等待步骤更新')
    if (stepIndex === steps && step.status === 1) return toast('您已完成缴费步骤，无需再支付')
    if (!step.code) return
    this.cashier.setPrice(step.fee)
    this.cashier.paySubmit('merchantStep', { stepCode: step.code })
  }

  private onPaid(stepCode: string, message: string) {
    this.paidStep = stepCode
    toast(message)
    this.poll()
  }

  cancel = async (): Promise<void> => {
    this.set({ status: 'loading' })
    const { success, message } = await merchantPayApi.merchantPayCancel({})
    this.set({ status: 'content' })
    toast(message)
    if (!success) return
    this.submittedStep = ''
    this.set({ hasEnded: true })
    emit('mainMineUserInfo')
    this.screen.exitView()
  }

  /** The check-in whose last step was paid here. */
  get paidCheckin(): PayStepInfo | null {
    const order = this.lastOrder
    if (order?.payType !== 'checkin' || order.merchantType === '365') return null
    if (!order.step || order.stepIndex !== order.steps) return null
    const { code } = order.step
    // The poll may find the order ended before the cashier has reported.
    const isPaidHere = this.paidStep === code || (this.state.hasEnded && this.submittedStep === code)
    return isPaidHere ? order : null
  }
}
