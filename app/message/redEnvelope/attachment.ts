export type AttachmentKind = 'goods' | 'dynamic'
/** The record of goods or a post. */
export type AttachedItem = Record<string, any>

export interface AttachmentPickResult {
  attachedType: AttachmentKind
  item: AttachedItem
}

export const attachmentName = (item: AttachedItem): string => item.title || item.description || '动态'
