import { Component, createRef, type ReactNode } from 'react'
import {
  PayPasswordErrorDialog,
  type PayPasswordErrorDialogHandle,
} from '../../component/pay/PayPasswordErrorDialog'
import { PayPasswordSheet, type PayPasswordSheetHandle } from '../../component/pay/PayPasswordSheet'
import { open } from '../../core/routing/open'

interface Props {
  /** Route of the paying screen. */
  routeName: string
  setLoadStatus: (status: 'loading' | 'content') => void
  /** In place of the words about a member balance that pays. */
  middleView?: ReactNode
  /** Says what is paid. */
  payType?: string
  /** Receives the confirmed pay password. */
  onPassword: (pin: string) => void
}

/** Asks for the pay password before money or its way is touched; after a wrong one again, or for a new one. */
export class BalancePassword extends Component<Props> {
  private sheet = createRef<PayPasswordSheetHandle>()
  private failure = createRef<PayPasswordErrorDialogHandle>()

  /** The amount that the balance pays, in fen. */
  ask = (amount?: number): void => this.sheet.current?.InputPassWordOnly(amount)

  private toggleFailure = () => this.failure.current?.showPopup()

  private reset = () => {
    this.toggleFailure()
    open('MineResetPayPassword')
  }

  private tryAgain = () => {
    this.toggleFailure()
    this.sheet.current?.touchOnPress()
  }

  render() {
    const { routeName, setLoadStatus, middleView, onPassword, payType = '余额抵扣' } = this.props
    return (
      <>
        <PayPasswordSheet
          ref={this.sheet}
          payType={payType}
          middleView={middleView}
          scenesRouteName={routeName}
          onPressSetState={setLoadStatus}
          onPressCheckPinSuccess={onPassword}
          onPressPswErr={this.toggleFailure}
        />
        <PayPasswordErrorDialog ref={this.failure} onPressAngain={this.tryAgain} onPressReset={this.reset} />
      </>
    )
  }
}
