import LayoutGrid from 'lucide-react-native/icons/layout-grid'
import Newspaper from 'lucide-react-native/icons/newspaper'
import Phone from 'lucide-react-native/icons/phone'
import Radio from 'lucide-react-native/icons/radio'
import Share2 from 'lucide-react-native/icons/share-2'
import ShoppingBag from 'lucide-react-native/icons/shopping-bag'
import Star from 'lucide-react-native/icons/star'
import Store from 'lucide-react-native/icons/store'
import type { ComponentType } from 'react'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { colors } from '../../../component/theme'
import type { CardVisitor } from '../../../core/calls/cardHolder'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useFocus } from '../../../core/hooks/useFocus'
import { useScreen } from '../../../core/hooks/useScreen'
import type { Capturable } from '../../../core/native/types'
import { openView } from '../../../core/routing/open'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import type { RouteName } from '../../../core/types/navigation'
import { type CardPage, OWN_CARD_CHANGES, useCardPage } from '../CardPage'
import { cardService } from '../cardApi'
import { hasEnterprise } from '../cardFacts'
import { ShareCardView } from '../greeting/GreetingFaces'
import { CardLayers } from '../layers/CardLayers'
import { EditMenu } from '../layers/EditMenu'
import { PreviewBar } from '../layers/PreviewBar'
import type { CardParams } from '../params'
import { IconRow } from '../parts/IconRow'
import { MiniProgramButton } from '../parts/marks'
import { GoodsStrips, type Strip } from './GoodsStrips'

/** The ground behind a video. */
export const stageColor = '#111114'

/** The props of the component that draws the video or the posters. */
export interface MediaBodyProps {
  page: CardPage
  card: ClerkCard
  browList: CardVisitor[]
  paused: boolean
  setPaused: (paused: boolean) => void
}

interface Props {
  params: CardParams
  isPoster: boolean
  sceneRouteName: RouteName
  errorText: string
  /** The address of the picture that goes with a share. */
  coverOf: (card: ClerkCard) => string | undefined
  Body: ComponentType<MediaBodyProps>
}

/**
 * A video card or a poster card; `Body` draws the video or the posters. When the screen was opened with an
 * id alone, it reports less of the visit.
 */
export function MediaCardPage({ params, isPoster, sceneRouteName, errorText, coverOf, Body }: Props) {
  const { isPreLook, data } = params
  const [{ card, status, follow, panel, scrolls }, page] = useCardPage(params)
  const screen = useScreen()
  const snapshot = useRef<Capturable>(null)
  const [browList, setBrowList] = useState<CardVisitor[]>([])
  const [strip, setStrip] = useState<Strip>(null)
  /** How many goods the strips hold. Undefined while nobody knows. */
  const [goodsCount, setGoodsCount] = useState<number>()
  const [paused, setPaused] = useState(false)
  /** The owner's own words: the title of a share. */
  const [blessing, setBlessing] = useState('')

  const load = async (isEdited?: boolean) => {
    const loaded = await page.load(isEdited)
    if (!loaded || isPreLook) return
    page.checkFollow(isPoster && Boolean(data))
    const [visitors, words] = await Promise.all([
      cardService.clerk_brow_records(loaded.id),
      isPoster ? (loaded.signature ?? '') : page.loadBlessing(),
    ])
    if (visitors.success) setBrowList(visitors.data)
    setBlessing(words)
  }
  useMount(() => {
    page.recordVisit(data ?? {}, { browses: !isPoster })
    load()
  })
  useListen('MerchantClerkEdit', () => card && !isPreLook && load(true))
  useListen(OWN_CARD_CHANGES, () => page.isOwn && page.load())
  // Who looks decides what he sees, and whether he has collected the card.
  useListen('onLoginSuccess', () => screen.whenOnTop(() => load()))
  // Also before the card has loaded, so that no video starts under another screen.
  useFocus(undefined, () => setPaused(true))

  const flip = (chosen: Strip) =>
    goodsCount === 0 ? toast('该商家没有发布商品') : setStrip(strip === chosen ? null : chosen)

  const goodsLoaded = (count?: number) => {
    if (count === 0) setStrip(null)
    else if (count && isPoster && !goodsCount && !isPreLook) setStrip(now => now ?? 'rows')
    setGoodsCount(count)
  }

  const showGoods = () => {
    page.set({ panel: 'goods' })
    setStrip(null)
    setPaused(true)
  }

  const showNews = () => {
    showGoods()
    const { merchantCode: code } = page.card
    if (hasEnterprise(page.card))
      openView('GuideRealEstate', { code, defSelectPageName: 'news', fromClerkStyle: true })
  }

  const watchLive = () => {
    setPaused(true)
    page.openLive()
  }

  const actions = (
    <IconRow
      color={isPoster ? colors.text : colors.onMain}
      entries={[
        {
          label: '商品',
          Icon: ShoppingBag,
          guard: 300,
          isActive: strip === 'rows',
          onPress: () => flip('rows'),
        },
        {
          label: '橱窗',
          Icon: LayoutGrid,
          guard: 300,
          isActive: strip === 'tiles',
          onPress: () => flip('tiles'),
        },
        { label: '商城', Icon: Store, onPress: showGoods },
        { label: '动态', Icon: Newspaper, onPress: showNews },
        !page.isOwn && {
          label: follow ? '已收藏' : '收藏',
          Icon: Star,
          isActive: follow,
          onPress: page.toggleFollow,
        },
        { label: '联系', Icon: Phone, onPress: page.contact },
        { label: '分享', Icon: Share2, onPress: () => page.shareView(snapshot, blessing, true) },
        card?.live === 1 && { label: '直播', Icon: Radio, needsLogin: true, onPress: watchLive },
      ]}
    />
  )

  return (
    <Page
      back={!card}
      status={status}
      onRetry={() => load()}
      stateProps={{ errorText, loadingHint: '' }}
      scroll={false}
    >
      {card && (
        <>
          <ShareCardView view={snapshot} card={card} cover={coverOf(card)} />
          <View style={styles.body}>
            <Body page={page} card={card} browList={browList} paused={paused} setPaused={setPaused} />
            <GoodsStrips
              card={card}
              strip={strip}
              pages={Boolean(data)}
              scrolls={scrolls}
              onLoaded={goodsLoaded}
              onClose={() => setStrip(null)}
              onPressShare={page.shareGoods}
            />
          </View>
          {isPreLook ? (
            <PreviewBar page={page} />
          ) : (
            <>
              <View style={{ backgroundColor: isPoster ? colors.surface : stageColor }}>{actions}</View>
              <MiniProgramButton data={card} />
            </>
          )}
          {panel === 'menu' && <EditMenu page={page} sentiment={isPoster ? '' : blessing} />}
          <CardLayers page={page} sceneRouteName={sceneRouteName} />
        </>
      )}
    </Page>
  )
}

const styles = StyleSheet.create({ body: { flex: 1, overflow: 'hidden' } })
