import { useEffect, useRef } from 'react'
import { Overlay } from '../../component/dialogs/Overlay'
import { useListen, useMount, useUnmount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import type { Cashier } from './Cashier'
import { ChannelRow, type ChannelRowLook } from './ChannelRow'
import { ChannelSheet } from './ChannelSheet'
import { PayPasswordPopup, type PayPasswordPopupHandle } from './PayPasswordPopup'

/** The sheets of a cashier, above all screens: the choice of the channel, and the code of a bank. */
export function CashierSheets({ cashier }: { cashier: Cashier }) {
  const [{ thirdPay, cardPay, selection, isSheetOpen, totalPrice, confirmation }] = useModel(cashier)
  const popup = useRef<PayPasswordPopupHandle>(null)
  useMount(cashier.loadChannels)
  useUnmount(cashier.leave)
  useListen('rechargeReload', cashier.loadChannels)
  useListen('onLoginSuccess', cashier.loadChannels)

  useEffect(() => {
    if (!confirmation) return popup.current?.hide()
    popup.current?.setParams(confirmation)
    popup.current?.show()
  }, [confirmation])

  const addCard = () => {
    cashier.closeSheet()
    if (d.user) openView('WalletBankCardNew', {})
    else openView('Login')
  }

  return (
    <Overlay>
      <ChannelSheet
        visible={isSheetOpen}
        enabled={thirdPay}
        cards={cardPay}
        selection={selection}
        onSelect={cashier.selectPay}
        onClosed={cashier.closeSheet}
        onAddCard={addCard}
      />
      <PayPasswordPopup
        ref={popup}
        selectPay={selection?.selectType === 'card' ? selection.selectPay : null}
        totalPrice={totalPrice}
        submitBankSuccess={cashier.acceptCard}
        onUnaccepted={cashier.watch}
        onPressSetState={status => cashier.options.setLoadStatus?.(status)}
      />
    </Overlay>
  )
}

/** The row with the chosen pay channel; a tap opens the choice. */
export function PayTypeCashier({ cashier, ...look }: ChannelRowLook & { cashier: Cashier }) {
  const [{ selection }] = useModel(cashier)
  return (
    <>
      <ChannelRow {...look} selection={selection} onPress={cashier.openSheet} />
      <CashierSheets cashier={cashier} />
    </>
  )
}
