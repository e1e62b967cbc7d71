import { Page } from '../../component/layout/Page'
import { BaseScreen } from '../../shell/BaseScreen'
import { NewsSearchResults } from '../newItem/NewsSearchResults'

/** The search results as a screen of their own. */
export default class NewsSearchPage extends BaseScreen {
  renderContentView() {
    return (
      <Page title="企业动态" back={this.getBackView()} scroll={false}>
        <NewsSearchResults />
      </Page>
    )
  }
}
