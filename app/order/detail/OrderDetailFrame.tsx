import Headset from 'lucide-react-native/icons/headset'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../component/bars/BackButton'
import { BarButton } from '../../component/bars/BarButton'
import { NavBar } from '../../component/bars/NavBar'
import { Press } from '../../component/buttons/Press'
import { ScrollContainer } from '../../component/layout/ScrollContainer'
import { w1 } from '../../component/screenScale'
import { MultiStateView } from '../../component/states/MultiStateView'
import { StatePicture } from '../../component/states/StatePicture'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { getCustomerMessage } from '../../core/routing/customerService'
import type { OrderRole } from '../../core/types/order'
import type { AnyOrder } from '../../core/utils/orderLines'
import { BANNER_OVERLAP, OrderStatusBanner } from '../blocks/OrderStatusBanner'
import type { OrderActionName } from '../orderActions'
import { DetailSkeleton } from './DetailSkeleton'
import { OrderBottomBar } from './OrderBottomBar'

interface Props {
  /** Null until it has arrived. */
  order: AnyOrder | null
  role: OrderRole
  /** Code of the enterprise that looks. */
  viewer?: string
  status: 'loading' | 'content'
  onBack: () => void
  onReload: () => void
  onAction: (name: OrderActionName) => void
  /** The cards below the banner. */
  children: ReactNode
}

/** The detail of an order for either side: banner, cards, and what can be done. */
export function OrderDetailFrame({
  order,
  role,
  viewer,
  status,
  onBack,
  onReload,
  onAction,
  children,
}: Props) {
  return (
    <View style={styles.screen}>
      <NavBar
        leftView={<BackButton white onPress={onBack} />}
        titleView="订单详情"
        rightView={
          <BarButton label="客服" onPress={() => getCustomerMessage()}>
            <Headset size={w1(20)} color={colors.onMain} />
          </BarButton>
        }
        backgroundColor={colors.main}
        titleColor={colors.onMain}
        statusBarIsWhite
      />
      {order ? (
        <MultiStateView
          status={status}
          renderContentView={() => (
            <>
              <ScrollContainer contentContainerStyle={styles.content}>
                <OrderStatusBanner data={order} orderRoleType={role} merchantCode={viewer} />
                <View style={styles.cards}>{children}</View>
              </ScrollContainer>
              <OrderBottomBar order={order} role={role} viewer={viewer} onAction={onAction} />
            </>
          )}
        />
      ) : status === 'loading' ? (
        <DetailSkeleton />
      ) : (
        <Press onPress={onReload} style={styles.empty}>
          <StatePicture source="order" size={w1(120)} />
          <AppText style={styles.hint}>未获取到订单数据，点击重新获取</AppText>
        </Press>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  content: { paddingBottom: w1(24) },
  cards: { gap: w1(12), marginTop: -BANNER_OVERLAP },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: w1(16) },
  hint: { color: colors.muted },
})
