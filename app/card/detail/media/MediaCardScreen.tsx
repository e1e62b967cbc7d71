import LayoutGrid from 'lucide-react-native/icons/layout-grid'
import Newspaper from 'lucide-react-native/icons/newspaper'
import Phone from 'lucide-react-native/icons/phone'
import Radio from 'lucide-react-native/icons/radio'
import Share2 from 'lucide-react-native/icons/share-2'
import ShoppingBag from 'lucide-react-native/icons/shopping-bag'
import Star from 'lucide-react-native/icons/star'
import Store from 'lucide-react-native/icons/store'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { colors } from '../../../component/theme'
import type { CardVisitor } from '../../../core/calls/cardHolder'
import { toast } from '../../../core/toast'
import { CardScreen, type CardState, cardState } from '../CardScreen'
import { cardService } from '../cardApi'
import { hasEnterprise } from '../cardFacts'
import { ShareCardView } from '../greeting/GreetingFaces'
import { EditMenu } from '../layers/EditMenu'
import { IconRow } from '../parts/IconRow'
import { MiniProgramButton } from '../parts/marks'
import { GoodsStrips, type Strip } from './GoodsStrips'

export interface MediaState extends CardState {
  browList: CardVisitor[]
  strip: Strip
  /** How many goods the strips hold. */
  listnum: number
  paused: boolean
  /** The owner's own words, which become the title of a share. */
  datablessing: string
}

/** A video card or a poster card: one frame around two bodies. Opened by its id alone, it records less. */
export abstract class MediaCardScreen extends CardScreen<MediaState> {
  state: MediaState = { ...cardState, browList: [], strip: null, listnum: 0, paused: false, datablessing: '' }
  protected abstract isPoster: boolean
  protected abstract errorText: string
  protected abstract renderBody(): ReactNode
  protected abstract get cover(): string | undefined

  componentDidMount() {
    this.recordVisit(this.params.data ?? {}, { browses: !this.isPoster })
    this.listen('MerchantClerkEdit', () => this.state.card && !this.params.isPreLook && this.load())
    this.load()
  }

  private load = async () => {
    const card = await this.loadCard()
    if (!card || this.params.isPreLook) return
    this.checkFollow(this.isPoster && Boolean(this.params.data))
    const [visitors, datablessing] = await Promise.all([
      cardService.clerk_brow_records(card.id),
      this.isPoster ? card.signature : this.loadBlessing(),
    ])
    this.setState({ browList: visitors.success ? visitors.data : [], datablessing })
  }

  protected get onMore() {
    return (
      this.isMind &&
      !this.params.isPreLook &&
      (() => this.setState({ panel: this.state.panel ? null : 'menu' }))
    )
  }

  private flip = (strip: Strip) =>
    this.state.listnum
      ? this.setState({ strip: this.state.strip === strip ? null : strip })
      : toast('该商家没有发布商品')

  private goodsLoaded = (listnum: number) => {
    const opens = this.isPoster && listnum > 0 && !this.state.listnum && !this.params.isPreLook
    this.setState({ listnum, strip: opens ? 'rows' : this.state.strip })
  }

  private showGoods = () => this.setState({ panel: 'goods', strip: null, paused: true })

  private showNews = () => {
    this.showGoods()
    if (hasEnterprise(this.card))
      this.openView('GuideRealEstate', {
        code: this.card.merchantCode,
        defSelectPageName: 'news',
        fromClerkStyle: true,
      })
  }

  private watchLive = () => {
    this.setState({ paused: true })
    this.openLive()
  }

  private renderCard = () => {
    const { card, isMind } = this
    const { follow, strip, panel, scrolls, datablessing } = this.state
    const { isPreLook, data } = this.params
    const actions = (
      <IconRow
        color={this.isPoster ? colors.text : colors.onMain}
        entries={[
          {
            label: '商品',
            Icon: ShoppingBag,
            guard: 300,
            isActive: strip === 'rows',
            onPress: () => this.flip('rows'),
          },
          {
            label: '橱窗',
            Icon: LayoutGrid,
            guard: 300,
            isActive: strip === 'tiles',
            onPress: () => this.flip('tiles'),
          },
          { label: '商城', Icon: Store, onPress: this.showGoods },
          { label: '动态', Icon: Newspaper, onPress: this.showNews },
          !isMind && {
            label: follow ? '已收藏' : '收藏',
            Icon: Star,
            isActive: follow,
            onPress: this.btnCollection,
          },
          { label: '联系', Icon: Phone, onPress: this.contact },
          { label: '分享', Icon: Share2, onPress: () => this.shareClerkView(datablessing, true) },
          card.live === 1 && { label: '直播', Icon: Radio, needsLogin: true, onPress: this.watchLive },
        ]}
      />
    )
    return (
      <>
        <ShareCardView view={this.snapshot} card={card} cover={this.cover} />
        <View style={styles.body}>
          {this.renderBody()}
          <GoodsStrips
            card={card}
            strip={strip}
            pages={Boolean(data)}
            scrolls={scrolls}
            onLoaded={this.goodsLoaded}
            onPressShare={this.shareGoods}
          />
        </View>
        {isPreLook ? (
          this.renderPreviewBar()
        ) : (
          <View style={{ backgroundColor: this.isPoster ? colors.surface : '#111114' }}>{actions}</View>
        )}
        {!isPreLook && <MiniProgramButton data={card} />}
        {panel === 'menu' && (
          <EditMenu
            onClose={this.closePanel}
            onDelete={this.askDelete}
            onEdit={() =>
              this.changeView('SelectCardTemplate', {
                data: card,
                sentiment: this.isPoster ? '' : datablessing,
              })
            }
          />
        )}
        {this.renderLayers()}
      </>
    )
  }

  renderContentView() {
    const { card, status } = this.state
    return (
      <Page
        back={!card && this.getBackView()}
        status={status}
        onRetry={this.load}
        stateProps={{ errorText: this.errorText, loadingHint: '' }}
        scroll={false}
      >
        {card && this.renderCard}
      </Page>
    )
  }
}

const styles = StyleSheet.create({ body: { flex: 1, overflow: 'hidden' } })
