import { LEARNING_PAGES } from '../config'
import { d } from '../state'

interface LearningItem {
  id?: number | string
  jumpUrl?: string
}

export const detectionIsHttpsUsl = (text?: string | null): boolean => /^https?:\/\//i.test(text ?? '')

const page = (name: string, id: number | string) =>
  `${LEARNING_PAGES}/${name}?pageId=${encodeURIComponent(id)}`

const sharer = (withUser: boolean) => {
  const { code, id } = d.user ?? {}
  if (!code || (withUser && !id)) return ''
  const credit = `&higherLevelCode=${encodeURIComponent(code)}`
  return withUser ? `${credit}&userId=${encodeURIComponent(id!)}` : credit
}

/** Address of an item's page in the learning garden. */
export const jumpHTMLDetail = (item?: LearningItem | null): string | undefined =>
  item?.id ? page('learningClassify', item.id) + sharer(true) : undefined

export const learningCornerHTML = (item?: LearningItem | null): string | undefined => {
  if (!item?.id) return undefined
  if (detectionIsHttpsUsl(item.jumpUrl)) return item.jumpUrl
  return page('learningCornerNew', item.jumpUrl || item.id) + sharer(false)
}
