import { type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet } from 'react-native'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { PayParams } from '../../core/calls/payCalls'
import { useChange } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { open } from '../../core/routing/open'
import { openFor } from '../../core/routing/openFor'
import { toast } from '../../core/toast'
import type { BankCardRecord, PayChannels } from '../../core/types/payment'
import { getBankIcon } from '../../wallet/bankIcons'
import { type CashierOptions, useCashier } from '../../wallet/pay/Cashier'
import { ChannelIcon } from '../../wallet/pay/ChannelIcon'
import { CashierSheets } from '../../wallet/pay/PayTypeCashier'
import { cardLabel } from '../../wallet/pay/selection'
import { RechargeRow, RechargeRows } from './RechargeRow'

export interface PayModePanelHandle {
  pay(request: PayParams<'memberRecharge'>): void
}

interface Props extends Pick<CashierOptions, 'successCallback' | 'errorCallback' | 'setLoadStatus'> {
  ref: Ref<PayModePanelHandle>
}

const WECHAT_CODES = ['WEIXIN_APP2', 'WEIXIN_APP3', 'WEIXIN_APP'] as const
const UNAVAILABLE = '支付方式暂不能使用！'

const wechatCodeOf = (enabled: PayChannels) => WECHAT_CODES.find(code => code in enabled)

/** The choice between WeChat and a bank card for a charge. */
export function PayModePanel({ ref, ...callbacks }: Props) {
  const [{ thirdPay: enabled, cardPay }, cashier] = useModel(
    useCashier({ routeName: 'MemberBalanceRecharge', ...callbacks }),
  )
  /** The bank card that the panel offers. */
  const [card, setCard] = useState<BankCardRecord | null>(null)
  const [way, setWay] = useState<'wechat' | 'card' | null>(null)

  // The cashier loads the channels, and then the cards.
  useChange(enabled, () => {
    const hasWechat = Boolean(wechatCodeOf(enabled))
    if (!hasWechat && !way) toast(UNAVAILABLE)
    setWay(hasWechat ? 'wechat' : null)
  })
  useChange(cardPay, () => {
    if (!cardPay.length) return
    setCard(cardPay[0])
    setWay(now => now ?? 'card')
  })

  const pay = (request: PayParams<'memberRecharge'>) => {
    if (!way) return toast('支付通道暂不能使用！')
    const paying = way === 'card' ? card : null
    // The cashier takes a default of its own whenever its channels load, so it is told the way only now.
    if (paying) cashier.selectPay('card', paying)
    else cashier.selectPay('third', wechatCodeOf(enabled))
    cashier.setPrice(request.amount)
    cashier.paySubmit('memberRecharge', { ...request, ...(paying && { bankCard: paying.bankCard }) })
  }
  useImperativeHandle(ref, () => ({ pay }))

  const chooseWechat = () => (wechatCodeOf(enabled) ? setWay('wechat') : toast(UNAVAILABLE))

  /** The channels may have loaded again while the list of cards was open. */
  const chooseCard = (chosen: BankCardRecord) => {
    if (!('BANK' in cashier.state.thirdPay)) return toast(UNAVAILABLE)
    setWay('card')
    setCard(chosen)
  }

  const openCards = async () => {
    const picked = await openFor('MineBankCardList', { isPicker: true })
    if (picked) chooseCard(picked)
  }

  return (
    <RechargeRows>
      <RechargeRow
        icon={<ChannelIcon selection={{ selectType: 'third', selectPay: 'WEIXIN_APP' }} />}
        label="微信支付"
        isSelected={way === 'wechat'}
        onPress={chooseWechat}
      />
      <RechargeRow label="银行卡支付" onPress={openCards}>
        <AppText style={styles.more}>更多银行卡</AppText>
      </RechargeRow>
      {card ? (
        <RechargeRow
          icon={getBankIcon(card.bank)}
          label={cardLabel(card)}
          isSelected={way === 'card'}
          onPress={() => chooseCard(card)}
        />
      ) : (
        <RechargeRow icon={getBankIcon()} label="添加银行卡" onPress={() => open('WalletBankCardNew')} />
      )}
      <CashierSheets cashier={cashier} />
    </RechargeRows>
  )
}

const styles = StyleSheet.create({ more: { ...type.note, color: colors.muted } })
