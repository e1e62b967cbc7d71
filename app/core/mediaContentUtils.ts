import { allowed } from './permissionPrompt'
import { type GoodsVideoItem, goodsVideoItem } from './routing/goods'
import { openView } from './routing/open'
import type { GoodsEvent } from './types/goods'
import type { MediaBlock } from './types/shortVideo'
import { jsonParse } from './utils/json'
import { videoShotImg } from './utils/mediaAddress'

const listIn = (json?: string | null): any[] => {
  const list = jsonParse(json)
  return Array.isArray(list) ? list : []
}

/** Title, video and cover of a short video or a news post. The last block of a type counts. */
export const getDataFormJson = (record?: { jsonUrl?: string | null } | null) => {
  const last = (type: MediaBlock['type']): MediaBlock | undefined =>
    listIn(record?.jsonUrl).findLast(block => block?.type === type)
  const video = last('video')
  const videoUrl: string = video?.value || ''
  return {
    title: (last('text')?.value || '') as string,
    videoUrl,
    videoImg: video?.image || (videoUrl && videoShotImg(videoUrl)),
  }
}

/** 9999, 1w, 1.2w */
export const getPlayVolumeString = (count?: number | null): string => {
  if (!count) return '0'
  return count < 10_000 ? String(count) : `${Math.round(count / 1000) / 10}w`
}

/** Makes a short video of goods; its `jsonUrl` holds a video when their media end in one. */
export const exchangeData = (goods: GoodsEvent): GoodsVideoItem & { jsonUrl: string } => {
  const item = goodsVideoItem(goods)
  return { ...item, jsonUrl: item.jsonUrl ?? '[]' }
}

/** Opens the recorder once the phone lets it store, film and listen. */
export const openShortVideoManager = async (): Promise<void> => {
  if (await allowed(['album', 'camera', 'microphone'])) openView('ShortVideoManager')
}
