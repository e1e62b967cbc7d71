import { StyleSheet } from 'react-native'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { PayParams } from '../../core/calls/payCalls'
import { payOrders } from '../../core/payOrders'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { BankCardRecord, PayChannels } from '../../core/types/payment'
import { BaseScreen } from '../../shell/BaseScreen'
import { getBankIcon } from '../../wallet/bankIcons'
import { Cashier, type CashierOptions } from '../../wallet/pay/Cashier'
import { ChannelIcon } from '../../wallet/pay/ChannelIcon'
import { CashierSheets } from '../../wallet/pay/PayTypeCashier'
import { cardLabel } from '../../wallet/pay/selection'
import { RechargeRow, RechargeRows } from './RechargeRow'

type Callbacks = Pick<CashierOptions, 'successCallback' | 'errorCallback' | 'setLoadStatus'>

interface State {
  enabled: PayChannels
  /** The card on show. */
  card: BankCardRecord | null
  way: 'wechat' | 'card' | null
}

const WECHAT_CODES = ['WEIXIN_APP2', 'WEIXIN_APP3', 'WEIXIN_APP'] as const
const UNAVAILABLE = '支付方式暂不能使用！'

const wechatCodeOf = (enabled: PayChannels) => WECHAT_CODES.find(code => code in enabled)

/** WeChat or a bank card for a charge. */
export class PayModePanel extends BaseScreen<object, State, Callbacks> {
  state: State = { enabled: {}, card: null, way: null }
  private cashier = new Cashier({ routeName: 'MemberBalanceRecharge', ...this.props })

  componentDidMount() {
    this.listen('rechargeReload', this.load)
    this.load()
  }

  private load = async () => {
    const codes = await this.latest(payOrders.settlement_pre_codes())
    if (!codes?.success) return
    const enabled = codes.data ?? {}
    const hasWechat = Boolean(wechatCodeOf(enabled))
    if (!hasWechat && !this.state.way) toast(UNAVAILABLE)
    this.setState({ enabled, way: hasWechat ? 'wechat' : null })
    if (!('BANK' in enabled)) return
    const cards = await this.latest(payOrders.bankerCard_list())
    const card = cards?.success && cards.data?.[0]
    if (card) this.setState(({ way }) => ({ card, way: way ?? 'card' }))
  }

  /** The cashier takes a default of its own whenever its channels load, so it is told the way only now. */
  pay(request: PayParams<'memberRecharge'>): void {
    const { enabled, card, way } = this.state
    const { cashier } = this
    if (!way) return void toast('支付通道暂不能使用！')
    const paying = way === 'card' ? card : null
    if (paying) cashier.selectPay('card', paying)
    else cashier.selectPay('third', wechatCodeOf(enabled))
    cashier.setPrice(request.amount)
    cashier.paySubmit('memberRecharge', { ...request, ...(paying && { bankCard: paying.bankCard }) })
  }

  private chooseWechat = () =>
    wechatCodeOf(this.state.enabled) ? this.setState({ way: 'wechat' }) : toast(UNAVAILABLE)

  private chooseCard = (card: BankCardRecord) =>
    'BANK' in this.state.enabled ? this.setState({ way: 'card', card }) : toast(UNAVAILABLE)

  render() {
    const { card, way } = this.state
    return (
      <RechargeRows>
        <RechargeRow
          icon={<ChannelIcon selection={{ selectType: 'third', selectPay: 'WEIXIN_APP' }} />}
          label="微信支付"
          isSelected={way === 'wechat'}
          onPress={this.chooseWechat}
        />
        <RechargeRow
          label="银行卡支付"
          onPress={() => this.openView('MineBankCardList', { onPressItem: this.chooseCard })}
        >
          <AppText style={styles.more}>更多银行卡</AppText>
        </RechargeRow>
        {card ? (
          <RechargeRow
            icon={getBankIcon(card.bank)}
            label={cardLabel(card)}
            isSelected={way === 'card'}
            onPress={() => this.chooseCard(card)}
          />
        ) : (
          <RechargeRow
            icon={getBankIcon()}
            label="添加银行卡"
            onPress={() => (d.user ? this.openView('WalletBankCardNew') : this.openView('Login'))}
          />
        )}
        <CashierSheets cashier={this.cashier} />
      </RechargeRows>
    )
  }
}

const styles = StyleSheet.create({ more: { ...type.note, color: colors.muted } })
