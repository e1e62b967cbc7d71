import { useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { WebView } from 'react-native-webview'
import { random } from '../utils/random'
import { anySource } from './fileInputs'
import { securePictures } from './securePictures'
import { topPage } from './topPage'
import type { WebPageProps } from './types'

/** What the page receives is a message event, as in a browser's frame. */
const delivery = (text: string) =>
  `window.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(text)} })); true`

/** A page that makes its process crash more often than this stays white. */
const MOST_CRASHES = 3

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
  /** The `key` of the view: a new view loads the page again. */
  const [life, setLife] = useState(0)
  const crashes = useRef(0)
  const reload = () => setLife(now => now + 1)
  useImperativeHandle(ref, () => ({ send: text => view.current?.injectJavaScript(delivery(text)) }))
  return (
    <WebView
      key={life}
      // Android stops the process that draws the page when other apps need the memory. The view would stay white.
      onRenderProcessGone={({ nativeEvent }) => {
        if (!nativeEvent.didCrash || crashes.current++ < MOST_CRASHES) reload()
      }}
      ref={view}
      source={
        html === undefined
          ? { uri: url!, headers: { 'Cache-Control': noCache ? 'no-cache' : 'cache' } }
          : { html }
      }
      // The view would hand every other scheme to the system by itself.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={request => mayOpen?.(request.url) ?? true}
      injectedJavaScriptBeforeContentLoaded={top.script + securePictures}
      injectedJavaScript={`${top.script}${securePictures}${anySource}${script}; true`}
      onMessage={({ nativeEvent }) => onMessage?.(top.read(nativeEvent.data, nativeEvent.url))}
      // A page that only changes its own address starts no load, and no end would follow.
      onLoadStart={({ nativeEvent }) => nativeEvent.loading && onLoadStart?.()}
      onLoadProgress={({ nativeEvent }) => nativeEvent.progress === 1 && onLoadEnd?.()}
      onLoadEnd={onLoadEnd}
      renderError={
        html === undefined
          ? renderError && (() => <View style={StyleSheet.absoluteFill}>{renderError(reload)}</View>)
          : () => <></>
      }
      mixedContentMode="compatibility"
      geolocationEnabled={false}
      downloadingMessage="正在下载，完成后在手机的下载文件夹里"
      lackPermissionToDownloadMessage="没有存储权限，无法下载"
      setSupportMultipleWindows={false}
      allowsInlineMediaPlayback
      mediaPlaybackRequiresUserAction={false}
      // In a sheet, Android would otherwise keep the finger from the page.
      onStartShouldSetResponder={() => true}
    />
  )
}
