import type { PageMessage } from './types'

const isOrigin = (address: string) => /^https?:\/\/[^/]+$/.test(address)

/**
 * Newer web views tell the origin of each message. Older ones name the address of the top page, also when a
 * frame inside it speaks: there the top page alone learns a word to put before its messages.
 */
export const topPage = (word: string) => ({
  /** Runs in the top page, before its content and once more when that has loaded. */
  script: `(function () {
  var client = window.ReactNativeWebView
  if (!client || client.addEventListener || client.isTopPage) return
  window.ReactNativeWebView = {
    isTopPage: true,
    postMessage: function (text) { client.postMessage('${word}' + text) },
  }
})();`,
  /** `sender` is what the web view says. A sender that has not proved to be the top page has no origin. */
  read(text: string, sender: string): PageMessage {
    if (isOrigin(sender)) return { text, origin: sender }
    return text.startsWith(word) ? { text: text.slice(word.length), origin: sender } : { text, origin: '' }
  },
})
