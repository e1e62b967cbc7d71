import { refuse } from './refusal'

/** Reads a list that came as JSON text; null when none was sent. */
export const listIn = (text: string | undefined): string[] | null => {
  if (!text || text === 'null') return null
  try {
    const list: unknown = JSON.parse(text)
    if (Array.isArray(list)) return list.filter(one => one !== null).map(String)
  } catch {
    // Refused below, like every other text that is not a list.
  }
  return refuse('参数格式不正确', 'list.invalid')
}
