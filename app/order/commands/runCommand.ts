import { emit } from '../../core/events'
import { toast } from '../../core/toast'
import { AlertDialog } from '../../core/utils/alerts'
import type { AnyOrder } from '../../core/utils/orderLines'
import { hasHappened } from './hasHappened'
import { hasMoved, type OrderCommand } from './orderCommands'

interface Steps {
  /** Called with true when the change is sent, and with false after its answer. */
  busy: (isBusy: boolean) => void
  /** Called after the change. */
  done?: () => void
}

const change = async (command: OrderCommand, order: AnyOrder, { busy, done }: Steps) => {
  busy(true)
  const { isDone: isAsWanted } = command
  const answer = await command.send(order)
  const isDone = await hasHappened(answer, order.code, isAsWanted && (now => isAsWanted(now, order)))
  busy(false)
  toast(isDone ? command.done : command.failed(answer))
  if (isDone || hasMoved(answer)) emit('taskMerchantManage')
  if (isDone) done?.()
}

/** Asks, changes the order, says what came of it, and lets all that shows orders follow. */
export const runCommand = (command: OrderCommand, order: AnyOrder, steps: Steps): void => {
  const { question, sure } = command
  const text = typeof question === 'string' ? question : question(order)
  AlertDialog('提示', text, () => change(command, order, steps), null, sure)
}
