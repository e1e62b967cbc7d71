import { useState } from 'react'
import type { LoadStatus } from '../../component/form/rows'
import { Page } from '../../component/layout/Page'
import { WebFrame } from '../../component/web/WebFrame'
import { useUnmount } from '../../core/hooks/lifetime'

export interface EsignPageParams {
  source?: string
  /** Called once when the screen closes. */
  exitCallback?: () => void
}

/** The signing service's own page. */
export default function EsignHtmlContent({ source, exitCallback }: EsignPageParams) {
  const [status, setStatus] = useState<LoadStatus>(source ? 'loading' : 'content')
  useUnmount(() => exitCallback?.())
  return (
    <Page
      title={status === 'loading' ? '正在跳转第三方签署' : 'e签宝签署'}
      back
      status={status}
      scroll={false}
    >
      {Boolean(source) && (
        <WebFrame
          url={source}
          noCache
          onLoadStart={() => setStatus('loading')}
          onLoadEnd={() => setStatus('content')}
        />
      )}
    </Page>
  )
}
