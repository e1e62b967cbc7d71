import { shortVideoCalls } from '../../app/core/calls/shortVideos'
import type { MediaBlock, ShortVideoPublishRequest } from '../../app/core/types/shortVideo'
import { DELETED } from '../../app/core/types/source'
import { answers, type Received } from '../core/answers'
import type { Context } from '../core/context'
import { once } from '../core/once'
import { pageOf } from '../core/paging'
import { recordsIn } from '../core/received'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { manages, requireRight } from '../enterprises/roles'
import { goodsStore } from '../goods/store'
import { findObject, keyOf } from '../storage/store'
import { VIDEO_IDS } from './plays'
import { submit } from './review'
import { isPublic, shortVideos, showVideo } from './store'
import type { StoredVideo } from './types'

const LONGEST_TITLE = 26

const ids = piece(() => ({ last: VIDEO_IDS + 1000 }))

const unknown = () => refuse('视频不存在或已删除', 'video.unknown')

const findVideo = (world: World, id?: string) =>
  shortVideos(world).find(video => String(video.id) === id) ?? unknown()

const managedVideo = ({ world, user }: Context, id?: string) => {
  const video = findVideo(world, id)
  requireRight(world, user, video.merchantCode, 'owner')
  return video
}

const videosOf = ({ world, user }: Context, merchantCode: string | undefined, isDraft: boolean) => {
  requireRight(world, user, merchantCode, 'owner')
  return shortVideos(world).filter(video => video.merchantCode === merchantCode && video.isDraft === isDraft)
}

/** The address of something in the platform's own storage, or the one that the video has already. */
const stored = ({ world, origin }: Context, address: unknown, former: string | undefined, name: string) => {
  if (former && (address === former || address === origin + former)) return former
  const isOwn =
    typeof address === 'string' && address.startsWith(`${origin}/`) && findObject(world, keyOf(address))
  return isOwn ? address : refuse(`${name}不存在，请重新上传`, 'video.address.invalid')
}

const contentOf = (request: Received<ShortVideoPublishRequest>, context: Context, former?: StoredVideo) => {
  const blocks = recordsIn<MediaBlock>(request.jsonUrl)
  const block = blocks.find(({ type }) => type === 'video')
  if (!block || block.value !== request.url) return refuse('未选择视频')
  const title = request.description ?? ''
  if (title.length > LONGEST_TITLE) refuse(`标题不能超过${LONGEST_TITLE}个字`)
  const isDraft = request.isDraft === '1'
  const eventCode = request.eventCodes || null
  if (!eventCode && !isDraft) refuse('请选择商品')
  const goods = goodsStore(context.world).events.get(eventCode ?? '')
  if (eventCode && goods?.storeCode !== request.merchantCode) refuse('只能链接本企业的商品')
  if (goods?.status === DELETED) refuse('所选商品已被删除，请重新选择')
  return {
    title,
    isDraft,
    eventCode,
    status: 0 as const,
    reason: '',
    film: stored(context, request.url, former?.film, '视频'),
    cover: block.image ? stored(context, block.image, former?.cover, '封面') : undefined,
  }
}

const saved = (video: StoredVideo, context: Context) => {
  if (!video.isDraft) submit(context.world, video)
  context.message = video.isDraft ? '已保存到草稿箱' : '发布成功，请等待平台审核'
  return null
}

export const shortVideoEndpoints = answers(shortVideoCalls, {
  shortVideoPublish: once(shortVideos, (request, context) => {
    const { world, user } = context
    const { merchantCode = '' } = request
    requireRight(world, user, merchantCode, 'owner')
    const video = { ...contentOf(request, context), id: ++ids(world).last, merchantCode, playVolume: 0 }
    shortVideos(world).unshift(video)
    return saved(video, context)
  }),

  shortVideoEdit(request, context) {
    const video = managedVideo(context, request.id)
    if (video.merchantCode !== request.merchantCode) unknown()
    Object.assign(video, contentOf(request, context, video))
    const all = shortVideos(context.world)
    all.unshift(...all.splice(all.indexOf(video), 1))
    return saved(video, context)
  },

  shortVideoDelete({ ids = '' }, context) {
    const doomed = new Set(ids.split(',').map(id => managedVideo(context, id.trim())))
    const all = shortVideos(context.world)
    for (const video of doomed) all.splice(all.indexOf(video), 1)
    context.message = '删除成功'
    return null
  },

  getMerchantDraftVideoInfo: ({ merchantCode }, context) => ({
    count: videosOf(context, merchantCode, true).length,
  }),

  getMerchantVideoList: (query, context) =>
    pageOf(videosOf(context, query.merchantCode, query.isDraft === '1'), query, video =>
      showVideo(context.world, video),
    ),

  getVideoInfoById({ id }, { world, visitor }) {
    const video = findVideo(world, id)
    const isSeen = isPublic(world, video) || manages(world, visitor, video.merchantCode, 'owner')
    return isSeen ? showVideo(world, video) : unknown()
  },
})
