import type { PostBody } from '../../core/calls/news'
import type { Flag } from '../../core/types/basics'
import type { GoodsEvent } from '../../core/types/goods'
import type { NewsBlock, NewsRecord } from '../../core/types/news'
import { isImage, isVideo, videoShotImg } from '../../core/utils/mediaAddress'
import { addressesOf, type PostBlock, readBlocks } from '../../core/utils/newsBlocks'
import type { TypeTab } from '../types/newsTypes'

/** The values of the form of a post. */
export interface PostDraft {
  /** The key of the chosen type. */
  selectedType?: string
  content: string
  imgFileUrls: string[]
  videoFileUrls: string[]
  videoImage: string | null
  /** The panorama's picture, and the link that was made of it. */
  img3DFileUrl: string | null
  img3DValue: string | null
  selectEventList: GoodsEvent[]
  switchClerk: Flag
  syncToBranch: Flag
}

/** The first values of the form, from the post that is edited if there is one. */
export const draftOf = (post: Partial<NewsRecord> = {}): PostDraft => {
  const blocks = readBlocks(post)
  const ofKind = (wanted: PostBlock['kind']) => (blocks ?? []).filter(({ kind }) => kind === wanted)
  const panorama = ofKind('link').at(-1)
  return {
    selectedType: post.type,
    content: ofKind('text').find(({ value }) => value)?.value ?? (blocks && post.description) ?? '',
    imgFileUrls: addressesOf(post, 'picture'),
    videoFileUrls: addressesOf(post, 'video'),
    videoImage: ofKind('video').findLast(({ cover }) => cover)?.cover ?? null,
    img3DFileUrl: panorama?.cover ?? null,
    img3DValue: panorama?.value ?? null,
    selectEventList: post.eventList ?? [],
    switchClerk: post.clerk === 1 ? 1 : 0,
    syncToBranch: post.syncBranchCodes?.length ? 1 : 0,
  }
}

/** Sorts uploaded files into pictures and the first video. */
export const pickedMedia = (
  addresses: string[],
): Pick<PostDraft, 'imgFileUrls' | 'videoFileUrls' | 'videoImage'> => {
  const video = addresses.find(isVideo)
  return {
    imgFileUrls: addresses.filter(isImage),
    videoFileUrls: video ? [video] : [],
    videoImage: video ? videoShotImg(video) : null,
  }
}

const blocksFrom = ({
  content,
  imgFileUrls,
  videoFileUrls,
  videoImage,
  img3DFileUrl,
  img3DValue,
}: PostDraft): NewsBlock[] => [
  ...(content ? [{ type: 'text', value: content } as const] : []),
  ...imgFileUrls.map(value => ({ type: 'image', value }) as const),
  ...videoFileUrls.map(value => ({ type: 'video', value, image: videoImage ?? undefined }) as const),
  ...(img3DValue && img3DFileUrl
    ? [{ type: 'link', value: img3DValue, image: img3DFileUrl, is3D: true } as const]
    : []),
]

/** Why the draft cannot be sent; empty when it can. */
export const draftRefusal = (draft: PostDraft, chosen: TypeTab | undefined, isUploading: boolean): string => {
  const { content, imgFileUrls, videoFileUrls } = draft
  if (!chosen) return '请选择展示类型'
  if (content.replaceAll(' ', '') && !content.trim()) return '动态内容不能为空！'
  if (isUploading) return '资料上传中，请耐心等待！'
  if (imgFileUrls.length && videoFileUrls.length) return '图片和视频不能同时发布'
  if (!blocksFrom(draft).length) return '请填写文字或选择图片/视频、全景图'
  if (videoFileUrls.length > 1) return '只能上传1个视频'
  if (imgFileUrls.some(isVideo)) return '图片格式不正确'
  return videoFileUrls.every(isVideo) ? '' : '视频格式不正确'
}

export const postBody = (
  draft: PostDraft,
  chosen: TypeTab,
  { merchantType, permissionCode }: { merchantType?: string; permissionCode?: string },
): PostBody => ({
  type: chosen.type,
  typeName: chosen.typeName,
  description: draft.content,
  clerk: draft.switchClerk,
  json: JSON.stringify(blocksFrom(draft)),
  ...(merchantType === 'mainStore' && { syncToBranch: draft.syncToBranch === 1 }),
  ...(permissionCode && { merchantCode: permissionCode }),
  ...(draft.selectEventList.length > 0 && {
    eventList: JSON.stringify(draft.selectEventList.map(({ code }) => code)),
  }),
})
