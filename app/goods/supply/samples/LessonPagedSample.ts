import { documentCalls } from '../../../core/calls/documents'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { BaseScreen } from '../../../shell/BaseScreen'
import { pagerOf } from '../../list/PagedRows'

const { promoter_biz_doc_page_filter } = service(documentCalls)

/** A sample list with fixed rows. It pages through the lessons only to have something to page through. */
export abstract class LessonPagedSample<S = object> extends BaseScreen<object, S> {
  protected pager = pagerOf(
    pageIndex =>
      promoter_biz_doc_page_filter(d.user?.promoter === 1 ? 'promoter' : 'all', pageIndex, 10, 'audio'),
    () => this.forceUpdate(),
    0,
  )

  componentDidMount() {
    this.pager.refresh()
  }
}
