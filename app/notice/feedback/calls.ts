import {
  get,
  givesList,
  givesNothing,
  givesOrNull,
  type Page,
  params,
  post,
  REMOTE_URL,
} from '../../core/call'

export interface FeedbackType {
  id: number
  typeName: string
}

export type NewFeedback = {
  content: string
  companyName: string
  promoterCode?: string
  phone?: string
  feedTypeId: number
  /** JSON text of the screenshots' addresses. */
  url?: string
  version?: string
  deviceInfo?: string
}

export interface FeedbackRecord {
  id: string
  content: string
  typeName: string
  createTime: number
  /** "0" is open; "1" and "2" are solved. */
  result: string
  replyContent: string | null
}

export const feedbackCalls = {
  feedbackTypes: get(`${REMOTE_URL}/feedback/types`, () => ({}), givesList<FeedbackType>),
  post_back_add: post(`${REMOTE_URL}/feedback/add`, params<NewFeedback>, givesNothing),
  feedbackPage: get(
    `${REMOTE_URL}/feedback/page`,
    (pageIndex: number) => ({ pageIndex, pageLimit: 20 }),
    givesOrNull<Page<FeedbackRecord>>,
  ),
}
