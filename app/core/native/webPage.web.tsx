import { useEffect, useImperativeHandle, useRef } from 'react'
import { useEffectEvent } from '../hooks/useEffectEvent'
import { stayInPage } from './backKey.web'
import type { PageMessage, WebPageProps } from './types'

/** A page of the client's own host could lift its sandbox, so it gets no origin at all. */
const sandbox = (url?: string) => {
  const own = !url || new URL(url, location.href).origin === location.origin
  return `allow-scripts allow-forms${own ? '' : ' allow-same-origin'}`
}

export function WebPage({ html, url, onMessage, onLoadEnd, ref }: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null)
  const hear = useEffectEvent((message: PageMessage) => onMessage?.(message))
  useImperativeHandle(ref, () => ({ send: text => frame.current?.contentWindow?.postMessage(text, '*') }))

  useEffect(() => {
    const listener = ({ source, origin, data }: MessageEvent) => {
      const own = source && source === frame.current?.contentWindow
      if (own && typeof data === 'string') hear({ text: data, origin })
    }
    window.addEventListener('message', listener)
    return () => window.removeEventListener('message', listener)
  }, [])

  // A frame that has moved on leaves entries in the browser's history, on which "back" would do nothing.
  const loads = useRef(0)
  const historyLength = useRef(history.length)
  useEffect(
    () => () => {
      if (loads.current > 1 || history.length !== historyLength.current) stayInPage()
    },
    [],
  )

  return (
    <iframe
      ref={frame}
      title="网页"
      {...(html === undefined ? { src: url } : { srcDoc: html })}
      sandbox={sandbox(html === undefined ? url : undefined)}
      allow="autoplay; fullscreen"
      referrerPolicy="no-referrer"
      onLoad={() => {
        loads.current++
        onLoadEnd?.()
      }}
      style={{ border: 0, flex: 1, width: '100%', minHeight: 0 }}
    />
  )
}
