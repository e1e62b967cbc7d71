import { useRef, useState } from 'react'
import { BigButton } from '../../component/buttons/BigButton'
import { Page } from '../../component/layout/Page'
import { ask } from '../../core/dialog'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import type { BilloutSum, WithdrawMode } from '../../core/types/settlement'
import { BalancePassword, type BalancePasswordHandle } from '../pay/BalancePassword'
import { cardOf, Withdrawal } from './Withdrawal'
import { PAYEE_NAMES, WithdrawalForm, WithdrawalSummary } from './WithdrawalForm'
import { WithdrawCardSheet } from './WithdrawCardSheet'
import { type Licence, netAmount } from './withdrawalRules'

export interface WalletCashWthdrawalParams {
  allSum?: BilloutSum
  /** The time for which the sum was asked. */
  time?: string
  mode?: WithdrawMode
  licenseData?: Licence
}

/** The form of a withdrawal. */
export default function WalletCashWthdrawal({
  allSum,
  time,
  mode = 'order',
  licenseData,
}: WalletCashWthdrawalParams) {
  const screen = useScreen()
  const [state, withdrawal] = useModel(() => new Withdrawal(screen, { allSum, time, mode, licenseData }))
  const [showsCards, setShowsCards] = useState(false)
  const password = useRef<BalancePasswordHandle>(null)
  const { status, payeeKind, hasChoice, cards, selected, rule, target, cardStatus, lacksLicence } = state

  useMount(() => {
    withdrawal.checkLicence()
    withdrawal.load()
  })
  useListen('bankCardReload', () => withdrawal.load(true))
  useListen('rechargeReload', change => withdrawal.load(change === 'success'))
  useListen('IdCardCertSuccess', () => {
    withdrawal.checkLicence()
    withdrawal.load(true)
  })

  const choosePayee = () =>
    ask({
      sheet: true,
      buttons: (['user', 'merchant'] as const).map(kind => ({
        label: PAYEE_NAMES[kind],
        onPress: () => withdrawal.pickPayee(kind),
      })),
    })

  const chooseCard = () => {
    if (payeeKind === 'user') setShowsCards(true)
    else openView('MineMerchantBankCard')
  }

  const submit = () => {
    if (withdrawal.prepare()) password.current?.ask()
  }

  return (
    <>
      <Page
        back
        title="提现"
        status={lacksLicence ? 'error' : cardStatus === 'content' ? status : cardStatus}
        onRetry={withdrawal.reload}
      >
        <WithdrawalForm
          sum={allSum}
          rule={rule}
          card={cardOf(state)}
          payeeKind={hasChoice ? payeeKind : undefined}
          onPayee={choosePayee}
          onCard={chooseCard}
        />
        <BigButton label="确认提现" onPress={submit} />
      </Page>
      <WithdrawCardSheet
        visible={showsCards}
        cards={cards}
        selected={selected}
        onSelect={withdrawal.chooseCard}
        onClose={() => setShowsCards(false)}
      />
      <BalancePassword
        ref={password}
        routeName="WalletCashWthdrawal"
        setLoadStatus={next => withdrawal.set({ status: next })}
        middleView={target && <WithdrawalSummary target={target} amount={netAmount(allSum)} />}
        onPassword={withdrawal.send}
      />
    </>
  )
}
