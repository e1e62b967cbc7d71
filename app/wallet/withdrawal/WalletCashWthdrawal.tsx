import { createRef } from 'react'
import { BigButton } from '../../component/buttons/BigButton'
import { Page } from '../../component/layout/Page'
import { failed } from '../../core/answer'
import { APP_NAME_STRING } from '../../core/appConstants'
import { certificationCalls } from '../../core/calls/certification'
import { ask } from '../../core/dialog'
import { emit } from '../../core/events'
import { payOrders } from '../../core/payOrders'
import { service } from '../../core/service'
import { getSettlementSum } from '../../core/settlement'
import { d } from '../../core/state'
import { LONG, toast } from '../../core/toast'
import type { BankCardRecord } from '../../core/types/payment'
import type { BilloutSum, WithdrawMode } from '../../core/types/settlement'
import { AlertDialog } from '../../core/utils/alerts'
import { fen2yuan } from '../../core/utils/money'
import { BaseScreen } from '../../shell/BaseScreen'
import { type WithdrawFeeRule, withdrawalCalls } from '../calls'
import { BalancePassword } from '../pay/BalancePassword'
import { promoterIncomeApi } from '../promoterIncomeApi'
import type { MerchantBankCard } from '../promoterIncomeCalls'
import { PAYEE_NAMES, WithdrawalForm, WithdrawalSummary, type WithdrawalTarget } from './WithdrawalForm'
import { WithdrawCardSheet } from './WithdrawCardSheet'
import { cardText, type Licence, netAmount, type PayeeKind, payeeOf } from './withdrawalRules'

const calls = service(withdrawalCalls)
const { authcCertFind } = service(certificationCalls)

export interface WalletCashWthdrawalParams {
  allSum?: BilloutSum
  /** The time for which the sum was asked. */
  time?: string
  mode?: WithdrawMode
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
  rule: WithdrawFeeRule
  showsCards: boolean
  /** What the password sheet has shown. Answers that arrive meanwhile do not change it. */
  target: WithdrawalTarget | null
}

const CERTIFICATIONS: Record<string, 'AuthcIdentityCard' | 'AuthcPromoterIdentity' | undefined> = {
  id_card_error: 'AuthcIdentityCard',
  license_error: 'AuthcPromoterIdentity',
}

const SUM_CHANGED = failed(409, 'billout.stale', '可提现金额已变化，请返回刷新后重试')

/** Pays the whole withdrawable sum to one bank card. */
export default class WalletCashWthdrawal extends BaseScreen<WalletCashWthdrawalParams, State> {
  private mode = this.params.mode ?? 'order'
  private password = createRef<BalancePassword>()
  private hasPickedPayee = false
  state: State = {
    status: 'content',
    payeeKind: payeeOf(this.mode, this.params.licenseData),
    hasChoice: payeeOf(this.mode, this.params.licenseData) === 'merchant',
    cards: [],
    selected: 0,
    merchantCard: null,
    rule: { serviceRatio: 0.01, servicePerAmount: 200 },
    showsCards: false,
    target: null,
  }

  componentDidMount() {
    for (const event of ['bankCardReload', 'rechargeReload', 'IdCardCertSuccess'] as const)
      this.listen(event, this.load)
    this.load()
    if (this.mode === 'merchant') this.checkLicence()
  }

  private load = async () => {
    this.loadCards()
    const { success, data: rule } = await calls.billout_merchant_billout_service({})
    if (success && rule?.serviceRatio && rule.servicePerAmount) this.setState({ rule })
  }

  private loadCards = async () => {
    const missing = '您还未绑定银行卡，请添加要提现的银行卡'
    if (this.state.payeeKind === 'merchant') {
      const answer = await this.latest(promoterIncomeApi.merchantBankCard(), 'cards')
      if (!answer?.success) return
      this.setState({ merchantCard: answer.data })
      if (!answer.data && this.isOnTop) this.askForCard(missing)
      return
    }
    const answer = await this.latest(payOrders.bankerCard_list(), 'cards')
    if (!answer?.success) return
    const cards = answer.data ?? []
    this.setState({
      cards,
      selected: Math.max(
        0,
        cards.findLastIndex(card => card.isDefaultEnum === 'YES'),
      ),
    })
    if (!cards.length && this.isOnTop) this.askForCard(missing)
  }

  private async checkLicence() {
    const answer = await this.latest(authcCertFind(d.user?.id ?? null, 'license'), 'licence')
    if (!answer?.success) return
    const payeeKind = payeeOf(this.mode, answer.data)
    this.setState({ hasChoice: payeeKind === 'merchant' })
    // Whoever was free to choose keeps his choice; an enterprise that may not be paid is none.
    if (payeeKind !== this.state.payeeKind && (payeeKind === 'user' || !this.hasPickedPayee))
      this.setState({ payeeKind }, this.loadCards)
  }

  private askForCard(text: string) {
    const name = this.state.payeeKind === 'user' ? 'BankCardNew' : 'AuthcPromoterIdentity'
    AlertDialog('提示', text, () => this.openView(name), null, '前去添加')
  }

  private choosePayee = () =>
    ask({
      sheet: true,
      buttons: (['user', 'merchant'] as const).map(payeeKind => ({
        label: PAYEE_NAMES[payeeKind],
        onPress: () => {
          this.hasPickedPayee = true
          this.setState({ payeeKind }, this.loadCards)
        },
      })),
    })

  private chooseCard = () => {
    if (this.state.payeeKind === 'user') this.setState({ showsCards: true })
    else this.openView('MineMerchantBankCard')
  }

  private get card() {
    const { payeeKind, cards, selected, merchantCard } = this.state
    return payeeKind === 'user' ? cards[selected] : merchantCard
  }

  private submit = () => {
    const { allSum, time } = this.params
    const { card } = this
    if (!allSum || !time) return toast('提现订单为空')
    if (!card?.id) return this.askForCard('提现银行卡为空，请添加并选择要提现的银行卡')
    if (netAmount(allSum) <= 0) return toast('支付验证出错')
    this.setState({ target: { payeeKind: this.state.payeeKind, card } }, () => this.password.current?.ask())
  }

  /**
   * The enterprise's request names no time and pays the sum that was asked for last. The list under this form
   * may have asked for a newer one, so the form asks for its own again, and sends nothing if it has changed.
   */
  private async payEnterprise() {
    const { allSum, time = '' } = this.params
    const sum = await calls.billout_user_pay_all_sum(time, this.mode)
    if (!sum.success) return sum
    if (sum.data?.packageAmount !== allSum?.packageAmount) return SUM_CHANGED
    return calls.billout_merchant_pay_all({ memo: `${APP_NAME_STRING}企业提现` })
  }

  private request({ payeeKind, card }: WithdrawalTarget) {
    if (payeeKind === 'merchant') return this.payEnterprise()
    const isCompany = card.isCompanyAccount ? 1 : 0
    const memo = APP_NAME_STRING + (isCompany ? '对公提现' : '个人提现')
    return calls.billout_user_pay_all({
      bankCardId: card.id,
      time: this.params.time ?? '',
      mode: this.mode,
      isCompany,
      memo,
    })
  }

  private send = async () => {
    const { target } = this.state
    if (!target) return
    this.setState({ status: 'loading' })
    const { success, resultCode, message } = await this.request(target)
    this.setState({ status: 'content' })
    if (!success) {
      // The sums behind this form may have changed.
      emit('rechargeReload', 'reload')
      const name = CERTIFICATIONS[resultCode]
      return name
        ? AlertDialog('提示', message, () => this.openView(name), null, '前去认证')
        : toast(message, LONG)
    }
    toast('提现已受理', LONG)
    emit('bankCardReload')
    getSettlementSum(() => emit('SettlementSumReload'))
    if (!this.isOnTop) return
    const { allSum } = this.params
    this.changeView('WalletCashWithDrawalFinish', {
      total: fen2yuan(netAmount(allSum)),
      charge: allSum?.serviceAmount ? fen2yuan(allSum.serviceAmount) : 0,
      tax: allSum?.taxAmount ? fen2yuan(allSum.taxAmount) : 0,
      cardNum: cardText(target.card),
    })
  }

  renderContentView() {
    const { status, payeeKind, hasChoice, cards, selected, rule, showsCards, target } = this.state
    const { allSum } = this.params
    return (
      <>
        <Page back={this.getBackView()} title="提现" status={status}>
          <WithdrawalForm
            sum={allSum}
            rule={rule}
            card={this.card}
            payeeKind={hasChoice ? payeeKind : undefined}
            onPayee={this.choosePayee}
            onCard={this.chooseCard}
          />
          <BigButton label="确认提现" onPress={this.submit} />
        </Page>
        <WithdrawCardSheet
          visible={showsCards}
          cards={cards}
          selected={selected}
          onSelect={index => this.setState({ selected: index })}
          onClose={() => this.setState({ showsCards: false })}
        />
        <BalancePassword
          ref={this.password}
          routeName="WalletCashWthdrawal"
          setLoadStatus={next => this.setState({ status: next })}
          middleView={target && <WithdrawalSummary target={target} amount={netAmount(allSum)} />}
          onPassword={this.send}
        />
      </>
    )
  }
}
