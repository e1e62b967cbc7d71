import { Page } from '../../component/layout/Page'
import { BaseScreen } from '../../shell/BaseScreen'
import { NewsList } from '../newItem/NewsList'
import { feedPage } from '../newItem/newsPages'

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
