import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GradientGround } from '../../component/layout/GradientGround'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { useEveryInView } from '../../core/hooks/lifetime'
import { type OrderRole, orderStatus } from '../../core/types/order'
import type { AnyOrder } from '../../core/utils/orderLines'
import { bannerTexts } from '../orderStatusUtils'
import { stateIcon } from './stateIcon'

const bannerColors = { end: '#6F9CFF', icon: '#FFFFFFB8', circle: '#FFFFFF1A', hint: '#FFFFFFE0' }

interface Props {
  data: AnyOrder
  orderRoleType: OrderRole
  /** Code of the enterprise that looks. */
  merchantCode?: string
}

const countsDown = ({ status, dueTime }: AnyOrder): boolean =>
  status === orderStatus.unpaid || (status === orderStatus.paid && Boolean(dueTime))

/** How far the next card reaches over the banner. */
export const BANNER_OVERLAP = w1(22)

/** Where an order stands, on top of its detail. */
export function OrderStatusBanner({ data, orderRoleType, merchantCode = '' }: Props) {
  // The texts hold the time that is left, so each second renders them anew.
  const [, setNow] = useState(0)
  useEveryInView(countsDown(data) ? 1000 : null, () => setNow(Date.now()))

  const Icon = stateIcon(data)
  const { orderStatusStr, orderSubStatusStr } = bannerTexts({ data, merchantCode, orderRoleType })
  return (
    <View style={styles.banner}>
      <GradientGround from={colors.main} to={bannerColors.end} />
      <View style={styles.circle} />
      <View style={styles.icon}>
        <Icon size={w1(46)} color={bannerColors.icon} strokeWidth={1.4} />
      </View>
      <AppText style={styles.status}>{orderStatusStr}</AppText>
      {Boolean(orderSubStatusStr) && <AppText style={styles.hint}>{orderSubStatusStr}</AppText>}
    </View>
  )
}

const styles = StyleSheet.create({
  banner: {
    minHeight: w1(96),
    gap: w1(6),
    paddingTop: w1(10),
    paddingHorizontal: w1(20),
    paddingBottom: BANNER_OVERLAP + w1(16),
    overflow: 'hidden',
  },
  circle: {
    position: 'absolute',
    right: -w1(4),
    top: w1(4),
    width: w1(104),
    height: w1(104),
    borderRadius: w1(52),
    backgroundColor: bannerColors.circle,
  },
  icon: { position: 'absolute', right: w1(26), top: w1(14) },
  status: { fontSize: 22, fontWeight: '700', color: colors.onMain },
  hint: { maxWidth: w1(270), fontSize: 12, color: bannerColors.hint },
})
