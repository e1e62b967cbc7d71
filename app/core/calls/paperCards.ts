import { CLOUD_URL, get, gives, givesOrNull, givesPage, params, post } from '../call'

export const PAPER_FIELDS = [
  'name',
  'headimg',
  'phone',
  'email',
  'addr',
  'company',
  'position',
  'wx',
] as const

export type PaperFields = Record<(typeof PAPER_FIELDS)[number], string>

/** A contact taken from a printed card. Only who recorded it sees it. */
export interface PaperCard extends PaperFields {
  id: string
  type: string
  creatTime: number
}

/** `desc` is the Chinese label of a recognised field. */
export interface CardRecognitionResult {
  cardsinfo?: { items?: { desc: string; content: string }[] }[]
}

export interface PaperQuery {
  userId?: string
  index: number
  limit: number
  orderBy: 'asc' | 'desc'
  orderValue: string
}

type Written = Partial<PaperFields> & { operatorUserId?: string; type: string }

export const paperCardCalls = {
  queryAllByLimit: get(`${CLOUD_URL}/form/queryAllByLimit`, params<PaperQuery>, givesPage<PaperCard>),
  add: post(
    `${CLOUD_URL}/form/add`,
    params<Written & { operatorClerkMerchantCode: string }>,
    givesOrNull<PaperCard>,
  ),
  edit: post(`${CLOUD_URL}/form/edit`, params<Written & { id: string }>, givesOrNull<PaperCard>),
  /** `ids` is the JSON text of a list. */
  deleteByIds: post(
    `${CLOUD_URL}/form/deleteByIds`,
    params<{ operatorUserId?: string; ids: string }>,
    givesOrNull<boolean>,
  ),
  /** How many of the user's paper cards hold the number. */
  checkCount: get(`${CLOUD_URL}/form/checkCount`, params<{ userId?: string; phone: string }>, gives<number>),
  scanClerkPromis: post(
    `${CLOUD_URL}/recognise`,
    (image: string) => ({ image }),
    gives<CardRecognitionResult>,
    'reads',
  ),
}
