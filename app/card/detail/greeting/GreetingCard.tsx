import Phone from 'lucide-react-native/icons/phone'
import Radio from 'lucide-react-native/icons/radio'
import RefreshCw from 'lucide-react-native/icons/refresh-cw'
import Share2 from 'lucide-react-native/icons/share-2'
import ShoppingBag from 'lucide-react-native/icons/shopping-bag'
import Star from 'lucide-react-native/icons/star'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../../component/bars/StatusBarView'
import { MusicButton, type MusicButtonHandle } from '../../../component/buttons/MusicButton'
import { Press } from '../../../component/buttons/Press'
import { Page } from '../../../component/layout/Page'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { gated } from '../../../component/states/LoginGate'
import { colors, pageMargin, radius } from '../../../component/theme'
import { useAppState, useListen, useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { playMusic } from '../../../core/native/music'
import { screenSize } from '../../../core/native/screenSize'
import type { Capturable, Music } from '../../../core/native/types'
import { exit } from '../../../core/routing/open'
import { toast } from '../../../core/toast'
import { toSource, toUrl } from '../../../core/utils/mediaAddress'
import { OWN_CARD_CHANGES, useCardPage } from '../CardPage'
import { cardService } from '../cardApi'
import { hasEnterprise } from '../cardFacts'
import { CardLayers } from '../layers/CardLayers'
import { EditMenu } from '../layers/EditMenu'
import { PreviewBar } from '../layers/PreviewBar'
import type { CardParams } from '../params'
import { CardTitleBar, titleBarHeight } from '../parts/CardTitleBar'
import { IconRow } from '../parts/IconRow'
import { MiniProgramButton } from '../parts/marks'
import { GreetingBody, GreetingPortrait, ShareCardView } from './GreetingFaces'
import { greetingColors } from './greetingColors'

const HALF_A_TURN = 500

/**
 * The music of a card with its button. It plays until the user stops it, the app goes to the background, or
 * the screen unmounts.
 */
function useCardMusic() {
  const { hold } = useScreen()
  const music = useRef<Music>(undefined)
  const [isPlaying, setIsPlaying] = useState(false)
  const disc = useRef<MusicButtonHandle>(null)

  const start = (address: string) => {
    if (music.current) return
    music.current = playMusic(address)
    setIsPlaying(true)
    hold(music.current.release)
  }

  const setPlaying = (plays: boolean) => {
    if (!music.current) return
    setIsPlaying(plays)
    music.current[plays ? 'resume' : 'pause']()
    disc.current?.[plays ? 'play' : 'stop']()
  }

  useAppState('background', () => setPlaying(false))
  return { disc, isPlaying, start, stop: () => setPlaying(false), toggle: () => setPlaying(!isPlaying) }
}

/** A card in the greeting style, with a cover that turns and music. */
export default gated(function GreetingCard(params: CardParams) {
  const { isPreLook } = params
  const { after } = useScreen()
  const [{ card, status, panel }, page] = useCardPage(params, { leavesOnFailure: true })
  const snapshot = useRef<Capturable>(null)
  const music = useCardMusic()
  /** The greeting that this phone has kept. The card's own may be newer. */
  const [keptBlessing, setKeptBlessing] = useState('')
  const blessing = card?.blessing || keptBlessing
  const [showsCover, setShowsCover] = useState(true)
  const [turns, setTurns] = useState(0)

  const loadBlessing = async () => setKeptBlessing(await page.loadBlessing())

  useMount(async () => {
    const loaded = await page.load()
    if (!loaded) return
    loadBlessing()
    // The platform gets this request for the greeting cards of enterprises. Nothing here shows its answer.
    if (hasEnterprise(loaded))
      cardService.internalRewardEventPage({ storeCode: loaded.merchantCode, pageIndex: 1, pageLimit: 1 })
    page.recordVisit(loaded)
    if (loaded.bgmUrl) music.start(toUrl(loaded.bgmUrl))
  })

  // Another screen has saved the card. That counts as no new visit, and the music plays on.
  useListen('MerchantClerkEdit', () => {
    if (!card || isPreLook) return
    loadBlessing()
    page.load(true)
  })
  useListen(OWN_CARD_CHANGES, () => page.isOwn && page.load())

  const turn = () => {
    setTurns(turns + 1)
    after(HALF_A_TURN, () => setShowsCover(now => !now))
  }

  const showGoods = () => {
    if (!hasEnterprise(page.card)) return
    music.stop()
    page.set({ panel: 'goods' })
  }

  const watchLive = () => {
    music.stop()
    page.openLive()
  }

  const unlessPreview = (run: () => unknown) => () => void (isPreLook || run())
  const actions = [
    page.isOwn && {
      label: '收藏',
      Icon: Star,
      onPress: unlessPreview(() => toast('不能收藏自己的名片哦')),
    },
    { label: '翻转', Icon: RefreshCw, isActive: !showsCover, onPress: turn },
    { label: '联系', Icon: Phone, onPress: unlessPreview(page.contact) },
    {
      label: '分享',
      Icon: Share2,
      onPress: unlessPreview(() => page.shareView(snapshot, blessing, false)),
    },
    { label: '商品', Icon: ShoppingBag, onPress: unlessPreview(showGoods) },
    card?.live === 1 && { label: '直播', Icon: Radio, onPress: unlessPreview(watchLive) },
  ]
  return (
    <Page back={!card} status={status} scroll={false}>
      {card && (
        <>
          <ShareCardView view={snapshot} card={card} cover={card.imgUrl} />
          <View style={[StyleSheet.absoluteFill, styles.ground]}>
            {Boolean(card.bgskinUrl) && <NetImage source={toSource(card.bgskinUrl)} {...screenSize()} />}
          </View>
          <View style={styles.statusBar}>
            <StatusBarView isWhite />
          </View>
          <CardTitleBar white name="贺卡名片" onBack={exit} showList={page.onMore} />
          <View style={styles.stage}>
            <View style={styles.gap} />
            <GreetingPortrait card={card} />
            <View style={styles.gap} />
            <GreetingBody
              card={card}
              blessing={blessing}
              showsContacts={page.showsContacts}
              showsCover={showsCover}
              turns={turns}
            />
            <View style={styles.gap} />
            <Press accessibilityLabel="切换" onPress={turn} style={styles.pill}>
              <RefreshCw size={w1(16)} color={colors.onMain} />
            </Press>
            <View style={styles.gap} />
          </View>
          <View style={styles.buttons}>
            <IconRow entries={actions} />
          </View>
          {isPreLook && <PreviewBar page={page} />}
          {Boolean(card.bgmUrl) && (
            <View style={[styles.disc, { top: titleBarHeight() + w1(8) }]}>
              <MusicButton
                ref={music.disc}
                // In a preview a press leaves the music as it is, and so the disc.
                isP={isPreLook ? !music.isPlaying : music.isPlaying}
                onPress={unlessPreview(music.toggle)}
              />
            </View>
          )}
          {!isPreLook && <MiniProgramButton data={card} />}
          {panel === 'menu' && <EditMenu page={page} sentiment={blessing} />}
          <CardLayers page={page} sceneRouteName="GreetingCard" />
        </>
      )}
    </Page>
  )
})

const styles = StyleSheet.create({
  ground: { overflow: 'hidden', backgroundColor: greetingColors.ground },
  statusBar: { position: 'absolute', pointerEvents: 'none' },
  stage: { flex: 1, alignItems: 'center' },
  gap: { flexGrow: 1, minHeight: w1(4) },
  pill: {
    paddingHorizontal: w1(24),
    paddingVertical: w1(8),
    borderRadius: radius.pill,
    backgroundColor: colors.glass,
  },
  buttons: {
    margin: pageMargin,
    marginTop: 0,
    borderRadius: radius.card,
    backgroundColor: greetingColors.buttons,
  },
  disc: { position: 'absolute', right: w1(16) },
})
