import { Page } from '../../component/layout/Page'
import { NewsList } from '../../newsFeed/NewsList'
import { feedPage } from '../../newsFeed/newsPages'
import { BaseScreen } from '../../shell/BaseScreen'

export interface ExhibitionNewsListParams {
  merchantCode?: string
}

/** One enterprise's posts, without search or tabs. */
export default class ExhibitionNewsList extends BaseScreen<ExhibitionNewsListParams> {
  renderContentView() {
    const { merchantCode } = this.params
    return (
      <Page back={this.getBackView()} scroll={false}>
        <NewsList fetchPage={page => feedPage(page, { merchantCode })} />
      </Page>
    )
  }
}
