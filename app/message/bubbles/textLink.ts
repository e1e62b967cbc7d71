/** Matches a web address. It ends at a space, a Chinese character, or the punctuation of the sentence around it. */
const LINK =
  /https?:\/\/[^\s"'<>\u2e80-\u9fff\uff00-\uffef“”‘’…]*[^\s"'<>\u2e80-\u9fff\uff00-\uffef“”‘’….,:;!?)]/gi

/** Splits a text at its last web address. Without an address the whole text comes first. */
export const splitAtLink = (text: string): [before: string, link: string, after: string] => {
  const found = [...text.matchAll(LINK)].at(-1)
  if (!found) return [text, '', '']
  const [link] = found
  return [text.slice(0, found.index), link, text.slice(found.index + link.length)]
}
