import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react'
import {
  PayPasswordErrorDialog,
  type PayPasswordErrorDialogHandle,
} from '../../component/pay/PayPasswordErrorDialog'
import { PayPasswordSheet, type PayPasswordSheetHandle } from '../../component/pay/PayPasswordSheet'
import { openView } from '../../core/routing/open'

interface Props {
  ref?: Ref<BalancePasswordHandle>
  /** Route of the paying screen. */
  routeName: string
  setLoadStatus: (status: 'loading' | 'content') => void
  /** Takes the place of `payType` and the amount in the sheet. */
  middleView?: ReactNode
  /** What is paid, as the sheet names it. */
  payType?: string
  /** Receives the confirmed pay password. */
  onPassword: (pin: string) => void
}

export interface BalancePasswordHandle {
  /** The amount that the balance pays, in fen. */
  ask(amount?: number): void
}

/** Asks for the pay password. After a wrong one the user can try again, or set a new one. */
export function BalancePassword({
  ref,
  routeName,
  setLoadStatus,
  middleView,
  payType = '预充值抵扣',
  onPassword,
}: Props) {
  const sheet = useRef<PayPasswordSheetHandle>(null)
  const failure = useRef<PayPasswordErrorDialogHandle>(null)
  useImperativeHandle(ref, () => ({ ask: amount => sheet.current?.InputPassWordOnly(amount) }))

  const toggleFailure = () => failure.current?.showPopup()

  const reset = () => {
    toggleFailure()
    openView('MineResetPayPassword')
  }

  const tryAgain = () => {
    toggleFailure()
    sheet.current?.touchOnPress()
  }

  return (
    <>
      <PayPasswordSheet
        ref={sheet}
        payType={payType}
        middleView={middleView}
        scenesRouteName={routeName}
        onPressSetState={setLoadStatus}
        onPressCheckPinSuccess={onPassword}
        onPressPswErr={toggleFailure}
      />
      <PayPasswordErrorDialog ref={failure} onPressAngain={tryAgain} onPressReset={reset} />
    </>
  )
}
