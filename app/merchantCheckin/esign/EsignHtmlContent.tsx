import { useState } from 'react'
import type { LoadStatus } from '../../component/form/rows'
import { Page } from '../../component/layout/Page'
import { WebFrame } from '../../component/web/WebFrame'
import { useMount, useUnmount } from '../../core/hooks/lifetime'
import { permissions } from '../../core/native/permissions'

export interface EsignPageParams {
  source?: string
  onClosed?: () => void
}

/** The page on which the signing service has a contract signed. It reports nothing back. */
export default function EsignHtmlContent({ source, onClosed }: EsignPageParams) {
  const [status, setStatus] = useState<LoadStatus>(source ? 'loading' : 'content')
  // The signer photographs his papers and films his face in the page, which cannot ask for the camera itself.
  useMount(() => source && permissions.ask(['camera']))
  useUnmount(() => onClosed?.())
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
          paying
          onLoadStart={() => setStatus('loading')}
          onLoadEnd={() => setStatus('content')}
        />
      )}
    </Page>
  )
}
