import { Divider } from '../../component/layout/Divider'
import { openView } from '../../core/routing/open'
import type { OrderItem, OrderRole } from '../../core/types/order'
import { type AnyOrder, firstLine, linesOf } from '../../core/utils/orderLines'
import { getEventTypeCodeName, getEventTypeName, judgeIsEstate } from '../../core/utils/productLabels'
import { LineTag } from '../lines/LineTag'
import { OrderLineRow } from '../lines/OrderLineRow'
import { OrderButton } from '../OrderButton'
import { lineAction } from '../orderNotes'
import { PartyName } from '../PartyName'
import { DetailCard } from './DetailCard'
import { PriceLines } from './PriceLines'

interface Props {
  data: AnyOrder
  orderRoleType: OrderRole
  /** Receives a line and the text of its after-sale button. */
  afterHandle?: (line: OrderItem, text: string) => void
}

const openGoods = ({ eventCode, typeCode }: OrderItem, { refUserCode }: AnyOrder) =>
  openView(judgeIsEstate(typeCode), {
    eventCode,
    typeCode,
    ...(refUserCode && { clerk_node: refUserCode }),
  })

const otherParty = ({ user, onshelfStore }: AnyOrder, role: OrderRole) => {
  if (role === 'merchant') return { name: user?.nickname, picture: user?.headimg }
  return { name: onshelfStore?.name, picture: onshelfStore?.bgUrls && onshelfStore.headimg }
}

/** How the goods are handed over, and how they were sold: for the whole order, then for the line. */
function Tags({ order, line }: { order: AnyOrder; line: OrderItem }) {
  const sold = order.variables?.findLast(({ keyName }) => keyName === 'event_typecode')?.value
  const own = getEventTypeCodeName(line.eventTypeCode)
  const whole = sold ? getEventTypeCodeName(sold) : ''
  return (
    <>
      <LineTag text={getEventTypeName(firstLine(order)?.productTypeCode, order.addressType)} />
      {whole !== own && <LineTag text={whole} />}
      <LineTag text={own} main />
    </>
  )
}

/** The goods of an order and what they cost. */
export function OrderPriceGoodsBlock({ data, orderRoleType, afterHandle }: Props) {
  return (
    <DetailCard>
      <PartyName {...otherParty(data, orderRoleType)} />
      {linesOf(data).map(line => {
        const action = orderRoleType === 'customer' ? lineAction(data, line) : ''
        return (
          <OrderLineRow
            key={line.code}
            order={data}
            line={line}
            titleLines={1}
            onPress={() => openGoods(line, data)}
            tags={<Tags order={data} line={line} />}
          >
            {Boolean(action) && (
              <OrderButton small text={action} look="gray" onPress={() => afterHandle?.(line, action)} />
            )}
          </OrderLineRow>
        )
      })}
      <Divider />
      <PriceLines order={data} />
    </DetailCard>
  )
}
