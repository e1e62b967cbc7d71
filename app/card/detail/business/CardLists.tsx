import {
  type ReactElement,
  type Ref,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { type Animated, StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { TagChips } from '../../../component/tabs/TagChips'
import { TopTabBar, tabsOf } from '../../../component/tabs/TopTabBar'
import { colors } from '../../../component/theme'
import { CARD_NEWS_PER_PAGE } from '../../../core/calls/cardHolder'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useModel } from '../../../core/hooks/Model'
import { useEffectEvent } from '../../../core/hooks/useEffectEvent'
import { useReturn } from '../../../core/hooks/useReturn'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import type { CategoryCode } from '../../../core/types/category'
import type { GoodsEvent } from '../../../core/types/goods'
import type { NewsRecord } from '../../../core/types/news'
import { CYList, type CYListHandle } from '../../../large_list/CYList'
import { EmptyArea } from '../../../large_list/EmptyArea'
import { begin } from '../../../large_list/paging'
import type { CardPostChange } from '../../../merchantNews/newItem/kinds/kindProps'
import { NewsItem } from '../../../merchantNews/newItem/NewsItem'
import { cardApi } from '../cardApi'
import {
  type DEFAULT_MENU_NAMES,
  GOODS_PER_PAGE,
  isOwnCard,
  isOwnEnterprise,
  isRecruiterOf,
} from '../cardDetailHelpers'
import { isShowBottomMenue } from '../cardFacts'
import { CardGoodsTile } from '../goods/CardGoodsItems'
import { CategoryStrip } from '../goods/CardGoodsList'
import { itemHeight } from '../goods/commissions'
import { titleBarHeight } from '../parts/CardTitleBar'
import { CardRows } from './CardRows'
import type { CardLayout } from './cardLayout'
import type { NewsMenu } from './newsMenus'

type Row = (GoodsEvent | NewsRecord) & { height: number }

export interface CardListsHandle {
  /** Scrolls to the goods. */
  showGoods(): void
}

interface Props {
  ref?: Ref<CardListsHandle>
  card: ClerkCard
  layout: CardLayout
  names: typeof DEFAULT_MENU_NAMES
  /** The layout comes from the platform, not from the cache. The lists load only then. */
  isReady: boolean
  /** Loads the card again; only there when that has failed, and the lists wait for it. */
  onRetry?: () => void
  isPreLook?: boolean
  header: ReactElement
  /** The introduction of the person, which only the one-column layout shows. */
  intro: ReactElement
  bannerHeight: number
  introHeight: number
  scrolled: Animated.Value
  scrolls: boolean
  onBannerHeight: (height: number) => void
  onRefresh: () => void
  onShareGoods: (goods: GoodsEvent) => void
}

const TAB_BAR = w1(44)

interface CellProps {
  card: ClerkCard
  data: GoodsEvent
  onPressShare: (goods: GoodsEvent) => void
}

function GoodsCell({ card, data, onPressShare }: CellProps) {
  const height = itemHeight(data, card.role, isOwnCard(card) || isRecruiterOf(card))
  return (
    <View style={styles.cell}>
      <CardGoodsTile data={data} card={card} height={height} onPressShare={onPressShare} />
    </View>
  )
}

interface MenuProps {
  menus: NewsMenu[]
  type?: string
  onChange: (type?: string) => void
}

/** The kinds of news. It sticks under the title bar while the news scroll. */
function NewsMenuBar({ menus, type, onChange }: MenuProps) {
  const selected = menus.findIndex(menu => menu.type === type)
  return (
    <View style={styles.band}>
      <TagChips
        chips={menus.map(menu => ({ code: menu.type ?? null, name: menu.typeName }))}
        selected={Math.max(0, selected)}
        onSelect={place => onChange(menus[place].type)}
      />
    </View>
  )
}

/** The business card as one list: its header, then the enterprise's goods or news. */
export function CardLists({
  ref,
  card,
  layout,
  names,
  isReady,
  onRetry,
  isPreLook,
  header,
  intro,
  bannerHeight,
  introHeight,
  scrolled,
  scrolls,
  onBannerHeight,
  onRefresh,
  onShareGoods,
}: Props) {
  const list = useRef<CYListHandle<Row>>(null)
  const [{ typeList, categoryCode, newMenus, currentNewsType }, rows] = useModel(
    () => new CardRows(card, isReady),
  )
  const [tab, setTab] = useState(0)
  /** The column count of the tab that the user has chosen. Until then the layout's counts. */
  const [ownColumns, setOwnColumns] = useState<number>()
  const numColumns = ownColumns ?? layout.numColumns
  useLayoutEffect(() => {
    Object.assign(rows, { card, isReady, layout })
  })

  const reload = () => list.current?.reload()
  /** What another choice has found does not stand under this one. */
  const loadChoice = (isOther: boolean) => list.current?.initRequestNetworkData(isOther)

  const loadMenus = useEffectEvent(async () => {
    if (await rows.loadMenus()) list.current?.reload()
  })

  const refresh = () => {
    loadMenus()
    onRefresh()
  }

  useMount(loadMenus)
  useListen('切换名片企业', loadMenus)
  // The owner may have changed his posts, or their kinds.
  useReturn(() => {
    loadMenus()
    list.current?.follow()
  })
  /** The layout for which the lists were last loaded. */
  const shownLayout = useRef(isReady ? layout : null)
  useEffect(() => {
    if (!isReady || layout === shownLayout.current) return
    shownLayout.current = layout
    loadMenus()
    setTab(0)
    setOwnColumns(undefined)
    list.current?.switchTags(0)
    list.current?.initRequestNetworkData(true)
  }, [isReady, layout])

  const changeEventType = (code: CategoryCode) => {
    rows.set({ categoryCode: code })
    loadChoice(code !== categoryCode)
  }

  const changePost =
    (send: typeof cardApi.putTopInNews) =>
    async ({ data }: CardPostChange) => {
      if (data.syncId) return toast('该动态为总店同步过来的')
      await send({ id: data.id }).then(() => reload(), toast)
    }

  const renderGoods = (row: Row) => (
    <GoodsCell card={card} data={row as GoodsEvent} onPressShare={onShareGoods} />
  )

  const renderPost = (row: Row, place: number) => (
    <NewsItem
      data={row as NewsRecord}
      scene="clerk"
      sceneDT={card.id}
      bInClerkPage={isOwnEnterprise(card) && !isPreLook}
      newKey={place}
      onPressTop={changePost(cardApi.putTopInNews)}
      onPressClerkShow={changePost(cardApi.cancelShowNewInClerk)}
    />
  )

  const changeNewsType = (type?: string) => {
    rows.set({ currentNewsType: type })
    loadChoice(type !== currentNewsType)
  }

  const goods = {
    name: names.productName,
    num: 2,
    pageLimit: GOODS_PER_PAGE,
    requestNetworkData: rows.goodsPage,
    renderItem: renderGoods,
  }
  const news = {
    name: names.newsName,
    num: 1,
    pageLimit: CARD_NEWS_PER_PAGE,
    requestNetworkData: rows.newsPage,
    renderItem: renderPost,
  }
  const tabs = layout.menusSort === '1' ? [news, goods] : [goods, news]

  const selectTab = (chosen: number) => {
    const { num } = tabs[chosen]
    setTab(chosen)
    if (chosen === tab && num === numColumns) return
    setOwnColumns(num)
    list.current?.switchTags(chosen)
  }

  useImperativeHandle(ref, () => ({
    showGoods() {
      if (layout.hasProduct) selectTab(tabs.indexOf(goods))
      list.current?.scrollTo(0, bannerHeight - titleBarHeight() - (layout.hasProduct ? TAB_BAR : 0))
    },
  }))

  // The list gets the same element at each of its own renders, so a new page of rows does not render the
  // header again.
  const top = (
    <>
      <View onLayout={event => onBannerHeight(event.nativeEvent.layout.height)}>
        {header}
        {isReady && layout.hasProduct && (
          <TopTabBar
            tabs={tabsOf(tabs.map(one => one.name))}
            selected={tab}
            onSelect={selectTab}
            style={styles.tabs}
          />
        )}
      </View>
      {numColumns === 1 ? (
        <View style={layout.hasProduct && styles.intro}>{intro}</View>
      ) : (
        <CategoryStrip
          merchantCode={card.merchantCode}
          typeList={typeList}
          categoryCode={categoryCode}
          changeEventType={changeEventType}
        />
      )}
    </>
  )
  const hasLists = isReady && isShowBottomMenue(card.merchantCode, card.status)
  return (
    <CYList<Row>
      ref={list}
      type="waterfallList"
      numColumns={numColumns}
      itemOfferLeft={numColumns === 2 ? w1(10) : 0}
      renderHeader={() => top}
      stickyContent={
        numColumns === 1 && hasLists
          ? () => <NewsMenuBar menus={newMenus} type={currentNewsType} onChange={changeNewsType} />
          : undefined
      }
      shrinkHeight={Math.abs(
        bannerHeight + introHeight + (layout.hasProduct ? w1(12) : 0) - titleBarHeight(),
      )}
      stickContentShrinkHeight={0}
      isLoadingContent={!isReady && !onRetry}
      waterfallListRenderEmpty={
        onRetry && (() => <EmptyArea paging={{ ...begin(), failed: true }} onRetry={onRetry} />)
      }
      scrollEnabled={scrolls}
      onNativeContentOffsetExtract={{ y: scrolled }}
      onRefreshCallBackFunction={refresh}
    >
      {tabs}
    </CYList>
  )
}

const styles = StyleSheet.create({
  tabs: { height: TAB_BAR, backgroundColor: colors.surface },
  intro: { paddingTop: w1(12) },
  band: { paddingBottom: w1(6), backgroundColor: colors.page },
  cell: { justifyContent: 'flex-end', paddingBottom: w1(12) },
})
