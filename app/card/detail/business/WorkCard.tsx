import Contact from 'lucide-react-native/icons/contact'
import QrCode from 'lucide-react-native/icons/qr-code'
import Trash2 from 'lucide-react-native/icons/trash-2'
import { useRef, useState } from 'react'
import { Animated, Image, StyleSheet } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { colors } from '../../../component/theme'
import { useBackKey, useListen, useMount } from '../../../core/hooks/lifetime'
import { useModel } from '../../../core/hooks/Model'
import { useReturn } from '../../../core/hooks/useReturn'
import { useScreen } from '../../../core/hooks/useScreen'
import { toast } from '../../../core/toast'
import type { ImGroup } from '../../../core/types/groups'
import { UNKNOWN } from '../../../core/utils/money'
import { OWN_CARD_CHANGES, useCardPage } from '../CardPage'
import { hasEnterprise } from '../cardFacts'
import { CardLayers } from '../layers/CardLayers'
import { OwnerMenu } from '../layers/OwnerMenu'
import { PreviewBar } from '../layers/PreviewBar'
import { takePaperCard } from '../paper/takePaperCard'
import type { CardParams } from '../params'
import { CardSignatureEditor } from '../signature/CardSignatureEditor'
import type { Signature } from '../signature/Signature'
import { SignContextController } from '../signature/SignContextController'
import { CardIntroSection } from './CardIntroSection'
import { CardLists, type CardListsHandle } from './CardLists'
import { ClerkCardSnapshot } from './ClerkCardSnapshot'
import { EnterpriseGroupChooser } from './EnterpriseGroupChooser'
import { enterGroup } from './enterpriseEntries'
import { runCardAction } from './runCardAction'
import { StickyTitleBar } from './StickyTitleBar'
import { useCardShare } from './useCardShare'
import { WorkCardData } from './WorkCardData'
import { WorkCardHeader } from './WorkCardHeader'

/** People outside of the enterprise see "1-20" for a team up to this size, not its exact number. */
const SMALL_TEAM = 20

/** A card in the business style, and any card that is opened by its id. */
export default function WorkCard(params: CardParams) {
  const { isPreLook, currentTime } = params
  const screen = useScreen()
  const [{ card, status, hasFailed, follow, scrolls, panel }, page] = useCardPage(params, {
    deletedText: '名片已删除',
    deletedEvent: 'EnterPriseClerkDelete',
  })
  const [facts, data] = useModel(() => new WorkCardData(page, screen))
  const { merchantData, layout, isReady, teamSize = UNKNOWN, viewerRole } = facts
  const lists = useRef<CardListsHandle>(null)
  const signature = useRef<Signature>(null)
  const { snapshot, skinLoaded, openShare, share } = useCardShare(page, data, signature)
  const [scrolled] = useState(() => new Animated.Value(0))
  /** The enterprise's groups, while the viewer picks one. */
  const [groups, setGroups] = useState<ImGroup[]>([])
  /** Counts the pulls. With each, the blocks that load by themselves do so again. */
  const [pulls, setPulls] = useState(0)
  /** The photo of a printed card, while it is being read. */
  const [proImage, setProImage] = useState('')

  useMount(data.start)
  useListen('MerchantClerkEdit', () => !isPreLook && data.load(2))
  useListen(OWN_CARD_CHANGES, () => page.isOwn && data.load(true))
  // Who looks decides what he sees, and whether he has collected the card.
  useListen('onLoginSuccess', () => screen.whenOnTop(() => data.load(true)))
  // The owner may have accepted an application, or dismissed a partner.
  useReturn(() => card && hasEnterprise(card) && data.countTeam())

  const refresh = () => {
    data.load(true)
    signature.current?.load()
    setPulls(pulls + 1)
  }

  const asksBeforeLeaving = () => {
    const signContext = new SignContextController({ data: page.state.card })
    if (signContext.isChangedSignContext()) return false
    signContext.backHandle(screen.exitView)
    return true
  }
  useBackKey(asksBeforeLeaving)
  const leave = () => void (asksBeforeLeaving() || screen.exitView())

  const ways = {
    share,
    showGoods: () => (data.state.bannerHeight ? lists.current?.showGoods() : toast('数据加载中...')),
    takePaperCard: () => takePaperCard(setProImage),
    enterGroup: () =>
      enterGroup(page.card, signature.current?.state.content ?? '', {
        choose: setGroups,
        busy: isBusy => page.set({ status: isBusy ? 'loading' : 'content' }),
      }),
  }

  if (!card) return <Page back status={status} onRetry={() => data.load()} scroll={false} />
  const isOwn = page.isOwn
  const header = (
    <WorkCardHeader
      card={card}
      merchantData={merchantData}
      isOwn={isOwn}
      isPreLook={isPreLook}
      showsContacts={page.showsContacts}
      isReady={isReady}
      follow={follow}
      hasProduct={layout.hasProduct}
      pulls={pulls}
      relatedCards={facts.relatedCards}
      teamSize={!isOwn && viewerRole < 0 && Number(teamSize) <= SMALL_TEAM ? '1-20' : teamSize}
      signature={
        <CardSignatureEditor
          ref={signature}
          data={card}
          clerkId={card.id}
          userId={card.userId}
          isPreLook={isPreLook}
          onNote={openShare}
        />
      }
      onAction={(action, options) => runCardAction(page, ways, action, options)}
      onHold={page.holdList}
      onEnter={() => page.enterEnterprise(merchantData ?? {})}
      onBack={leave}
      onMore={page.onMore}
    />
  )
  const intro = (
    <CardIntroSection
      data={card}
      currentTime={currentTime}
      merchantBg={merchantData?.bgUrls?.[0]}
      intro={merchantData?.intro}
      onNote={openShare}
      onHeight={height => data.measured('introHeight', height)}
    />
  )
  return (
    <Page status={status} scroll={false}>
      <ClerkCardSnapshot card={card} view={snapshot} onSkinLoaded={skinLoaded} />
      <CardLists
        ref={lists}
        card={card}
        layout={layout}
        names={facts.names}
        isReady={isReady}
        onRetry={hasFailed && !isReady ? () => data.load() : undefined}
        isPreLook={isPreLook}
        header={header}
        intro={intro}
        bannerHeight={facts.bannerHeight}
        introHeight={facts.introHeight}
        scrolled={scrolled}
        scrolls={scrolls}
        onBannerHeight={height => data.measured('bannerHeight', height)}
        onRefresh={refresh}
        onShareGoods={page.shareGoods}
      />
      {isPreLook && <PreviewBar page={page} />}
      <StickyTitleBar
        scrolled={scrolled}
        name={card.merchantName || '商务名片'}
        onBack={leave}
        showList={page.onMore}
      />
      {panel === 'menu' && (
        <OwnerMenu
          onClose={page.closePanel}
          entries={[
            { label: '我的二维码', Icon: QrCode, onPress: () => page.controller.navRoutes('qrCode') },
            { label: '通讯录', Icon: Contact, onPress: () => page.controller.navRoutes('IMCollection') },
            { label: '删除名片', Icon: Trash2, onPress: page.askDelete },
          ]}
        />
      )}
      <CardLayers page={page} sceneRouteName="WorkCard" />
      <EnterpriseGroupChooser groups={groups} onClose={() => setGroups([])} />
      {Boolean(proImage) && (
        <Image
          source={{ uri: proImage }}
          resizeMode="contain"
          style={[StyleSheet.absoluteFill, { zIndex: 30, backgroundColor: colors.mask }]}
        />
      )}
    </Page>
  )
}
