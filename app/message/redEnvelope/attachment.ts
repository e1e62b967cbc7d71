export type AttachmentKind = 'goods' | 'dynamic'
/** Goods, or a post. */
export type AttachedItem = Record<string, any>

export interface Attachment {
  attachedType: AttachmentKind
  item: AttachedItem
  /** The id of the record, which shows it as chosen the next time. */
  selectedIndex: string
}

export const attachmentName = (item: AttachedItem): string => item.title || item.description || '动态'
