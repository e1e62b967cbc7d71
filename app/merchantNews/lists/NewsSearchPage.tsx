import { Page } from '../../component/layout/Page'
import { NewsSearchResults } from '../newItem/NewsSearchResults'

/** The search results as a screen of their own. */
export default function NewsSearchPage() {
  return (
    <Page back title="企业动态" scroll={false}>
      <NewsSearchResults />
    </Page>
  )
}
