import { Page } from '../../component/layout/Page'
import { WebFrame } from '../../component/web/WebFrame'
import { checkinServicesDetail, checkinServicesDetailTest } from '../../core/appConstants'
import { SERVER_NAME } from '../../core/config'
import { openPage } from '../../core/routing/openPage'
import { jsonParse } from '../../core/utils/json'
import { BaseScreen } from '../../shell/BaseScreen'

export interface ServicesPageParams {
  content?: { title?: string; url?: string }
}

/** The page of a type's functions. It names a function in a message, and that one's page opens. */
export default class CheckinServicesHtmlPage extends BaseScreen<ServicesPageParams> {
  private hear = (text: string) => {
    const record = jsonParse(text)
    if (record?.parentIndex === undefined) return
    const query = ['parentIndex', 'childrenIndex', 'merchantType']
      .filter(name => ['string', 'number'].includes(typeof record[name]))
      .map(name => `${name}=${encodeURIComponent(record[name])}`)
    const page = SERVER_NAME === 'test' ? checkinServicesDetailTest : checkinServicesDetail
    openPage(`${page}?${query.join('&')}`, '专享功能')
  }

  renderContentView() {
    const { title, url } = this.params.content ?? {}
    return (
      <Page title={title} back={title && this.getBackView()} scroll={false}>
        {Boolean(url) && <WebFrame url={url} noCache onMessage={this.hear} />}
      </Page>
    )
  }
}
