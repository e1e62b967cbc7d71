import { type ReactNode, useEffect } from 'react'
import { Linking } from 'react-native'
import { useEffectEvent } from '../../core/hooks/useEffectEvent'
import type { PageMessage } from '../../core/native/types'
import { WebPage } from '../../core/native/webPage'
import { isOwnPage, leadsTo } from '../../core/utils/webAddress'
import { EmptyStateView } from '../states/EmptyStateView'
import { ErrorStateView } from '../states/ErrorStateView'

interface Props {
  /** HTML to show in place of the page at `url`. */
  html?: string
  url?: string
  /** The page takes a payment, or has a face proved: it may open the apps of the payment channels. */
  paying?: boolean
  /** Runs in the page when it has loaded. */
  script?: string
  /** Called with the messages of the platform's own pages. Those of other pages are dropped. */
  onMessage?: (text: string) => void
  noCache?: boolean
  onLoadStart?: () => void
  onLoadEnd?: () => void
}

const FAILED = '网页无法打开'

const failed = (reload?: () => void): ReactNode => <ErrorStateView title={FAILED} onPress={reload} />

const openOutside = (address: string) => void Linking.openURL(address).catch(() => undefined)

/** A web page inside a screen. It keeps to the web: nothing in it reaches the phone or the client. */
export function WebFrame({ html, url = '', paying, onMessage, ...rest }: Props) {
  const isRefused = !html && leadsTo(url) !== 'page'
  // Tells a screen that waits for `onLoadEnd`, because no page loads here.
  const endLoading = useEffectEvent(() => rest.onLoadEnd?.())
  useEffect(() => {
    if (isRefused) endLoading()
  }, [isRefused])
  // Pages without encryption open in the phone's browser.
  if (isRefused && /^http:/i.test(url))
    return (
      <EmptyStateView
        title={FAILED}
        imgSource="network"
        btnText="用浏览器打开"
        onPress={() => openOutside(url)}
      />
    )
  if (isRefused) return failed()

  const mayOpen = (address: string) => {
    const target = leadsTo(address, paying)
    if (target === 'system') openOutside(address)
    return target === 'page'
  }
  const hear = ({ text, origin }: PageMessage) => {
    if (isOwnPage(origin)) onMessage?.(text)
  }
  const source = html ? { html } : { url }
  return <WebPage {...rest} {...source} mayOpen={mayOpen} onMessage={hear} renderError={failed} />
}
