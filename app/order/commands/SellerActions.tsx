import { Component } from 'react'
import { emit } from '../../core/events'
import { orders } from '../../core/orders'
import { openChat, openChatWithOwner } from '../../core/routing/chat'
import { open } from '../../core/routing/open'
import { LONG, toast } from '../../core/toast'
import { type AnyOrder, afterSaleOf } from '../../core/utils/orderLines'
import { ExpressInput } from '../list/ExpressInput'
import { openReturnShipment } from '../openReturnShipment'
import type { OrderActionName } from '../orderActions'
import { runCommand } from './runCommand'
import { storeCommands } from './storeCommands'

interface Props {
  /** Whether an order is being changed. */
  onBusy: (isBusy: boolean) => void
  /** An order has been deleted. */
  onHidden?: () => void
  /** Said when no serial code was typed. */
  emptyCodeText?: string
}

interface State {
  /** The virtual goods whose code is typed. */
  sending: AnyOrder | null
  serialCode: string
}

/** Does what a seller's buttons say, in lists and in the detail. It draws only the input of a serial code. */
export class SellerActions extends Component<Props, State> {
  state: State = { sending: null, serialCode: '' }

  run = (name: OrderActionName, order: AnyOrder): void => {
    if (!order.code) return
    const steps = { busy: this.props.onBusy }
    switch (name) {
      case 'writeOff':
        return open('Scan', { orderCode: order.code, type: 1 })
      case 'ship':
        return open('SubmitLogisticsNumber', { orderData: order, type: 0 })
      case 'enterSerialCode':
        return this.setState({ sending: order, serialCode: '' })
      case 'sign':
      case 'finish':
      case 'takeBack':
        return runCommand(storeCommands[name], order, steps)
      case 'hide':
        return runCommand(storeCommands.hide, order, { ...steps, done: this.props.onHidden })
      case 'agree':
        if (afterSaleOf(order)?.typeCode === 'return_order')
          return open('MerchantReturnLogisticsAgree', { data: order })
        return runCommand(storeCommands.agreeRefund, order, steps)
      case 'refuse': {
        const isReturn = afterSaleOf(order)?.typeCode === 'return_order'
        return runCommand(isReturn ? storeCommands.refuseReturn : storeCommands.refuseRefund, order, steps)
      }
      case 'sendBack':
        return openReturnShipment(order)
      case 'contactBuyer':
        return void openChat(order.user?.id)
      case 'contactSupplier':
        return void openChatWithOwner(order.storeCode, order.store?.userId)
      case 'contactAgent':
        return void openChat(order.onshelfStore?.userId)
    }
  }

  private closeInput = () => this.setState({ sending: null, serialCode: '' })

  private sendCode = async () => {
    const { sending, serialCode } = this.state
    this.closeInput()
    if (!sending || !serialCode) return toast(this.props.emptyCodeText ?? '请输入串码')
    this.props.onBusy(true)
    const { success, message } = await orders.customer_order_tracking_number(sending.code, serialCode)
    this.props.onBusy(false)
    if (!success) return toast(`输入串码失败，${message}`)
    emit('taskMerchantManage')
    toast('输入串码成功', LONG)
  }

  render() {
    return (
      <ExpressInput
        bShowExpressVirInput={this.state.sending !== null}
        value={this.state.serialCode}
        getContent={serialCode => this.setState({ serialCode })}
        onClose={this.closeInput}
        submitExpressVirtual={this.sendCode}
      />
    )
  }
}
