import Ellipsis from 'lucide-react-native/icons/ellipsis'
import { useRef, useState } from 'react'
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
import { endVisit } from '../../core/followVisit'
import { useListen, useMount, useUnmount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useUser } from '../../core/hooks/useData'
import { useReturn } from '../../core/hooks/useReturn'
import { useScreen } from '../../core/hooks/useScreen'
import { sendMessege } from '../../core/routing/chat'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { Enterprise } from '../../core/types/enterprise'
import type { NewsRecord, PermissionData } from '../../core/types/news'
import { RedEnvelopeHost } from '../../message/redEnvelope/RedEnvelopeHost'
import { isOwnPost } from '../newItem/blocks/NewsCard'
import { NewsSharePanel } from '../newItem/blocks/NewsShareBar'
import { deletePost, editPost, mayShare, toggleCollected } from '../newItem/postActions'
import { getShareFileUrls } from '../newItem/postFacts'
import { DetailBar } from './DetailBar'
import { DetailGoods } from './DetailGoods'
import { DetailHeader } from './DetailHeader'
import { followReading } from './followReading'
import { PlayingVideo } from './PlayingVideo'
import { PostBlocks } from './PostBlocks'

const { merchantInfo, bizUserMerchantNewInfo } = service({
  merchantInfo: merchantCalls.merchantInfo,
  ...newsCalls,
})

export interface MerchantNewsDetailParams {
  /** A whole record shows until the answer comes; some openers know only the id. */
  data?: Partial<NewsRecord>
  /** Used instead of the id of `data`. */
  newsId?: string
  id?: string
  /** The code of the enterprise. */
  code?: string
  /** The code of the user who shared the post. */
  userCode?: string
  permissionData?: PermissionData | null
  /** The task envelope that led here, unless `data` carries it. */
  messageData?: NewsRecord['messageData']
}

const isWhole = (post?: Partial<NewsRecord>): post is NewsRecord => post?.status !== undefined

function SharePanelOfPost({
  post,
  merchant,
  onClose,
}: {
  post: NewsRecord
  merchant?: Enterprise
  onClose: () => void
}) {
  const shareFileUrls = getShareFileUrls(post, merchant)
  return (
    <NewsSharePanel
      data={post}
      titleString={merchant?.name ? `${merchant.name}的动态` : ''}
      imgUrl={shareFileUrls[0] ?? ''}
      extraData={{ shareFileUrls, headimg: merchant?.headimg ?? '', name: merchant?.name ?? '' }}
      onClose={onClose}
    />
  )
}

/** One post in full. */
export default function MerchantNewsDetail(params: MerchantNewsDetailParams) {
  const { data, permissionData } = params
  const newsId = params.newsId ?? params.id ?? data?.id ?? ''
  const screen = useScreen()
  const user = useUser()
  const [status, setStatus] = useState<PageState>('content')
  const [post, setPost] = useState(isWhole(data) ? data : undefined)
  const [merchant, setMerchant] = useState(data?.merchant)
  const [isFavorite, setFavorite] = useState(Boolean(data?.isFavorites))
  const [isRefreshing, setRefreshing] = useState(false)
  const [isManaging, setManaging] = useState(false)
  const [isSharing, setSharing] = useState(false)
  const [playing, video] = useModel(() => new PlayingVideo(screen))
  const hasArrived = useRef(false)
  const isDeleted = useRef(false)
  const isManager =
    permissionData?.status === 1 || Boolean(user?.merchantCode && user.merchantCode === post?.merchantCode)

  const show = async (loaded: NewsRecord) => {
    video.keepVideosOf(loaded)
    setPost(loaded)
    setFavorite(Boolean(loaded.isFavorites))
    setStatus('content')
    if (hasArrived.current) return
    hasArrived.current = true
    followReading(loaded, data, params.userCode)
    const code = params.code || loaded.merchantCode
    const answer = code ? await screen.latest(merchantInfo(code), 'merchant') : null
    if (answer) setMerchant(answer.success ? answer.data : loaded.merchant)
  }

  const load = async () => {
    if (!post) setStatus('loading')
    const answer = await screen.latest(bizUserMerchantNewInfo({ newsId, useCache: 'no' }))
    if (!answer) return
    setRefreshing(false)
    if (answer.success) return show(answer.data)
    if (answer.resultCode === 'news.unknown') {
      setPost(undefined)
      return setStatus('empty')
    }
    if (post) toast(answer.message)
    else setStatus('error')
  }
  useMount(load)
  useListen('merchantNewReLoad', () => !isDeleted.current && load())
  // The reader may have collected the post, and the enterprise hears of readers whom it knows. While he looks at goods
  // above it, it hears of those.
  useListen('onLoginSuccess', () =>
    screen.whenOnTop(() => {
      hasArrived.current = false
      load()
    }),
  )
  // The home of the enterprise leads to a further page of the same post, on which the reader may have collected it.
  useReturn(async () => {
    const answer = await screen.latest(bizUserMerchantNewInfo({ newsId, useCache: 'no' }), 'favourite')
    if (answer?.success) setFavorite(Boolean(answer.data.isFavorites))
  })
  useUnmount(endVisit)

  const refresh = () => {
    if (isRefreshing) return
    setRefreshing(true)
    load()
  }

  const toggleFavorite = async () => {
    const change = toggleCollected({ contentCode: newsId, type: 'news' }, isFavorite)
    const isNow = await screen.latest(change, 'favourite')
    if (isNow !== null) setFavorite(isNow)
  }

  const leaveDeleted = () => {
    isDeleted.current = true
    screen.exitView()
  }

  /** Waits until the sheet has closed before it opens a dialog or a screen. */
  const manage = (choice?: number) => {
    setManaging(false)
    screen.after(200, () => {
      if (post && choice === 0) editPost(post, permissionData)
      if (post && choice === 1) deletePost(post, permissionData, leaveDeleted)
    })
  }

  const contact = (shown: NewsRecord) =>
    isOwnPost(shown) ? toast('这是您自己的动态') : sendMessege(merchant?.userId ?? shown.userId)

  return (
    <>
      <Page
        back
        title="动态详情"
        right={
          post &&
          isManager && (
            <BarButton label="管理动态" onPress={() => setManaging(true)}>
              <Ellipsis size={w1(20)} color={colors.text} />
            </BarButton>
          )
        }
        status={status}
        emptyText="动态不存在或已删除"
        onRetry={load}
        refreshing={isRefreshing}
        onRefresh={refresh}
        backgroundColor={colors.surface}
        contentStyle={styles.content}
        scrollProps={{
          showsVerticalScrollIndicator: false,
          removeClippedSubviews: true,
          scrollEventThrottle: 16,
          onScroll: ({ nativeEvent }) => video.follow({ offset: nativeEvent.contentOffset.y }),
          onLayout: ({ nativeEvent }) => video.follow({ height: nativeEvent.layout.height }),
        }}
        foot={
          post && (
            <DetailBar
              hasGoods={Boolean(post.eventList?.length)}
              onShare={() => setSharing(mayShare(post))}
              onContact={() => contact(post)}
            />
          )
        }
      >
        <DetailHeader
          post={post}
          merchant={merchant}
          isManager={isManager}
          isFavorite={isFavorite}
          onFavorite={toggleFavorite}
        />
        {post && <PostBlocks post={post} playing={playing.index} onVideoPlaced={video.place} />}
        <DetailGoods goods={post?.eventList ?? []} />
      </Page>
      <BottomPopup visible={isManaging} onClose={manage}>
        <ActionSheet mText={['编辑', '删除']} timeOut={300} callback={manage} />
      </BottomPopup>
      {isSharing && post && (
        <SharePanelOfPost post={post} merchant={merchant} onClose={() => setSharing(false)} />
      )}
      <RedEnvelopeHost floating delay={0} messageData={params.messageData ?? data?.messageData} />
    </>
  )
}

const styles = StyleSheet.create({ content: { paddingBottom: 96 } })
