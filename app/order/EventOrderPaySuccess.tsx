import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ScrollContainer } from '../component/layout/ScrollContainer'
import { w1 } from '../component/screenScale'
import { EmptyView } from '../component/states/EmptyView'
import { emptyTypes } from '../component/states/emptyTypes'
import { AppText } from '../component/text/AppText'
import { colors, type } from '../component/theme'
import { useMount } from '../core/hooks/lifetime'
import { useAnswer } from '../core/hooks/useAnswer'
import { useScreen } from '../core/hooks/useScreen'
import { orders } from '../core/orders'
import { radarCollect } from '../core/radar'
import { popHome } from '../core/routing/leaveTo'
import { openRoom } from '../core/routing/liveRoom'
import { openView } from '../core/routing/open'
import { touchRouterWechat } from '../core/routing/wechatRoute'
import { d } from '../core/state'
import type { Enterprise } from '../core/types/enterprise'
import { RoomSkeleton } from '../home/feeds/FeedSkeletons'
import { MerchantListItem } from '../home/feeds/MerchantListItem'
import { MerchantRankItem } from '../pages/myFavorite/MerchantRankItem'
import { PaidHeader } from './paid/PaidHeader'

export interface EventOrderPaySuccessParams {
  /** The paid order: its code, or a record with it. */
  data?: string | { code?: string } | object[]
  /** Several orders were paid: there is no one detail to open. */
  noDetail?: boolean
  /** Tag of the goods, for what the buyer may like next. */
  tagCode?: string
  /** Code of the enterprise that has sold the goods. */
  merchantCode?: string | null
  /** How the buyer came to the goods. */
  scene?: string
  sceneDT?: string
  typeCode?: string
  go_back_key?: string
}

const openHome = ({ code, userId }: Enterprise) => touchRouterWechat(code, 'home', { userId, code })

/** Live rooms and goods that the buyer may like next. */
function useSuggestions(tagCode?: string) {
  const [merchants, setMerchants] = useState<Enterprise[]>([])
  const rooms = useAnswer(() => orders.guessChatRooms({ size: 6 }))
  useMount(() => {
    const tags = tagCode ? { tagCodes: JSON.stringify([tagCode]) } : {}
    orders
      .guessMerchants({ size: 1, ...tags })
      .then(({ success, data }) => success && setMerchants(data ?? []))
  })
  return { merchants, rooms }
}

function Rooms({ status, data: rooms, reload }: ReturnType<typeof useSuggestions>['rooms']) {
  if (status === 'init')
    return (
      <View style={styles.loading}>
        <RoomSkeleton />
      </View>
    )
  if (status === 'error')
    return <EmptyView emptyType={emptyTypes.ERROR_NETWORK} callBack={reload} height={w1(220)} />
  if (!rooms?.length) return <EmptyView noticeString="暂无直播推荐" height={w1(220)} />
  return (
    <View style={styles.rooms}>
      {rooms.map(room => (
        <MerchantListItem key={room.id} data={room} onPress={openRoom} />
      ))}
    </View>
  )
}

/** After the payment of an order, with what else there is to see. */
export default function EventOrderPaySuccess({
  data = '',
  noDetail,
  tagCode,
  merchantCode,
  scene,
  sceneDT = '0',
}: EventOrderPaySuccessParams) {
  const { exitView } = useScreen()
  const { merchants, rooms } = useSuggestions(tagCode)
  const orderCode = typeof data === 'string' ? data : ((data as { code?: string }).code ?? '')

  // Tells the seller's radar how this buyer came.
  useMount(() => {
    if (!merchantCode || !d.user?.id) return
    const { id: userId } = d.user
    const visit = { merchantCode, userId, sceneType: scene || 'APP', sceneDT, orderCode }
    radarCollect.getOfCurrentRadar('orderType', visit)
  })

  const home = { text: '返回首页', onPress: popHome }
  const detail = {
    text: '订单详情',
    onPress: () => orderCode && openView('CustomerOrderDetail', { orderCode }),
  }
  return (
    <View style={styles.screen}>
      <PaidHeader onBack={exitView} actions={noDetail ? [home] : [home, detail]} />
      <ScrollContainer contentContainerStyle={styles.content}>
        {merchants.length > 0 && (
          <>
            <AppText style={styles.heading}>推荐企业</AppText>
            <MerchantRankItem rankType="local" data={merchants[0]} onPress={openHome} />
          </>
        )}
        <AppText style={styles.heading}>直播推荐</AppText>
        <Rooms {...rooms} />
      </ScrollContainer>
    </View>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  content: { alignItems: 'center', paddingBottom: w1(24) },
  heading: { ...type.title, width: w1(343), marginTop: w1(20), marginBottom: w1(10) },
  loading: { width: w1(343) },
  rooms: { width: w1(343), flexDirection: 'row', flexWrap: 'wrap', gap: w1(7) },
})
