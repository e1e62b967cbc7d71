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
  /** The addresses of the screenshots as JSON. */
  url?: string
  version?: string
  deviceInfo?: string
}

export interface FeedbackRecord {
  id: string
  content: string
  typeName: string
  createTime: number
  /** "0" means open, "1" and "2" mean solved. */
  result: string
  replyContent?: string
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
