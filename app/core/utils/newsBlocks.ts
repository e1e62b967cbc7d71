import type { NewsRecord } from '../types/news'
import { jsonParse } from './json'
import { isImage, isVideo } from './mediaAddress'
import { textOnly } from './values'

/** A block of a post, safe to draw. */
export interface PostBlock {
  /** The type as it was stored. */
  type: string
  /** How it shows: an `image` block may hold a video, and a `web` block is a panorama link. */
  kind: 'text' | 'picture' | 'video' | 'link' | 'nothing'
  /** The text, or the address. */
  value: string
  cover?: string
  is3D?: boolean
}

export type PostContent = Partial<Pick<NewsRecord, 'json' | 'fileUrls' | 'description'>>

const readBlock = (stored: any): PostBlock => {
  const type = textOnly(stored?.type)
  const value = textOnly(stored?.value)
  const cover = textOnly(stored?.image) || undefined
  if (type === 'text') return { type, kind: 'text', value }
  if (type === 'image' && isImage(stored.value)) return { type, kind: 'picture', value }
  if (type === 'video' || (type === 'image' && isVideo(stored.value)))
    return { type, kind: 'video', value, cover }
  if (type === 'link') return { type, kind: 'link', value, cover, is3D: Boolean(stored.is3D) }
  const page = { value: textOnly(stored?.value?.value), cover: textOnly(stored?.value?.image) }
  if (type === 'web' && page.value && page.cover) return { type, kind: 'link', ...page, is3D: true }
  return { type, kind: 'nothing', value }
}

const fileBlock = (value: string): PostBlock =>
  isVideo(value) ? { type: 'video', kind: 'video', value } : { type: 'image', kind: 'picture', value }

/** The blocks of `json`, or of `fileUrls` for a post without it. Null when `json` cannot be read. */
export const readBlocks = ({ json, fileUrls }: PostContent): PostBlock[] | null => {
  if (!json) return (fileUrls ?? []).map(fileBlock)
  const stored: unknown = jsonParse(json)
  return Array.isArray(stored) ? stored.map(readBlock) : null
}

export const blocksOf = (post: PostContent): PostBlock[] => readBlocks(post) ?? []

export const mediaOf = (post: PostContent): PostBlock[] =>
  blocksOf(post).filter(({ kind }) => kind !== 'text' && kind !== 'nothing')

/** The first text block. */
export const postText = (post: PostContent): string =>
  blocksOf(post).find(({ kind }) => kind === 'text')?.value ?? ''

export const addressesOf = (post: PostContent, wanted: 'picture' | 'video'): string[] =>
  blocksOf(post).flatMap(({ kind, value }) => (kind === wanted ? [value] : []))
