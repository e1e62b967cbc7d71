import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useChange } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { openView } from '../../core/routing/open'
import { openFor } from '../../core/routing/openFor'
import { toast } from '../../core/toast'
import type { BankCardRecord } from '../../core/types/payment'
import { getBankIcon } from '../../wallet/bankIcons'
import type { Cashier } from '../../wallet/pay/Cashier'
import { ChannelIcon } from '../../wallet/pay/ChannelIcon'
import { CashierSheets } from '../../wallet/pay/PayTypeCashier'
import { cardLabel } from '../../wallet/pay/selection'
import { RechargeRow, RechargeRows } from './RechargeRow'
import { UNAVAILABLE, wechatIn } from './rechargeChannel'

/** The choice between WeChat and a bank card for a charge. */
export function PayModePanel({ cashier }: { cashier: Cashier }) {
  const [{ thirdPay: enabled, cardPay, selection }] = useModel(cashier)
  /** The bank card that can be chosen in place of WeChat. */
  const [offered, setOffered] = useState<BankCardRecord | null>(null)
  const card = selection?.selectType === 'card' ? selection.selectPay : offered
  useChange(cardPay, () => {
    if (cardPay.length) setOffered(cardPay[0])
  })

  const chooseWechat = () => {
    // The channels may have failed to load.
    if (!selection) return cashier.ensureChannel()
    const wechat = wechatIn(enabled)
    if (wechat) cashier.selectPay('third', wechat)
    else toast(UNAVAILABLE)
  }

  /** The channels may have loaded again while the list of cards was open. */
  const chooseCard = async (chosen: BankCardRecord) => {
    if (!cashier.state.selection && !(await cashier.ensureChannel())) return
    if (!('BANK' in cashier.state.thirdPay)) return toast(UNAVAILABLE)
    cashier.selectPay('card', chosen)
    setOffered(chosen)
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
        isSelected={selection?.selectType === 'third'}
        onPress={chooseWechat}
      />
      <RechargeRow label="银行卡支付" onPress={openCards}>
        <AppText style={styles.more}>更多银行卡</AppText>
      </RechargeRow>
      {card ? (
        <RechargeRow
          icon={getBankIcon(card.bank)}
          label={cardLabel(card)}
          isSelected={selection?.selectType === 'card'}
          onPress={() => chooseCard(card)}
        />
      ) : (
        <RechargeRow icon={getBankIcon()} label="添加银行卡" onPress={() => openView('WalletBankCardNew')} />
      )}
      <CashierSheets cashier={cashier} />
    </RechargeRows>
  )
}

const styles = StyleSheet.create({ more: { ...type.note, color: colors.muted } })
