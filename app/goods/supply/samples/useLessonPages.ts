import { documentCalls } from '../../../core/calls/documents'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { usePages } from '../../list/PagedRows'

const { promoter_biz_doc_page_filter } = service(documentCalls)

/**
 * Pages for a sample list whose rows are fixed. It loads the lessons only to have something to page through.
 */
export const useLessonPages = () =>
  usePages(
    pageIndex =>
      promoter_biz_doc_page_filter(d.user?.promoter === 1 ? 'promoter' : 'all', pageIndex, 10, 'audio'),
    { firstIndex: 0 },
  )
