import { failed, isLost } from '../../core/answer'
import { APP_NAME_STRING } from '../../core/appConstants'
import { certificationCalls } from '../../core/calls/certification'
import { emit } from '../../core/events'
import { Model } from '../../core/hooks/Model'
import type { Screen } from '../../core/hooks/useScreen'
import { payOrders } from '../../core/payOrders'
import { changeView, openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { getSettlementSum } from '../../core/settlement'
import { d } from '../../core/state'
import { configureStore, settlementSumAction } from '../../core/store'
import { LONG, toast } from '../../core/toast'
import type { BankCardRecord } from '../../core/types/payment'
import type { BilloutRecord, BilloutSum, WithdrawMode } from '../../core/types/settlement'
import { AlertDialog } from '../../core/utils/alerts'
import { fen2yuan } from '../../core/utils/money'
import { type WithdrawFeeRule, withdrawalCalls } from '../calls'
import { promoterIncomeApi } from '../promoterIncomeApi'
import type { MerchantBankCard } from '../promoterIncomeCalls'
import type { WithdrawalTarget } from './WithdrawalForm'
import { cardText, type Licence, netAmount, type PayeeKind, payeeOf } from './withdrawalRules'

const calls = service(withdrawalCalls)
const { authcCertFind } = service(certificationCalls)

interface Request {
  allSum?: BilloutSum
  /** The time for which the sum was asked. */
  time?: string
  mode: WithdrawMode
  licenseData?: Licence
}

interface State {
  status: 'content' | 'loading'
  payeeKind: PayeeKind
  /** The enterprise can be paid too. */
  hasChoice: boolean
  cards: BankCardRecord[]
  selected: number
  merchantCard: MerchantBankCard | null
  /** Whether the payee's cards are known. Before that the form would ask for one, as if there were none. */
  cardStatus: 'init' | 'content' | 'error'
  /** Whether the enterprise can be paid could not be loaded. */
  lacksLicence: boolean
  rule: WithdrawFeeRule
  /** The payee and the card when the pay password was asked for. Answers that arrive later do not change them. */
  target: WithdrawalTarget | null
}

const CERTIFICATIONS: Record<string, 'AuthcIdentityCard' | 'AuthcPromoterIdentity' | undefined> = {
  id_card_error: 'AuthcIdentityCard',
  license_error: 'AuthcPromoterIdentity',
}

/** Nobody knows what is left in the wallet until its sums have loaded again. */
const forgetSums = () => configureStore().dispatch(settlementSumAction({}))

const SUM_CHANGED = failed(409, 'billout.stale', '可提现金额已变化，请返回刷新后重试')

/** The bank card to which the withdrawal is paid. */
export const cardOf = ({
  payeeKind,
  cards,
  selected,
  merchantCard,
}: State): WithdrawalTarget['card'] | null => (payeeKind === 'user' ? cards[selected] : merchantCard)

/** Pays the whole withdrawable sum to one bank card, of the user or of his enterprise. */
export class Withdrawal extends Model<State> {
  private hasPickedPayee = false
  /** The user's card that he has chosen or confirmed. It stays chosen when the cards load again. */
  private chosenCardId?: string
  /** The newest withdrawal before the first try, once it is known. */
  private former?: Promise<BilloutRecord | null | undefined>
  /** Resolved once the licence is known, and with it who is paid. */
  private licence?: Promise<void>

  constructor(
    private screen: Screen,
    private request: Request,
  ) {
    const payeeKind = payeeOf(request.mode, request.licenseData)
    super({
      status: 'content',
      payeeKind,
      hasChoice: payeeKind === 'merchant',
      cards: [],
      selected: 0,
      merchantCard: null,
      cardStatus: 'init',
      lacksLicence: false,
      rule: { serviceRatio: 0.01, servicePerAmount: 200 },
      target: null,
    })
  }

  /** After a failure the former cards stay, unless they have changed. */
  load = async (haveCardsChanged = false): Promise<void> => {
    this.loadCards(haveCardsChanged)
    const { success, data: rule } = await calls.billout_merchant_billout_service({})
    if (success && rule?.serviceRatio && rule.servicePerAmount) this.set({ rule })
  }

  /** Loads again what has failed. */
  reload = (): void => {
    const { cardStatus, lacksLicence } = this.state
    this.set({ lacksLicence: false })
    if (lacksLicence) this.checkLicence()
    this.load(cardStatus === 'error')
  }

  private loadCards = async (haveChanged = false) => {
    const missCards = () => this.set({ cardStatus: haveChanged || !cardOf(this.state) ? 'error' : 'content' })
    if (this.state.cardStatus === 'error' || !cardOf(this.state)) this.set({ cardStatus: 'init' })
    if (this.state.payeeKind === 'merchant') {
      const answer = await this.screen.latest(promoterIncomeApi.merchantBankCard(), 'cards')
      if (!answer) return
      if (!answer.success) return missCards()
      this.set({ merchantCard: answer.data, cardStatus: 'content' })
      if (!answer.data) this.noticeMissingCard('merchant')
      return
    }
    const answer = await this.screen.latest(payOrders.bankerCard_list(), 'cards')
    if (!answer) return
    if (!answer.success) return missCards()
    const cards = answer.data ?? []
    const chosen = cards.findIndex(({ id }) => id === this.chosenCardId)
    const byDefault = cards.findLastIndex(card => card.isDefaultEnum === 'YES')
    this.set({ cards, selected: Math.max(0, chosen < 0 ? byDefault : chosen), cardStatus: 'content' })
    if (!cards.length) this.noticeMissingCard('user')
  }

  private async noticeMissingCard(payeeKind: PayeeKind) {
    await this.licence
    if (payeeKind === this.state.payeeKind && this.screen.isOnTop)
      this.askForCard('您还未绑定银行卡，请添加要提现的银行卡')
  }

  chooseCard = (selected: number): void => {
    this.chosenCardId = this.state.cards[selected]?.id
    this.set({ selected })
  }

  /** Only promotion income can go to the enterprise, whose licence has to have passed. */
  checkLicence = (): void => {
    if (this.request.mode === 'merchant') this.licence = this.readLicence()
  }

  private readLicence = async () => {
    const answer = await this.screen.latest(authcCertFind(d.user?.id ?? null, 'license'), 'licence')
    if (!answer) return
    // An enterprise that can be chosen already stays: the platform checks its licence when it pays.
    if (!answer.success) return this.set({ lacksLicence: !this.state.hasChoice })
    const payeeKind = payeeOf(this.request.mode, answer.data)
    this.set({ hasChoice: payeeKind === 'merchant', lacksLicence: false })
    // The user's own choice stays, unless the enterprise may no longer be paid.
    if (payeeKind !== this.state.payeeKind && (payeeKind === 'user' || !this.hasPickedPayee))
      this.changePayee(payeeKind)
  }

  pickPayee = (payeeKind: PayeeKind): void => {
    this.hasPickedPayee = true
    this.changePayee(payeeKind)
  }

  private changePayee(payeeKind: PayeeKind) {
    this.set({ payeeKind })
    this.loadCards()
  }

  private askForCard(text: string) {
    const name = this.state.payeeKind === 'user' ? 'BankCardNew' : 'AuthcPromoterIdentity'
    AlertDialog('提示', text, () => openView(name), null, '前去添加')
  }

  /** Fixes the payee and the card. False when something is missing; a toast or a dialog has said so. */
  prepare = (): boolean => {
    const { allSum, time } = this.request
    const card = cardOf(this.state)
    if (!allSum || !time) toast('提现订单为空')
    else if (!card?.id) this.askForCard('提现银行卡为空，请添加并选择要提现的银行卡')
    else if (netAmount(allSum) <= 0) toast('支付验证出错')
    else {
      const { payeeKind, selected } = this.state
      if (payeeKind === 'user') this.chooseCard(selected)
      this.set({ target: { payeeKind, card } })
      this.former ??= this.newest().then(newest => {
        // Asked again at the next try.
        if (newest === undefined) this.former = undefined
        return newest
      })
      return true
    }
    return false
  }

  /**
   * The enterprise's request names no time and pays the sum that was asked for last. The list under this form
   * may have asked for a newer one, so the form asks for its own again, and sends nothing if it has changed.
   */
  private async payEnterprise() {
    const { allSum, time = '', mode } = this.request
    const sum = await calls.billout_user_pay_all_sum(time, mode)
    if (!sum.success) return sum
    if (sum.data?.packageAmount !== allSum?.packageAmount) return SUM_CHANGED
    return calls.billout_merchant_pay_all({ memo: `${APP_NAME_STRING}企业提现` })
  }

  private pay({ payeeKind, card }: WithdrawalTarget) {
    if (payeeKind === 'merchant') return this.payEnterprise()
    const { time = '', mode } = this.request
    const isCompany = card.isCompanyAccount ? 1 : 0
    const memo = APP_NAME_STRING + (isCompany ? '对公提现' : '个人提现')
    return calls.billout_user_pay_all({ bankCardId: card.id, time, mode, isCompany, memo })
  }

  /** The newest withdrawal, null if there is none; undefined when the platform does not say. */
  private async newest(): Promise<BilloutRecord | null | undefined> {
    const { success, data } = await calls.fastSettlement_billouts({ pageIndex: 1, pageLimit: 1 })
    return success ? (data.list[0] ?? null) : undefined
  }

  /**
   * Whether the sum has been withdrawn although the request has failed: the answer may have been lost. Then nothing is
   * left of the sum, and there is a new withdrawal that is as large.
   */
  private async isTaken() {
    const { allSum, time = '', mode } = this.request
    const left = await calls.billout_user_pay_all_sum(time, mode)
    if (!left.success || left.data?.packageAmount) return false
    const [former, newest] = [await this.former, await this.newest()]
    if (former === undefined || !newest || newest.code === former?.code) return false
    return newest.totalAmount === allSum?.packageAmount
  }

  /** Pays the `target` that `prepare` has fixed. */
  send = async (): Promise<void> => {
    const { target } = this.state
    if (!target) return
    this.set({ status: 'loading' })
    const answer = await this.pay(target)
    const { success, resultCode, message } = answer
    const isUnsure = !success && (isLost(answer) || resultCode === SUM_CHANGED.resultCode)
    const isPaid = success || (isUnsure && (await this.isTaken()))
    this.set({ status: 'content' })
    if (!isPaid) {
      if (isUnsure) forgetSums()
      // The sums behind this form may have changed.
      emit('rechargeReload', 'reload')
      const name = CERTIFICATIONS[resultCode]
      return name
        ? AlertDialog('提示', message, () => openView(name), null, '前去认证')
        : toast(message, LONG)
    }
    toast('提现已受理', LONG)
    forgetSums()
    emit('bankCardReload')
    getSettlementSum(() => emit('SettlementSumReload'))
    const { allSum } = this.request
    this.screen.whenOnTop(() =>
      changeView('WalletCashWithDrawalFinish', {
        total: fen2yuan(netAmount(allSum)),
        charge: allSum?.serviceAmount ? fen2yuan(allSum.serviceAmount) : 0,
        tax: allSum?.taxAmount ? fen2yuan(allSum.taxAmount) : 0,
        cardNum: cardText(target.card),
      }),
    )
  }
}
