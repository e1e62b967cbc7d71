import { StyleSheet, View } from 'react-native'
import { ScrollContainer } from '../component/layout/ScrollContainer'
import { w1 } from '../component/screenScale'
import { EmptyView } from '../component/states/EmptyView'
import { SkeletonCards } from '../component/states/Skeleton'
import { AppText } from '../component/text/AppText'
import { colors, type } from '../component/theme'
import { orders } from '../core/orders'
import { radarCollect } from '../core/radar'
import { openRoom } from '../core/routing/liveRoom'
import { touchRouterWechat } from '../core/routing/wechatRoute'
import { d } from '../core/state'
import type { Enterprise } from '../core/types/enterprise'
import type { LiveRoomEntry } from '../core/types/live'
import { MerchantListItem } from '../home/feeds/MerchantListItem'
import { MerchantRankItem } from '../pages/myFavorite/MerchantRankItem'
import { BaseScreen } from '../shell/BaseScreen'
import { PaidHeader } from './paid/PaidHeader'

export interface EventOrderPaySuccessParams {
  /** The paid order: its code, or a record with it. */
  data?: string | { code?: string } | object[]
  /** Several orders were paid: there is no one detail to open. */
  noDetail?: boolean
  /** Tag of the goods, for what the buyer may like next. */
  tagCode?: string
  /** The seller. */
  merchantCode?: string | null
  /** How the buyer came to the goods. */
  scene?: string
  sceneDT?: string
  typeCode?: string
  go_back_key?: string
}

interface State {
  merchants: Enterprise[]
  /** Null until they have been asked for. */
  rooms: LiveRoomEntry[] | null
}

const openHome = ({ code, userId }: Enterprise) => touchRouterWechat(code, 'home', { userId, code })

/** After the payment of an order, with what else there is to see. */
export default class EventOrderPaySuccess extends BaseScreen<EventOrderPaySuccessParams, State> {
  state: State = { merchants: [], rooms: null }

  componentDidMount() {
    this.suggest()
    this.report()
  }

  private get orderCode(): string {
    const { data = '' } = this.params
    return typeof data === 'string' ? data : ((data as { code?: string }).code ?? '')
  }

  private async suggest() {
    const { tagCode } = this.params
    const tags = tagCode ? { tagCodes: JSON.stringify([tagCode]) } : {}
    orders.guessMerchants({ size: 1, ...tags }, (_status, _code, _message, merchants) =>
      this.setState({ merchants: merchants ?? [] }),
    )
    const { data: rooms } = await orders.guessChatRooms({ size: 6 })
    this.setState({ rooms: rooms ?? [] })
  }

  private rooms() {
    const { rooms } = this.state
    if (!rooms) return <SkeletonCards count={4} />
    if (!rooms.length) return <EmptyView noticeString="暂无直播推荐" height={w1(220)} />
    return (
      <View style={styles.rooms}>
        {rooms.map(room => (
          <MerchantListItem key={room.id} data={room} onPress={openRoom} />
        ))}
      </View>
    )
  }

  /** Tells the seller's radar how this buyer came. */
  private report() {
    const { merchantCode, scene, sceneDT = '0' } = this.params
    if (!merchantCode || !d.user?.id) return
    radarCollect.getOfCurrentRadar('orderType', {
      merchantCode,
      userId: d.user.id,
      sceneType: scene || 'APP',
      sceneDT,
      orderCode: this.orderCode,
    })
  }

  private actions() {
    const home = { text: '返回首页', onPress: () => this.popHomeTab('MainHome') }
    if (this.params.noDetail) return [home]
    const openDetail = () =>
      this.orderCode && this.openView('CustomerOrderDetail', { orderCode: this.orderCode })
    return [home, { text: '订单详情', onPress: openDetail }]
  }

  renderContentView() {
    const { merchants } = this.state
    return (
      <View style={styles.screen}>
        <PaidHeader onBack={this.exitView} actions={this.actions()} />
        <ScrollContainer contentContainerStyle={styles.content}>
          {merchants.length > 0 && (
            <>
              <AppText style={styles.heading}>推荐企业</AppText>
              <MerchantRankItem rankType="local" data={merchants[0]} onPress={openHome} />
            </>
          )}
          <AppText style={styles.heading}>直播推荐</AppText>
          {this.rooms()}
        </ScrollContainer>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  content: { alignItems: 'center', paddingBottom: w1(24) },
  heading: { ...type.title, width: w1(343), marginTop: w1(20), marginBottom: w1(10) },
  rooms: { width: w1(343), flexDirection: 'row', flexWrap: 'wrap', gap: w1(7) },
})
