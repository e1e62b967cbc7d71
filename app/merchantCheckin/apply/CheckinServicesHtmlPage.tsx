import { Page } from '../../component/layout/Page'
import { WebFrame } from '../../component/web/WebFrame'
import { checkinServicesDetail, checkinServicesDetailTest } from '../../core/appConstants'
import { SERVER_NAME } from '../../core/config'
import { openPage } from '../../core/routing/openPage'
import { jsonParse } from '../../core/utils/json'

export interface ServicesPageParams {
  content?: { title?: string; url?: string }
}

/** Opens the page of the function that is named in a message. */
const hear = (text: string) => {
  const record = jsonParse(text)
  if (record?.parentIndex === undefined) return
  const query = ['parentIndex', 'childrenIndex', 'merchantType']
    .filter(name => ['string', 'number'].includes(typeof record[name]))
    .map(name => `${name}=${encodeURIComponent(record[name])}`)
  const page = SERVER_NAME === 'test' ? checkinServicesDetailTest : checkinServicesDetail
  openPage(`${page}?${query.join('&')}`, '专享功能')
}

/** The page of a type's functions. */
export default function CheckinServicesHtmlPage({ content }: ServicesPageParams) {
  const { title, url } = content ?? {}
  return (
    <Page title={title} back={Boolean(title)} scroll={false}>
      {Boolean(url) && <WebFrame url={url} noCache onMessage={hear} />}
    </Page>
  )
}
