import { withoutOrigin } from '../core/origin'
import { refuse } from '../core/refusal'

const LONGEST_TITLE = 30

export const titleIn = (text = ''): string => {
  const title = text.trim()
  if (!title) refuse('直播标题不能为空')
  return title.length > LONGEST_TITLE ? refuse('直播标题过长') : title
}

export const coverIn = (address: string | undefined, origin: string): string =>
  /^(https?:\/)?\//.test(address ?? '')
    ? JSON.parse(withoutOrigin(JSON.stringify(address), origin))
    : refuse('直播间封面不能为空')
