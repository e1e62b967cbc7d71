import CircleCheck from 'lucide-react-native/icons/circle-check'
import CircleX from 'lucide-react-native/icons/circle-x'
import Package from 'lucide-react-native/icons/package'
import Ticket from 'lucide-react-native/icons/ticket'
import Truck from 'lucide-react-native/icons/truck'
import Undo2 from 'lucide-react-native/icons/undo-2'
import Wallet from 'lucide-react-native/icons/wallet'
import { orderStatus } from '../../core/types/order'
import type { AnyOrder } from '../../core/utils/orderLines'
import { orderStage } from '../orderStage'

const stages = { tracking: Package, waiting: Ticket, receiving: Truck }

/** A picture of where an order stands. */
export const stateIcon = (order: AnyOrder) => {
  switch (order.status) {
    case orderStatus.unpaid:
      return Wallet
    case orderStatus.paid:
      return stages[orderStage(order)]
    case orderStatus.completed:
      return CircleCheck
    case orderStatus.afterSale:
      return Undo2
    default:
      return CircleX
  }
}
