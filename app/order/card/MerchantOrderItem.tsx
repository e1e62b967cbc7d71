import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { d } from '../../core/state'
import { filter365Name } from '../../core/utils/enterpriseLabels'
import type { AnyOrder } from '../../core/utils/orderLines'
import { LineTag } from '../lines/LineTag'
import { openEnterprise } from '../openPlace'
import type { OrderActionName } from '../orderActions'
import { getIsChannel, getIsOnshelfStore, IsHaveAgentStore } from '../orderParties'
import { PartyName } from '../PartyName'
import { OrderCardView } from './OrderCardView'

interface Props {
  data: AnyOrder
  /** Code of the enterprise for which the user works, where that is not his own. */
  permissionCode?: string
  showUnRead?: boolean
  place?: 'card' | 'delegated'
  onPress?: (order: AnyOrder) => void
  onAction?: (name: OrderActionName, order: AnyOrder) => void
}

/** The other enterprise of a sale: the supplier for the agent, the agent for the supplier. */
function OtherEnterprise({ order, viewer }: { order: AnyOrder; viewer?: string }) {
  const isAgent = getIsOnshelfStore(order, viewer)
  if (!IsHaveAgentStore(order) || (!isAgent && !getIsChannel(order, viewer))) return null
  const other = isAgent ? order.store : order.onshelfStore
  if (!other) return null
  return (
    <Press onPress={() => openEnterprise(other.code)} style={styles.other}>
      <LineTag text={isAgent ? '代销' : '代理'} main={!isAgent} />
      <AppText numberOfLines={1} style={styles.name}>
        {other.name}
      </AppText>
      <ChevronRightIcon width={w1(6)} height={w1(11)} stroke={colors.hint} />
    </Press>
  )
}

/** An order in the lists of an enterprise that sells or supplies it. The list does what the buttons say. */
export function MerchantOrderItem({
  data: order,
  permissionCode,
  showUnRead = false,
  onPress,
  place = 'card',
  onAction,
}: Props) {
  const viewer = permissionCode ?? d.user?.merchantCode
  const isRead = getIsChannel(order, viewer) ? order.isStoreReaded : order.isOnshelfReaded
  const buyer = place === 'delegated' ? (order.user?.nickname ?? '') : filter365Name(order.user?.nickname)
  return (
    <OrderCardView
      order={order}
      role="merchant"
      viewer={viewer}
      place={place}
      isNew={showUnRead && isRead === 0}
      onPress={onPress && (() => onPress(order))}
      onAction={name => onAction?.(name, order)}
      head={<PartyName name={buyer} picture={order.user?.headimg} />}
    >
      <OtherEnterprise order={order} viewer={viewer} />
    </OrderCardView>
  )
}

const styles = StyleSheet.create({
  other: { flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  name: { ...type.body, flex: 1 },
})
