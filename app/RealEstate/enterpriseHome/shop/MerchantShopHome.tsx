import { useRef, useState } from 'react'
import { View } from 'react-native'
import { type HomeHeaderHandle, homeHeaderHeight } from '../../../component/bars/MerchantHomeHeader'
import { w1 } from '../../../component/screenScale'
import { GoodsSharePanel } from '../../../component/shareModule/GoodsSharePanel'
import { TopTabBar } from '../../../component/tabs/TopTabBar'
import { collectApi } from '../../../core/favourites'
import { endVisit, followVisit, homeVisit } from '../../../core/followVisit'
import { useChange, useListen, useMount, useUnmount } from '../../../core/hooks/lifetime'
import { useUser } from '../../../core/hooks/useData'
import { useReturn } from '../../../core/hooks/useReturn'
import { screenSize } from '../../../core/native/screenSize'
import { exit, openView } from '../../../core/routing/open'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { GoodsEvent } from '../../../core/types/goods'
import { FEE_PAID } from '../../../core/types/pushes'
import { staffRole } from '../../../core/utils/staffRole'
import { GoodsSkeleton } from '../../../home/feeds/FeedSkeletons'
import { CYList, type CYListHandle } from '../../../large_list/CYList'
import { RedEnvelopeHost } from '../../../message/redEnvelope/RedEnvelopeHost'
import { GoodsCell } from '../../../pages/merchantDragonList/GoodsCell'
import { GRID_CARD, GRID_SIDES, renderNoRows } from '../../../pages/merchantDragonList/GoodsWaterfall'
import { LiveAndVipCard } from '../blocks/LiveAndVipCard'
import { NewsSkeleton, renderPost } from '../homeNews'
import type { TemplateProps } from '../homeParams'
import { shareRefusal } from '../homeRules'
import { merchantHomeApi } from '../merchantHomeApi'
import { AlbumCarousel } from './AlbumCarousel'
import { MerchantInfoPanel } from './MerchantInfoPanel'
import { ShopChips } from './ShopChips'
import { ShopHomeTitleBar } from './ShopHomeTitleBar'
import { ShopSharing, sharedPicture } from './ShopSharing'
import { useShopFacts } from './useShopFacts'
import { type ShopRow, useShopRows } from './useShopRows'

const isGoods = (row: ShopRow): row is GoodsEvent => 'onshelfCode' in row

/** The home of a shop: album and facts, then its goods or its news. */
export function MerchantShopHome(props: TemplateProps) {
  const { code, userId, userCode, merchantInfo, origin = {}, fromClerkStyle, reloadRecord, setRecord } = props
  const { merchant } = merchantInfo
  const user = useUser()
  const role = user ? staffRole(merchantInfo.role) : -1
  const { followers, hasMembers, hasPosterGoods, loadFacts, loadFollowers } = useShopFacts(code)
  const rows = useShopRows({ ...props, isStaff: role >= 0 })
  const { merchantStatus, tabs, query, choose } = rows
  const [isSharing, setSharing] = useState(false)
  const [sharedGoods, setSharedGoods] = useState<GoodsEvent | null>(null)
  const [bannerHeight, setBannerHeight] = useState(0)
  const list = useRef<CYListHandle<ShopRow>>(null)
  const titleBar = useRef<HomeHeaderHandle>(null)
  const offset = useRef(0)
  const shrinkHeight = Math.max(0, bannerHeight - homeHeaderHeight())
  const isNews = query.tab === 'news'

  const load = () => {
    // First, because the goods wait for it: a phone has only five requests under way at a time.
    rows.loadTabs()
    loadFacts()
    merchantHomeApi.bizUserMerchantVisit(code)
    followVisit('merchant', origin, homeVisit(code, userCode))
  }
  useMount(load)
  useUnmount(endVisit)

  /** Counts the reloads of the record. What depends on it is loaded once the new record has been rendered. */
  const [reloads, setReloads] = useState(0)
  useChange(reloads, () => {
    load()
    list.current?.reload()
  })
  const reloadAll = async () => {
    await reloadRecord()
    setReloads(count => count + 1)
  }
  useListen('exhibitionNewEvent', reloadAll)
  useListen(FEE_PAID, reloadAll)
  useListen('FocusStore', reloadAll)
  useListen('onLoginSuccess', reloadAll)
  useReturn(loadFollowers)

  const reloadList = () => {
    list.current?.initRequestNetworkData(true)
    if (offset.current > shrinkHeight) list.current?.scrollTo(0, shrinkHeight)
  }
  useChange(query, reloadList)
  useListen('merchantNewReLoad', () => {
    rows.loadChips()
    if (isNews) list.current?.reload()
  })
  useListen('merchantNewDel', id =>
    list.current?.setData(list.current.getData().filter(row => isGoods(row) || row.id !== id)),
  )

  /** Counts the pulls. With each, the blocks that load by themselves do so again. */
  const [pulls, setPulls] = useState(0)
  /** Loads everything anew if the tabs could not be loaded. */
  const refresh = () => {
    setPulls(count => count + 1)
    if (rows.isUnsure || !tabs.length) return reloadAll()
    reloadRecord()
    loadFacts()
    rows.loadChips()
  }

  const toggleFollow = async () => {
    const isFollowed = merchant.isFavorites === 1
    const change = isFollowed ? collectApi.cancelCollect : collectApi.addToMyCollect
    const { success } = await change({ contentCode: code, type: 'company' })
    if (success) {
      toast(isFollowed ? '已取消关注' : '关注成功')
      setRecord({ ...merchantInfo, merchant: { ...merchant, isFavorites: isFollowed ? 0 : 1 } })
    }
    reloadRecord()
    loadFollowers()
  }

  const share = () => {
    if (!d.user) return openView('Login')
    const refusal = shareRefusal(merchant, sharedPicture(merchant))
    if (refusal) toast(refusal)
    else setSharing(true)
  }

  const renderRow = (row: ShopRow, index: number) =>
    isGoods(row) ? (
      <GoodsCell data={row} index={index} width={GRID_CARD} onShare={setSharedGoods} />
    ) : (
      renderPost(row)
    )

  const renderHeader = () => (
    <View onLayout={({ nativeEvent }) => setBannerHeight(nativeEvent.layout.height)}>
      <AlbumCarousel data={merchant} height={w1(260)} />
      <MerchantInfoPanel
        record={merchantInfo}
        followers={followers}
        isFollowed={merchant.isFavorites === 1}
        onFollow={toggleFollow}
        pulls={pulls}
      >
        <LiveAndVipCard
          data={merchant}
          merchantStatus={merchantStatus}
          hasMembers={hasMembers}
          pulls={pulls}
          returnToTheStudio={props.isLiveStatus ? props.returnToTheStudio : undefined}
        />
      </MerchantInfoPanel>
      {!fromClerkStyle && query.tab && tabs.length > 0 && (
        <TopTabBar
          tabs={tabs}
          selected={query.tab}
          onSelect={tab => tab !== query.tab && choose({ tab })}
          fontSize={16}
        />
      )}
    </View>
  )

  return (
    <>
      <CYList<ShopRow>
        ref={list}
        type="waterfallList"
        loadPage={rows.loadPage}
        renderItem={renderRow}
        renderHeader={renderHeader}
        stickyContent={() => <ShopChips code={code} isStaff={role >= 0} rows={rows} />}
        shrinkHeight={shrinkHeight}
        numColumns={isNews ? 1 : 2}
        itemOfferLeft={isNews ? 0 : GRID_SIDES}
        skeletons={[isNews ? NewsSkeleton : GoodsSkeleton]}
        isLoadingContent={!query.tab}
        waterfallListRenderEmpty={renderNoRows}
        renderEmptyHeight={screenSize().height * 0.85}
        onRefreshCallBackFunction={refresh}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.y
          titleBar.current?.follow(offset.current)
        }}
        isShowOffset
      />
      <ShopHomeTitleBar ref={titleBar} data={merchant} onBack={exit} onPressShare={share} />
      {isSharing && (
        <ShopSharing
          data={merchant}
          userId={userId}
          hasGoods={Boolean(merchantStatus?.event) && hasPosterGoods}
          onClose={() => setSharing(false)}
        />
      )}
      <GoodsSharePanel
        goods={sharedGoods}
        isStaff={role}
        goBackKey="BusinessHomePage"
        onClose={() => setSharedGoods(null)}
      />
      <RedEnvelopeHost messageData={props.messageData} floating />
    </>
  )
}
