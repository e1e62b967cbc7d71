import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { whyFailed } from '../../core/answer'
import { emit } from '../../core/events'
import { orders } from '../../core/orders'
import { openChat, openChatWithOwner } from '../../core/routing/chat'
import { openView } from '../../core/routing/open'
import { LONG, toast } from '../../core/toast'
import { type AnyOrder, afterSaleOf, trackingNumberOf } from '../../core/utils/orderLines'
import { ExpressInput } from '../list/ExpressInput'
import { openReturnShipment } from '../openReturnShipment'
import type { OrderActionName } from '../orderActions'
import { hasHappened } from './hasHappened'
import { isSentByOthers } from './isSentByOthers'
import { runCommand } from './runCommand'
import { storeCommands } from './storeCommands'

export interface SellerActionsHandle {
  run(name: OrderActionName, order: AnyOrder): void
}

interface Props {
  ref?: Ref<SellerActionsHandle>
  /** Code of the enterprise for which the user works, where that is not his own. */
  permissionCode?: string
  /** Called with true when a change is sent, and with false after its answer. */
  onBusy: (isBusy: boolean) => void
  /** Called after an order was deleted. */
  onHidden?: () => void
  /** The toast when no serial code was typed. */
  emptyCodeText?: string
}

/**
 * Runs the commands of a seller's buttons, in lists and in the detail. It renders only the input of a serial
 * code.
 */
export function SellerActions({
  ref,
  permissionCode,
  onBusy,
  onHidden,
  emptyCodeText = '请输入串码',
}: Props) {
  /** The virtual goods whose code is typed. */
  const [sending, setSending] = useState<AnyOrder | null>(null)
  const [serialCode, setSerialCode] = useState('')
  /** A code that could not be sent stands in the input when it is opened again for the same order. */
  const unsent = useRef({ orderCode: '', typed: '' })

  /** Opens the input, with the code that the buyer has so far; without an order it closes. */
  const startInput = (order: AnyOrder | null) => {
    setSending(order)
    const { orderCode, typed } = unsent.current
    setSerialCode(order ? (order.code === orderCode && typed) || trackingNumberOf(order) : '')
  }

  const run = (name: OrderActionName, order: AnyOrder): void => {
    if (!order.code) return
    const steps = { busy: onBusy }
    const isReturn = afterSaleOf(order)?.typeCode === 'return_order'
    switch (name) {
      case 'writeOff':
        return openView('Scan', { orderCode: order.code, type: 1, permissionCode })
      case 'ship':
        return openView('SubmitLogisticsNumber', { orderData: order, type: 0 })
      case 'enterSerialCode':
        return startInput(order)
      case 'sign':
      case 'finish':
      case 'takeBack':
        return runCommand(storeCommands[name], order, steps)
      case 'hide':
        return runCommand(storeCommands.hide, order, { ...steps, done: onHidden })
      case 'agree':
        if (isReturn) return openView('MerchantReturnLogisticsAgree', { data: order })
        return runCommand(storeCommands.agreeRefund, order, steps)
      case 'refuse':
        return runCommand(isReturn ? storeCommands.refuseReturn : storeCommands.refuseRefund, order, steps)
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
  useImperativeHandle(ref, () => ({ run }))

  const sendCode = async () => {
    startInput(null)
    const typed = serialCode.trim()
    if (!sending || !typed) return toast(emptyCodeText)
    onBusy(true)
    if (await isSentByOthers(sending, typed)) {
      onBusy(false)
      emit('taskMerchantManage')
      return toast('该订单已提供串码')
    }
    const answer = await orders.customer_order_tracking_number(sending.code, typed)
    const isSent = await hasHappened(answer, sending.code, order => trackingNumberOf(order) === typed)
    onBusy(false)
    unsent.current = { orderCode: sending.code, typed: isSent ? '' : typed }
    if (!isSent) return toast(`输入串码失败，${whyFailed(answer.message)}`)
    emit('taskMerchantManage')
    toast('输入串码成功', LONG)
  }

  return (
    <ExpressInput
      visible={sending !== null}
      value={serialCode}
      onChangeText={setSerialCode}
      onClose={() => startInput(null)}
      onSubmit={sendCode}
    />
  )
}
