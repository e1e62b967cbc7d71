import { useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { WebView } from 'react-native-webview'
import { random } from '../utils/random'
import { topPage } from './topPage'
import type { WebPageProps } from './types'

/** What the page receives is a message event, as in a browser's frame. */
const delivery = (text: string) =>
  `window.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(text)} })); true`

export function WebPage({
  html,
  url,
  mayOpen,
  script = '',
  onMessage,
  noCache,
  onLoadStart,
  onLoadEnd,
  renderError,
  ref,
}: WebPageProps) {
  const view = useRef<WebView>(null)
  const [top] = useState(() => topPage(random(16)))
  /** Android may stop the process that draws the page while another app is in front. A new view then loads it again. */
  const [life, setLife] = useState(0)
  useImperativeHandle(ref, () => ({ send: text => view.current?.injectJavaScript(delivery(text)) }))
  return (
    <WebView
      key={life}
      onRenderProcessGone={({ nativeEvent }) => nativeEvent.didCrash || setLife(life + 1)}
      ref={view}
      source={
        html === undefined
          ? { uri: url!, headers: { 'Cache-Control': noCache ? 'no-cache' : 'cache' } }
          : { html }
      }
      // The view would hand every other scheme to the system by itself.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={request => mayOpen?.(request.url) ?? true}
      injectedJavaScriptBeforeContentLoaded={top.script}
      injectedJavaScript={`${top.script}${script}; true`}
      onMessage={({ nativeEvent }) => onMessage?.(top.read(nativeEvent.data, nativeEvent.url))}
      onLoadStart={onLoadStart}
      onLoadEnd={onLoadEnd}
      renderError={
        html === undefined
          ? renderError && (() => <View style={StyleSheet.absoluteFill}>{renderError()}</View>)
          : () => <></>
      }
      mixedContentMode="never"
      setSupportMultipleWindows={false}
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      // In a sheet, Android would otherwise keep the finger from the page.
      onStartShouldSetResponder={() => true}
    />
  )
}
