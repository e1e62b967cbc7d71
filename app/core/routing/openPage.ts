import { Linking } from 'react-native'
import { toast } from '../toast'
import { isOfPlatform, leadsTo } from '../utils/webAddress'
import { detectionIsHttpsUsl } from './learning'
import { openView } from './open'

/** Shows a web page inside the client: one of the platform's own, or one that the platform itself names. */
export const openPage = (url: string, title?: string): void =>
  openView('HtmlContent', { content: { url, title } })

/**
 * Opens a link that a user or an enterprise has named. A foreign page opens in the phone's browser: the client's web view
 * would give it camera and microphone without a question, and it would pass for one of the platform.
 */
export const openAddress = (url: string, title?: string): void => {
  const target = leadsTo(url)
  if (target === 'page' && isOfPlatform(url)) openPage(url, title)
  else if (target === 'system' || detectionIsHttpsUsl(url))
    Linking.openURL(url).catch(() => toast('无法打开链接'))
  else toast('无法打开链接')
}
