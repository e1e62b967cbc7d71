import { Page } from '../../component/layout/Page'
import { NewsList } from '../newItem/NewsList'
import { feedPage } from '../newItem/newsPages'

export interface ExhibitionNewsListParams {
  merchantCode?: string
}

/** One enterprise's posts, without search or tabs. */
export default function ExhibitionNewsList({ merchantCode }: ExhibitionNewsListParams) {
  return (
    <Page back scroll={false}>
      <NewsList fetchPage={page => feedPage(page, { merchantCode })} />
    </Page>
  )
}
