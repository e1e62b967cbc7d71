import { type ReactNode, useRef, useState } from 'react'
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type ScrollView,
  StyleSheet,
  View,
} from 'react-native'
import { type HomeHeaderHandle, MerchantHomeHeader } from '../../component/bars/MerchantHomeHeader'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import type { PageState } from '../../component/states/multiStateConfig'
import { openChat } from '../../core/routing/chat'
import { exit, openView } from '../../core/routing/open'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { toast } from '../../core/toast'
import type { HouseType } from '../../core/types/estate'
import type { GoodsEvent } from '../../core/types/goods'
import { ON_SHELF } from '../../core/types/source'
import type { Pausable } from '../../product/detail/ProductMediaHeader'
import { LatestNewsCard } from '../blocks/EntryCards'
import { EstateImageSwiper } from '../blocks/EstateImageSwiper'
import { ProjectBlocks } from '../blocks/ProjectBlocks'
import { contactsOf, ProjectContactsButton } from '../blocks/ProjectContactsButton'
import { projectMedia } from '../estateMedia'
import { EstateGoodBottomBar } from './EstateGoodBottomBar'
import { EstateGoodSummaryCard } from './EstateGoodSummaryCard'

interface Props {
  event: GoodsEvent
  status: PageState
  isCollected: boolean
  onCollect: () => void
  onShare: () => void
  onHouseType: (houseType: HouseType) => void
  /** The form that orders the goods. */
  children: ReactNode
}

/** The page of real-estate goods: media, project and buyer form, between a fading title bar and the bottom bar. */
export function EstateGoodPage({
  event,
  status,
  isCollected,
  onCollect,
  onShare,
  onHouseType,
  children,
}: Props) {
  const { product, merchant, storeCode: code } = event
  const attach = product?.orderRealEstateAttach
  const [showsBar, setShowsBar] = useState(true)
  const [showsContacts, setShowsContacts] = useState(true)
  const media = useRef<Pausable>(null)
  const header = useRef<HomeHeaderHandle>(null)
  const scroller = useRef<ScrollView>(null)
  const formTop = useRef(Number.POSITIVE_INFINITY)

  const pause = () => media.current?.pause()

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset
    const { height } = nativeEvent.layoutMeasurement
    const isNearEnd = y + height + 150 >= nativeEvent.contentSize.height
    header.current?.follow(y, isNearEnd ? 1 : 0)
    if (y > height) pause()
    setShowsBar(!isNearEnd && y <= formTop.current - w1(350))
    setShowsContacts(!isNearEnd)
  }

  const scrollToForm = () => scroller.current?.scrollToEnd({ animated: true })

  const share = () => {
    if (event.status !== ON_SHELF) return toast('该商品已失效，暂不支持分享')
    // The next scroll shows the bar again.
    setShowsBar(false)
    onShare()
  }

  return (
    <View style={styles.screen}>
      <Page status={status} scrollProps={{ ref: scroller, scrollEventThrottle: 16, onScroll }}>
        <View
          style={styles.blocks}
          onLayout={({ nativeEvent }) => {
            formTop.current = nativeEvent.layout.height
          }}
        >
          <View>
            <EstateImageSwiper ref={media} media={projectMedia(product?.fileJson, attach)} />
            <EstateGoodSummaryCard data={event} onShare={share} />
          </View>
          {attach && (
            <ProjectBlocks data={attach} title={event.title} onHouseType={onHouseType} onLeave={pause} />
          )}
          <LatestNewsCard onPress={() => openView('MerchantExhibition', { code })} />
        </View>
        {children}
      </Page>
      <MerchantHomeHeader
        ref={header}
        menusList={['商品详情', '支付']}
        switchItem={index => (index ? scrollToForm() : scroller.current?.scrollTo({ y: 0, animated: true }))}
        handleShare={share}
        onBack={exit}
      />
      {showsBar && (
        <EstateGoodBottomBar
          isCollected={isCollected}
          isGrey={event.status !== ON_SHELF}
          onMerchant={() => touchRouterWechat(code, 'home', { code, userId: merchant?.userId })}
          onChat={() => openChat(merchant?.userId)}
          onCollect={onCollect}
          onPay={scrollToForm}
        />
      )}
      {showsContacts && <ProjectContactsButton {...contactsOf(merchant)} />}
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 }, blocks: { gap: w1(12) } })
