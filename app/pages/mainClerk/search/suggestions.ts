import type { SuggestionSource } from '../calls'

export interface Suggestion {
  name: string
  /** Says whether it is a person's name or an enterprise's. */
  position: string
}

/** The names that contain the typed text, in small or capital letters, each once. */
export const filterRemindKeys = (sources: SuggestionSource[], inputText: string): Suggestion[] => {
  const found = new Map<string, string>()
  const typed = inputText.toLowerCase()
  const offer = (text: string | undefined, label: string) => {
    if (text?.toLowerCase().includes(typed) && !found.has(text)) found.set(text, label)
  }
  for (const { name, merchantName } of sources) {
    offer(name, '名字 ')
    offer(merchantName, '公司')
  }
  return [...found].map(([name, position]) => ({ name, position }))
}
