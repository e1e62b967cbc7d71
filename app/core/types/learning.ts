export interface LearningItem {
  id: number
  title: string
  /** A summary. */
  context?: string
  icon?: string
  /** `editor` and `image` are articles. */
  media: 'editor' | 'image' | 'audio' | 'video'
  /** How often it was read or played. */
  reading?: number
  /** The file of an audio or video lesson. */
  url?: string
  /** The owner and the enterprise of a live room. */
  userId?: string
  code?: string
}

export interface LearningType {
  id: number
  name: string
  icon: string
}

/** The garden's blocks stand by position: banners, types, items. */
export type GardenBlocks = [
  { dataList?: LearningItem[] }?,
  { name?: string; cateList?: LearningType[] }?,
  { id?: number; name?: string; tagList?: string[] }?,
]
