import Phone from 'lucide-react-native/icons/phone'
import Radio from 'lucide-react-native/icons/radio'
import RefreshCw from 'lucide-react-native/icons/refresh-cw'
import Share2 from 'lucide-react-native/icons/share-2'
import ShoppingBag from 'lucide-react-native/icons/shopping-bag'
import Star from 'lucide-react-native/icons/star'
import { createRef } from 'react'
import { AppState, StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../../component/bars/StatusBarView'
import { MusicButton, type MusicButtonHandle } from '../../../component/buttons/MusicButton'
import { Press } from '../../../component/buttons/Press'
import { Page } from '../../../component/layout/Page'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { LoginGate } from '../../../component/states/LoginGate'
import { colors, radius } from '../../../component/theme'
import { playMusic } from '../../../core/native/music'
import { screenSize } from '../../../core/native/screenSize'
import type { Music } from '../../../core/native/types'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { GoodsEvent } from '../../../core/types/goods'
import { toSource, toUrl } from '../../../core/utils/mediaAddress'
import { CardScreen, type CardState, cardState } from '../CardScreen'
import { cardService } from '../cardApi'
import { hasEnterprise } from '../cardFacts'
import { EditMenu } from '../layers/EditMenu'
import { CardTitleBar, titleBarHeight } from '../parts/CardTitleBar'
import { IconRow } from '../parts/IconRow'
import { MiniProgramButton } from '../parts/marks'
import { GreetingBody, GreetingPortrait, ShareCardView } from './GreetingFaces'

interface State extends CardState {
  /** The greeting that this phone has kept; without it the card's own shows. */
  datablessing: string
  bShowMore: boolean
  turns: number
  /** The first goods of the card's enterprise, if it has any. */
  productList: GoodsEvent[]
}

const HALF_A_TURN = 500

/** A card in the greeting style, with a cover that turns and music. */
export default class GreetingCard extends CardScreen<State> {
  state: State = { ...cardState, datablessing: '', bShowMore: true, turns: 0, productList: [] }
  private music?: Music
  /** In spite of its name, true while the music plays. */
  private ispause = false
  private disc = createRef<MusicButtonHandle>()

  componentDidMount() {
    const watching = AppState.addEventListener(
      'change',
      state => state === 'background' && this.setPlaying(false),
    )
    this.hold(() => watching.remove())
    this.listen('user', () => d.user && !this.state.card && this.load())
    this.listen('MerchantClerkEdit', this.reload)
    if (d.user) this.load()
  }

  private async load() {
    this.loadBlessing().then(datablessing => this.setState({ datablessing }))
    const card = await this.loadCard()
    if (!card) return
    if (hasEnterprise(card)) this.probeGoods(card.merchantCode)
    this.recordVisit(card)
    if (!card.bgmUrl || this.music) return
    this.music = playMusic(toUrl(card.bgmUrl))
    this.ispause = true
    this.hold(this.music.release)
  }

  private async probeGoods(storeCode: string) {
    const query = { storeCode, pageIndex: 1, pageLimit: 1 }
    const answer = await this.latest(cardService.internalRewardEventPage(query), 'goods')
    if (answer?.success) this.setState({ productList: answer.data.list })
  }

  /** After a save elsewhere. It is no new visit, and the music plays on. */
  private reload = () => {
    if (!this.state.card || this.params.isPreLook) return
    this.loadBlessing().then(datablessing => this.setState({ datablessing }))
    this.loadCard()
  }

  protected loadFailed(message: string): null {
    return this.leaveWith(message || '名片数据错误')
  }

  private get blessing() {
    return this.state.datablessing || this.card.blessing || ''
  }

  private setPlaying(plays: boolean) {
    if (!this.music) return
    this.ispause = plays
    this.music[plays ? 'resume' : 'pause']()
    this.disc.current?.[plays ? 'play' : 'stop']()
  }

  private turn = () => {
    this.setState(({ turns }) => ({ turns: turns + 1 }))
    this.after(HALF_A_TURN, () => this.setState(({ bShowMore }) => ({ bShowMore: !bShowMore })))
  }

  private showGoods = () => {
    if (!hasEnterprise(this.card)) return
    this.setPlaying(false)
    this.setState({ panel: 'goods' })
  }

  private watchLive = () => {
    this.setPlaying(false)
    this.openLive()
  }

  private renderCard = () => {
    const { card, isMind, blessing } = this
    const { bShowMore, turns, panel } = this.state
    const { isPreLook } = this.params
    const unlessPreview = (run: () => unknown) => () => void (isPreLook || run())
    return (
      <>
        <ShareCardView view={this.snapshot} card={card} cover={card.imgUrl} />
        <View style={[StyleSheet.absoluteFill, styles.ground]}>
          {Boolean(card.bgskinUrl) && <NetImage source={toSource(card.bgskinUrl)} {...screenSize()} />}
        </View>
        <View style={styles.statusBar}>
          <StatusBarView isWhite />
        </View>
        <CardTitleBar
          white
          name="贺卡名片"
          onBack={this.exitView}
          showList={isMind && !isPreLook && (() => this.setState({ panel: panel ? null : 'menu' }))}
        />
        <View style={styles.stage}>
          <GreetingPortrait card={card} />
          <GreetingBody
            card={card}
            blessing={blessing}
            showsContacts={this.isShowWxPhone}
            bShowMore={bShowMore}
            turns={turns}
          />
          <Press accessibilityLabel="切换" onPress={this.turn} style={styles.pill}>
            <RefreshCw size={w1(16)} color={colors.onMain} />
          </Press>
        </View>
        <View style={styles.buttons}>
          <IconRow
            entries={[
              isMind && {
                label: '收藏',
                Icon: Star,
                onPress: unlessPreview(() => toast('不能收藏自己的名片哦')),
              },
              { label: '翻转', Icon: RefreshCw, isActive: !bShowMore, onPress: this.turn },
              { label: '联系', Icon: Phone, onPress: unlessPreview(this.contact) },
              {
                label: '分享',
                Icon: Share2,
                onPress: unlessPreview(() => this.shareClerkView(blessing, false)),
              },
              { label: '商品', Icon: ShoppingBag, onPress: unlessPreview(this.showGoods) },
              card.live === 1 && { label: '直播', Icon: Radio, onPress: unlessPreview(this.watchLive) },
            ]}
          />
        </View>
        {this.renderPreviewBar()}
        {Boolean(card.bgmUrl) && (
          <View style={[styles.disc, { top: titleBarHeight() + w1(8) }]}>
            <MusicButton ref={this.disc} onPress={unlessPreview(() => this.setPlaying(!this.ispause))} />
          </View>
        )}
        {!isPreLook && <MiniProgramButton data={card} />}
        {panel === 'menu' && (
          <EditMenu
            onClose={this.closePanel}
            onDelete={this.askDelete}
            onEdit={() => this.changeView('SelectCardTemplate', { data: card, sentiment: blessing })}
          />
        )}
        {this.renderLayers()}
      </>
    )
  }

  renderContentView() {
    const { card, status } = this.state
    return (
      <LoginGate
        view={() => (
          <Page back={!card && this.getBackView()} status={status} scroll={false}>
            {card && this.renderCard}
          </Page>
        )}
      />
    )
  }
}

const styles = StyleSheet.create({
  ground: { overflow: 'hidden', backgroundColor: '#9C1317' },
  statusBar: { position: 'absolute', pointerEvents: 'none' },
  stage: { flex: 1, alignItems: 'center', justifyContent: 'space-evenly' },
  pill: {
    paddingHorizontal: w1(24),
    paddingVertical: w1(8),
    borderRadius: radius.pill,
    backgroundColor: '#FFFFFF33',
  },
  buttons: { margin: w1(16), marginTop: 0, borderRadius: radius.card, backgroundColor: '#00000040' },
  disc: { position: 'absolute', right: w1(16) },
})
