import Ellipsis from 'lucide-react-native/icons/ellipsis'
import { StyleSheet } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { ActionSheet } from '../../component/dialogs/ActionSheet'
import { BottomPopup } from '../../component/dialogs/BottomPopup'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import type { PageState } from '../../component/states/multiStateConfig'
import { colors } from '../../component/theme'
import { merchantCalls } from '../../core/calls/merchants'
import { newsCalls } from '../../core/calls/news'
import { radarCollect } from '../../core/radar'
import { sendMessege } from '../../core/routing/chat'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { Enterprise } from '../../core/types/enterprise'
import type { NewsRecord, PermissionData } from '../../core/types/news'
import { blocksOf } from '../../core/utils/newsBlocks'
import { RedEnvelopeHost } from '../../message/redEnvelope/RedEnvelopeHost'
import { BaseScreen } from '../../shell/BaseScreen'
import { isOwnPost } from '../newItem/blocks/NewsCard'
import { NewsSharePanel } from '../newItem/blocks/NewsShareBar'
import { deletePost, editPost, mayShare, toggleCollected } from '../newItem/postActions'
import { getShareFileUrls } from '../newItem/postFacts'
import { DetailBar } from './DetailBar'
import { DetailGoods } from './DetailGoods'
import { DetailHeader } from './DetailHeader'
import { followReading } from './followReading'
import { PostBlocks } from './PostBlocks'
import { type BlockPlace, videoInView } from './videoInView'

const { merchantInfo, bizUserMerchantNewInfo } = service({
  merchantInfo: merchantCalls.merchantInfo,
  ...newsCalls,
})

export interface MerchantNewsDetailParams {
  /** A whole record shows until the answer comes; some openers know only the id. */
  data?: Partial<NewsRecord>
  /** Wins over the id of `data`. */
  newsId?: string
  id?: string
  /** The enterprise's. */
  code?: string
  /** Of whoever shared the post. */
  userCode?: string
  permissionData?: PermissionData | null
  /** The task envelope that led here, unless `data` carries it. */
  messageData?: NewsRecord['messageData']
}

interface State {
  status: PageState
  newsData?: NewsRecord
  merchantData?: Enterprise
  isRefreshing: boolean
  /** The sheet to edit or delete; the share panel. */
  showLine: boolean
  shareShowPop: boolean
  isFavorite: boolean
  /** The video block that plays, or -1. */
  scrollToItemIndex: number
}

const isWhole = (post?: Partial<NewsRecord>): post is NewsRecord => post?.status !== undefined

/** One post in full. */
export default class MerchantNewsDetail extends BaseScreen<MerchantNewsDetailParams, State> {
  state: State = {
    status: 'content',
    newsData: isWhole(this.params.data) ? this.params.data : undefined,
    merchantData: this.params.data?.merchant,
    isRefreshing: false,
    showLine: false,
    shareShowPop: false,
    isFavorite: Boolean(this.params.data?.isFavorites),
    scrollToItemIndex: -1,
  }
  private newsId = this.params.newsId ?? this.params.id ?? this.params.data?.id ?? ''
  private hasArrived = false
  private stopReloading?: () => void
  private videoItemHeightMap = new Map<number, BlockPlace>()
  private viewport = { offset: 0, height: 0 }
  private cancelSelection?: () => void

  componentDidMount() {
    this.stopReloading = this.listen('merchantNewReLoad', this.info)
    this.hold(() => {
      radarCollect.cancelRadarCollect()
      radarCollect.routingRecordRemove()
    })
    this.info()
  }

  private get isManager() {
    const { newsData } = this.state
    return (
      this.params.permissionData?.status === 1 ||
      Boolean(d.user?.merchantCode && d.user.merchantCode === newsData?.merchantCode)
    )
  }

  private info = async () => {
    if (!this.state.newsData) this.setState({ status: 'loading' })
    const answer = await this.latest(bizUserMerchantNewInfo({ newsId: this.newsId, useCache: 'no' }))
    if (!answer) return
    const { success, resultCode, message, data } = answer
    this.setState({ isRefreshing: false })
    if (success) this.take(data)
    else if (resultCode === 'news.unknown') this.setState({ status: 'empty', newsData: undefined })
    else if (this.state.newsData) toast(message)
    else this.setState({ status: 'error' })
  }

  private refresh = () => {
    if (this.state.isRefreshing) return
    this.setState({ isRefreshing: true })
    this.info()
  }

  private async take(newsData: NewsRecord) {
    if (newsData.json !== this.state.newsData?.json) this.forgetGoneVideos(newsData)
    this.setState({ status: 'content', newsData, isFavorite: Boolean(newsData.isFavorites) })
    if (this.hasArrived) return
    this.hasArrived = true
    followReading(newsData, this.params.data, this.params.userCode)
    const code = this.params.code || newsData.merchantCode
    const answer = code ? await this.latest(merchantInfo(code), 'merchant') : null
    if (answer) this.setState({ merchantData: answer.success ? answer.data : newsData.merchant })
  }

  private forgetGoneVideos(post: NewsRecord) {
    const blocks = blocksOf(post)
    for (const index of this.videoItemHeightMap.keys())
      if (blocks[index]?.kind !== 'video') this.videoItemHeightMap.delete(index)
  }

  /** A video stops as it leaves; the next one starts when the page has rested for a moment. */
  private followVideos(change: Partial<typeof this.viewport> = {}) {
    const { offset, height } = Object.assign(this.viewport, change)
    const index = videoInView(this.videoItemHeightMap, offset, height)
    const playing = this.state.scrollToItemIndex
    this.cancelSelection?.()
    if (index === playing) return
    if (playing >= 0) this.setState({ scrollToItemIndex: -1 })
    if (index >= 0) this.cancelSelection = this.after(300, () => this.setState({ scrollToItemIndex: index }))
  }

  private btnFavorite = async () => {
    const isFavorite = await toggleCollected(
      { contentCode: this.newsId, type: 'news' },
      this.state.isFavorite,
    )
    this.setState({ isFavorite })
  }

  /** The sheet is gone before a dialog or a screen follows. */
  private showLineOff = (choice?: number) => {
    this.setState({ showLine: false })
    const { newsData } = this.state
    const { permissionData } = this.params
    const leave = () => {
      this.stopReloading?.()
      this.exitView()
    }
    this.after(200, () => {
      if (newsData && choice === 0) editPost(newsData, permissionData)
      if (newsData && choice === 1) deletePost(newsData, permissionData, leave)
    })
  }

  private renderSharePanel(post: NewsRecord) {
    const { merchantData } = this.state
    const shareFileUrls = getShareFileUrls(post, merchantData)
    return (
      <NewsSharePanel
        data={post}
        titleString={merchantData?.name ? `${merchantData.name}的动态` : ''}
        imgUrl={shareFileUrls[0] ?? ''}
        extraData={{ shareFileUrls, headimg: merchantData?.headimg ?? '', name: merchantData?.name ?? '' }}
        cancle={() => this.setState({ shareShowPop: false })}
      />
    )
  }

  renderContentView() {
    const {
      status,
      newsData,
      merchantData,
      isRefreshing,
      showLine,
      shareShowPop,
      isFavorite,
      scrollToItemIndex,
    } = this.state
    const more = newsData && this.isManager && (
      <BarButton label="管理动态" onPress={() => this.setState({ showLine: true })}>
        <Ellipsis size={w1(20)} color={colors.text} />
      </BarButton>
    )
    const bar = newsData && (
      <DetailBar
        hasGoods={Boolean(newsData.eventList?.length)}
        onShare={() => this.setState({ shareShowPop: mayShare(newsData) })}
        onContact={() =>
          isOwnPost(newsData)
            ? toast('这是您自己的动态')
            : sendMessege(merchantData?.userId ?? newsData.userId)
        }
      />
    )
    return (
      <>
        <Page
          title="动态详情"
          back={this.getBackView()}
          right={more}
          status={status}
          emptyText="动态不存在或已删除"
          onRetry={this.info}
          refreshing={isRefreshing}
          onRefresh={this.refresh}
          backgroundColor={colors.surface}
          contentStyle={styles.content}
          scrollProps={{
            showsVerticalScrollIndicator: false,
            removeClippedSubviews: true,
            scrollEventThrottle: 50,
            onScroll: ({ nativeEvent }) => this.followVideos({ offset: nativeEvent.contentOffset.y }),
            onLayout: ({ nativeEvent }) => this.followVideos({ height: nativeEvent.layout.height }),
          }}
          foot={bar}
        >
          <DetailHeader
            post={newsData}
            merchant={merchantData}
            isManager={this.isManager}
            isFavorite={isFavorite}
            onFavorite={this.btnFavorite}
          />
          {newsData && (
            <PostBlocks
              post={newsData}
              playing={scrollToItemIndex}
              onVideoPlaced={(index, place) => {
                this.videoItemHeightMap.set(index, place)
                this.followVideos()
              }}
            />
          )}
          <DetailGoods goods={newsData?.eventList ?? []} />
        </Page>
        <BottomPopup visible={showLine} onClose={this.showLineOff}>
          <ActionSheet mText={['编辑', '删除']} timeOut={300} callback={this.showLineOff} />
        </BottomPopup>
        {shareShowPop && newsData && this.renderSharePanel(newsData)}
        <RedEnvelopeHost
          floating
          delay={0}
          messageData={this.params.messageData ?? this.params.data?.messageData}
        />
      </>
    )
  }
}

const styles = StyleSheet.create({ content: { paddingBottom: 96 } })
