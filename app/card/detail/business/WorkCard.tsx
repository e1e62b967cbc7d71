import Contact from 'lucide-react-native/icons/contact'
import QrCode from 'lucide-react-native/icons/qr-code'
import Trash2 from 'lucide-react-native/icons/trash-2'
import { createRef } from 'react'
import { Animated, Image, StyleSheet } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { colors } from '../../../component/theme'
import { interfaceGlobals } from '../../../core/interfaceGlobals'
import { onBackKey } from '../../../core/native/backKey'
import { capture } from '../../../core/native/capture'
import { IndexedDB } from '../../../core/pagedCache'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import type { Enterprise } from '../../../core/types/enterprise'
import type { ImGroup } from '../../../core/types/groups'
import { CardScreen, type CardState, cardState } from '../CardScreen'
import { cardApi } from '../cardApi'
import { getCountOfParentUser, jumpToMiniProgram, mayShare } from '../cardDetailHelpers'
import { getCoverOfShare, getTitleOfShare, hasEnterprise, isShowBottomMenue } from '../cardFacts'
import { OwnerMenu } from '../layers/OwnerMenu'
import { takePaperCard } from '../paper/takePaperCard'
import { clerkConfigApi } from '../related/clerkConfigApi'
import { CardSignatureEditor } from '../signature/CardSignatureEditor'
import { type SignatureNote, SignContextController } from '../signature/SignContextController'
import { CardIntroSection } from './CardIntroSection'
import { CardLists } from './CardLists'
import { ClerkCardSnapshot } from './ClerkCardSnapshot'
import { type CardLayout, loadLayout, NEWS_ONLY, readCachedCard } from './cardLayout'
import type { CardAction } from './cardMenuTitles'
import { EnterpriseGroupChooser } from './EnterpriseGroupChooser'
import { enterGroup, openColleagues } from './enterpriseEntries'
import { StickyTitleBar } from './StickyTitleBar'
import { WorkCardHeader } from './WorkCardHeader'

interface State extends CardState {
  merchantData: Enterprise | null
  layout: CardLayout
  isShowHeader: boolean
  clerkList: ClerkCard[]
  countParent: number
  /** The viewer's role in the card's enterprise; negative for a stranger. */
  otherRole: number
  bannerHeight: number
  stickContentShrinkHeight: number
  /** The photo of a printed card, while it is being read. */
  proImage: string
  /** The enterprise's groups, while the viewer picks one. */
  groups: ImGroup[]
}

const captureConfig = () => ({ format: 'png', quality: 0, width: 200, height: 160 }) as const

/** Strangers learn only that a team is no larger than this. */
const SMALL_TEAM = 20

/** Daily posters are drawn for the current card, and paper cards are filed under its enterprise. */
const makeCurrent = ({ id, merchantCode }: ClerkCard) =>
  Object.assign(interfaceGlobals, { currentClerkId: id, currentMerchantCodeInClerk: merchantCode })

/** A card in the business style, and any card that is opened by its id. */
export default class WorkCard extends CardScreen<State> {
  state: State = {
    ...cardState,
    merchantData: null,
    layout: NEWS_ONLY,
    isShowHeader: false,
    clerkList: [],
    countParent: 0,
    otherRole: -1,
    bannerHeight: 0,
    stickContentShrinkHeight: 0,
    proImage: '',
    groups: [],
  }
  protected deletedText = '名片已删除'
  protected deletedEvent = 'EnterPriseClerkDelete' as const
  private lists = createRef<CardLists>()
  private signature = createRef<CardSignatureEditor>()
  private scrolled = new Animated.Value(0)
  private hasSkin = false
  private sharePicture = ''

  async componentDidMount() {
    this.listen('MerchantClerkEdit', () => !this.params.isPreLook && this.initLoad(2))
    this.listen('msgCenter_clerkApplyCount', () => this.forceUpdate())
    this.hold(onBackKey(() => this.isOnTop && this.asksBeforeLeaving()))
    const cached = this.params.isPreLook ? null : await this.latest(readCachedCard(this.cardId))
    if (cached) this.setState({ ...cached, status: 'content' })
    this.initLoad()
  }

  /** `refresh` is true for a pull, and 2 where goods and menus are loaded anew as well. */
  private initLoad = async (refresh?: true | 2) => {
    const { isPreLook } = this.params
    const card = await this.loadCard()
    if (!card) return
    if (!isPreLook) IndexedDB.set('名片详情', card, card.id)
    const isFirst = !this.state.isShowHeader
    if (isFirst && !isPreLook) {
      this.recordVisit(card)
      makeCurrent(card)
    }
    this.checkFollow(!refresh)
    if (hasEnterprise(card)) this.loadEnterprise(card)
    if (!isFirst && refresh !== 2) return
    const layout = isShowBottomMenue(card.merchantCode, card.status)
      ? await loadLayout(card, isPreLook)
      : NEWS_ONLY
    this.setState({ layout, isShowHeader: true })
  }

  private loadEnterprise(card: ClerkCard) {
    const { merchantCode, userId } = card
    // What cannot be loaded stays as it is.
    Promise.allSettled([
      cardApi.getMerchantInfo({ merchantCode }).then(merchantData => {
        this.setState({ merchantData })
        IndexedDB.set('名片对应的企业', merchantData, card.id)
      }),
      clerkConfigApi
        .getClerkList({ merchantCode, userId })
        .then(({ list }) => this.setState({ clerkList: list.filter(other => other.clerkId !== card.id) })),
      getCountOfParentUser(card).then(countParent => this.setState({ countParent })),
      d.user &&
        !this.isMind &&
        cardApi
          .getMerchantClerkStatus({ merchantCode, userId: d.user.id })
          .then(otherRole => this.setState({ otherRole })),
    ])
  }

  private asksBeforeLeaving(): boolean {
    const signature = new SignContextController({ data: this.state.card })
    if (signature.isChangedSignContext()) return false
    signature.backHandle(this.exitView)
    return true
  }

  private leave = () => void (this.asksBeforeLeaving() || this.exitView())

  private onClick = (action: CardAction, options?: object) => {
    if (this.params.isPreLook) return
    const { card, controller } = this
    // Another card may have been opened above this one meanwhile.
    makeCurrent(card)
    switch (action) {
      case '直播间':
        return this.openLive()
      case '分享名片':
        return this.share()
      case '联系电话':
        return this.contact()
      case '收藏名片':
        return this.btnCollection()
      case '名片交换':
        return this.openExchange()
      case '跳小程序':
        return jumpToMiniProgram(card)
      case '我的团队':
        return controller.navRoutes('MineTeam')
      case '智控地图':
        return controller.navRoutes('PointsDetail', options)
      case '名片编辑':
        return controller.navRoutes('EditClerk')
      case '每日海报':
        return controller.navRoutes('DailyPosterList')
    }
    if (controller.notApproved()) return
    switch (action) {
      case '旗下精英':
      case '企业同事':
        return openColleagues(card)
      case '名片商城':
        return this.state.bannerHeight ? this.lists.current?.showGoods() : toast('数据加载中...')
      case '拍名片':
        return takePaperCard(proImage => this.setState({ proImage }))
      case '企业群聊':
        return enterGroup(card, this.signature.current?.state.privatecontent ?? '', {
          choose: groups => this.setState({ groups }),
          busy: isBusy => this.setState({ status: isBusy ? 'loading' : 'content' }),
        })
    }
  }

  private async share() {
    const { card } = this
    if (!this.mayContact() || !mayShare(card)) return
    if (!this.hasSkin) return toast('请重新编辑该名片。')
    const picture = await capture(this.snapshot, captureConfig()).catch(() => '')
    this.sharePicture = picture || getCoverOfShare(card)
    if (this.signature.current) this.signature.current.submitBlessing()
    else if (picture) this.openShare({ noteId: null, content: '', switchStatus: 0 })
    else toast('网络状态有问题，请稍后再试！')
  }

  private openShare = ({ content, ...note }: SignatureNote) =>
    this.setState({
      panel: 'share',
      share: {
        ...note,
        title: content || getTitleOfShare(this.card),
        picture: this.sharePicture,
        withPoster: this.state.layout.hasProduct,
      },
    })

  private skinLoaded = () => {
    this.hasSkin = true
  }

  private measured = (field: 'bannerHeight' | 'stickContentShrinkHeight') => (value: number) => {
    if (!value || value === this.state[field]) return
    this.setState({ [field]: value } as Pick<State, typeof field>)
    IndexedDB.set(field === 'bannerHeight' ? '名片头部高度' : '名片动态列表头部高度', { value }, this.card.id)
  }

  private renderCard = () => {
    const {
      card,
      merchantData,
      layout,
      isShowHeader,
      follow,
      clerkList,
      countParent,
      otherRole,
      bannerHeight,
      stickContentShrinkHeight,
      scrolls,
      panel,
      proImage,
    } = this.state
    if (!card) return null
    const { isPreLook, currentTime } = this.params
    const { isMind, controller } = this
    const onMore = isMind && !isPreLook && (() => this.setState({ panel: panel ? null : 'menu' }))
    const header = (
      <WorkCardHeader
        card={card}
        merchantData={merchantData}
        isMind={isMind}
        isPreLook={isPreLook}
        isShowWxPhone={this.isShowWxPhone}
        isShowHeader={isShowHeader}
        follow={follow}
        hasProduct={layout.hasProduct}
        clerkList={clerkList}
        countParent={!isMind && otherRole < 0 && countParent <= SMALL_TEAM ? '1-20' : countParent}
        signature={
          <CardSignatureEditor
            ref={this.signature}
            data={card}
            clerkId={card.id}
            userId={card.userId}
            isPreLook={isPreLook}
            addNoteCallBack={this.openShare}
          />
        }
        onAction={this.onClick}
        onHold={this.holdList}
        onEnter={() => this.enterEnterprise(merchantData ?? {})}
        onBack={this.leave}
        onMore={onMore}
      />
    )
    const intro = (
      <CardIntroSection
        data={card}
        currentTime={currentTime}
        merchantBg={merchantData?.bgUrls[0]}
        intro={merchantData?.intro}
        addNoteCallBack={this.openShare}
        getWrokDetailHeight={this.measured('stickContentShrinkHeight')}
      />
    )
    return (
      <>
        <ClerkCardSnapshot dataitem={card} getClerkView={this.snapshot} getClerKBgSuccess={this.skinLoaded} />
        <CardLists
          ref={this.lists}
          card={card}
          layout={layout}
          isReady={isShowHeader}
          isPreLook={isPreLook}
          header={header}
          intro={intro}
          bannerHeight={bannerHeight}
          introHeight={stickContentShrinkHeight}
          scrolled={this.scrolled}
          scrolls={scrolls}
          onBannerHeight={this.measured('bannerHeight')}
          onRefresh={() => this.initLoad(true)}
          onShareGoods={this.shareGoods}
        />
        {this.renderPreviewBar()}
        <StickyTitleBar
          scrolled={this.scrolled}
          name={card.merchantName || '商务名片'}
          onBack={this.leave}
          showList={onMore}
        />
        {panel === 'menu' && (
          <OwnerMenu
            onClose={this.closePanel}
            entries={[
              { label: '我的二维码', Icon: QrCode, onPress: () => controller.navRoutes('qrCode') },
              { label: '通讯录', Icon: Contact, onPress: () => controller.navRoutes('IMCollection') },
              { label: '删除名片', Icon: Trash2, onPress: this.askDelete },
            ]}
          />
        )}
        {this.renderLayers()}
        <EnterpriseGroupChooser groups={this.state.groups} onClose={() => this.setState({ groups: [] })} />
        {Boolean(proImage) && (
          <Image
            source={{ uri: proImage }}
            resizeMode="contain"
            style={[StyleSheet.absoluteFill, { zIndex: 30, backgroundColor: colors.mask }]}
          />
        )}
      </>
    )
  }

  renderContentView() {
    const { card, status } = this.state
    return (
      <Page back={!card && this.getBackView()} status={status} onRetry={() => this.initLoad()} scroll={false}>
        {this.renderCard}
      </Page>
    )
  }
}
