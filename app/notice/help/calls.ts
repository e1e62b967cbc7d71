import { get, gives, givesList, givesNothing, givesOrNull, type Page, REMOTE_URL } from '../../core/call'

/** 0 is an ordinary user, 1 the staff of an enterprise that has checked in. */
export type HelpRole = 0 | 1

export interface HelpType {
  id: string
  /** The code of this type, by which the next level is loaded. */
  code: string
  typeName: string
  icon?: string
}

export interface HelpQuestion {
  id: string
  title: string
}

export interface HelpSource {
  type: 'text' | 'image' | 'video'
  /** A paragraph of text, or the address of a picture or video. */
  source: string
  cover?: string
}

/** The user's verdict on an answer: "0" none yet, "1" solved, "2" not solved. */
export type Verdict = '0' | '1' | '2'

export interface HelpQuestionDetail {
  id: string
  sources: HelpSource[]
  userOptions: { status: Verdict }
}

export interface HelpQuery {
  index: number
  limit: number
  filter: null
  role: HelpRole | null
  classify: 'firstType' | 'secondType' | 'data'
  dataType: 'video' | 'graphic' | null
  pCode: string | null
}

const ROOT = `${REMOTE_URL}/biz/service/help/center`

export const helpCalls = {
  /** Returns types or questions, depending on `classify`. */
  getDataByRole: get(
    `${ROOT}/page/filter`,
    ({ pCode, ...query }: HelpQuery) => ({ ...query, pcode: pCode }),
    givesOrNull<Page<HelpType | HelpQuestion>>,
  ),
  /** The questions that people of a role ask most. */
  getDataByRoleNoLimit: get(
    `${ROOT}/getDataByRole`,
    ({ userId, role }: { role: HelpRole; userId?: string }) => ({ userId, role }),
    givesList<HelpQuestion>,
  ),
  operationHandle: get(
    `${ROOT}/save/operation`,
    ({ questionId, operation }: { operation: Verdict; questionId: string }) => ({ questionId, operation }),
    givesNothing,
  ),
  getQuestionDetail: get(
    `${ROOT}/info`,
    ({ id, userId }: { id: string; userId?: string }) => ({ id, userId }),
    gives<HelpQuestionDetail>,
  ),
}
