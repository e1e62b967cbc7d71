import { get, givesPage, REMOTE_URL } from '../call'

/** A lesson for promoters or for everybody. */
export interface LessonRecord {
  id: string
  title: string
  /** The audio or video file. */
  url: string
  icon?: string
  /** Ready to show. */
  duration?: string
}

export const documentCalls = {
  promoter_biz_doc_page_filter: get(
    `${REMOTE_URL}/promoter/biz/doc/pageFilter`,
    (role: 'promoter' | 'all', pageIndex: number, pageLimit: number, type: 'audio' | 'video') => ({
      role,
      pageIndex,
      pageLimit,
      type,
    }),
    givesPage<LessonRecord>,
  ),
}
