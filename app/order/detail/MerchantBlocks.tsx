import { afterSaleStatus, type BatchOrder, orderStatus } from '../../core/types/order'
import { afterSaleLine, firstLine } from '../../core/utils/orderLines'
import { replyOf } from '../afterSale/replies'
import { OrderAddressBlock } from '../blocks/OrderAddressBlock'
import { OrderAfterSaleInfoBlock } from '../blocks/OrderAfterSaleInfoBlock'
import { OrderAgencyBlock } from '../blocks/OrderAgencyBlock'
import { OrderContactPhoneBlock } from '../blocks/OrderContactPhoneBlock'
import { OrderInfoBlock } from '../blocks/OrderInfoBlock'
import { type LoadedTrace, OrderLogisticsBlock } from '../blocks/OrderLogisticsBlock'
import { OrderPriceGoodsBlock } from '../blocks/OrderPriceGoodsBlock'
import { OrderRemarkBlock } from '../blocks/OrderRemarkBlock'
import { OrderReturnAddressBlock } from '../blocks/OrderReturnAddressBlock'
import { OrderSerialCodeBlock } from '../blocks/OrderSerialCodeBlock'
import { OrderUserBlock } from '../blocks/OrderUserBlock'
import { OrderVoucherCodeBlock } from '../blocks/OrderVoucherCodeBlock'
import { isVirtual } from '../blocks/orderPlaces'
import { orderActions } from '../orderActions'
import { getIsChannel, getIsOnshelfStore, IsHaveAgentStore } from '../orderParties'

interface Props {
  order: BatchOrder
  /** Code of the enterprise that looks. */
  viewer?: string
  trace: LoadedTrace
  onShowCode: () => void
}

/** The cards of an order for an enterprise that sells or supplies it. */
export function MerchantBlocks({ order, viewer, trace, onShowCode }: Props) {
  const { status, toShop, addressType, user, variables } = order
  const kind = firstLine(order)?.typeCode
  const claimed = afterSaleLine(order)
  const claim = claimed?.afterSale
  const title = variables?.find(({ keyName }) => keyName === 'event_title')?.value
  const atStore = addressType === 'merchant'
  const isSupplierOnly = getIsChannel(order, viewer) && !getIsOnshelfStore(order, viewer)
  const sendsBack =
    status === orderStatus.afterSale &&
    claim?.typeCode === 'return_order' &&
    claimed?.productTypeCode === 'logistics' &&
    Boolean(replyOf(claim, 'store_agree'))
  const travels = kind === 'logistics' && !toShop && (!atStore || IsHaveAgentStore(order))
  const contact =
    kind === 'logistics'
      ? { name: order.linkman, phone: order.phone }
      : { name: user?.nickname, phone: user?.phone }
  const writesOff = orderActions(order, 'merchant', viewer, 'detail').some(({ name }) => name === 'writeOff')

  const address = <OrderAddressBlock data={order} title={title} orderRoleType="merchant" />
  const agency = IsHaveAgentStore(order) && <OrderAgencyBlock data={order} merchantCode={viewer} />
  const afterSale = claim && claim.status !== afterSaleStatus.cancelled && (
    <OrderAfterSaleInfoBlock data={order} line={claimed!} />
  )
  return (
    <>
      {isVirtual(order) ? (
        <>
          <OrderUserBlock data={order} role="merchant" />
          {kind === 'virtual' && (
            <OrderSerialCodeBlock data={order} orderRoleType="merchant" merchantCode={viewer} />
          )}
          {address}
          {agency}
          {afterSale}
        </>
      ) : (
        <>
          {(atStore || Boolean(toShop)) && !isSupplierOnly && <OrderUserBlock data={order} role="merchant" />}
          {address}
          {atStore && <OrderContactPhoneBlock merchantName={contact.name} phone={contact.phone} />}
          {writesOff && <OrderVoucherCodeBlock data={order} onPress={onShowCode} />}
          {travels && !sendsBack && <OrderLogisticsBlock data={order} expressDetail={trace} />}
          {sendsBack && <OrderReturnAddressBlock data={claimed!} />}
          {afterSale}
          {agency}
        </>
      )}
      <OrderPriceGoodsBlock data={order} orderRoleType="merchant" />
      <OrderRemarkBlock data={order} />
      <OrderInfoBlock data={order} />
    </>
  )
}
