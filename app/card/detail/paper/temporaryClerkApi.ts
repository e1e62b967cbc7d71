import type { Answer, InOf } from '../../../core/call'
import { type PaperCard, type PaperQuery, paperCardCalls } from '../../../core/calls/paperCards'
import { openView } from '../../../core/routing/open'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import { findInPages } from '../../../core/wholeList'

const api = service(paperCardCalls)

/** Shows the message of a failure and rejects with it. An answer without a payload rejects with null. */
const payloadOf = async <T>(request: Promise<Answer<T | null>>): Promise<T> => {
  const answer = await request
  if (!answer.success) toast(answer.message)
  return answer.success ? (answer.data ?? Promise.reject(null)) : Promise.reject(answer.message)
}

const FIRST_PAGE = { index: 1, limit: 20, orderBy: 'desc', orderValue: 'creatTime' } as const

/** The platform's store of the user's paper cards. */
export const temporaryClerkApi = {
  getTemporaryClerkList: (query: Partial<PaperQuery>) =>
    payloadOf(api.queryAllByLimit({ userId: d.user?.id, ...FIRST_PAGE, ...query })),
  /** A card as it is now. */
  async getTemporaryClerk(id: string): Promise<PaperCard | undefined> {
    const { success, message, data } = await findInPages(
      index => api.queryAllByLimit({ userId: d.user?.id, ...FIRST_PAGE, index, limit: 200 }),
      card => card.id === id,
    )
    if (success) return data
    toast(message)
    throw message
  },
  addTemporaryClerk: (fields: InOf<typeof paperCardCalls.add>) => payloadOf(api.add(fields)),
  updateTemporaryClerk: (fields: InOf<typeof paperCardCalls.edit>) => payloadOf(api.edit(fields)),
  deleteTemporaryClerk: ({ ids }: { ids: string }) =>
    payloadOf(api.deleteByIds({ operatorUserId: d.user?.id, ids })),
  /** How many of the user's paper cards hold the number. */
  checkHasPhone: ({ phone }: { phone: string }) => payloadOf(api.checkCount({ userId: d.user?.id, phone })),
}

/** What the list of paper cards does. Nothing here rejects. */
export const temporaryClerkListApi = {
  /** One page of the list. Null after a failure: the list then offers a retry. */
  getTemporaryClerkList: (query: Partial<PaperQuery>): Promise<PaperCard[] | null> =>
    temporaryClerkApi.getTemporaryClerkList(query).then(
      page => page.list,
      () => null,
    ),
  deleteClerk: ({ id }: PaperCard): Promise<boolean> =>
    temporaryClerkApi.deleteTemporaryClerk({ ids: JSON.stringify([id]) }).catch(() => false),
  navRouter: (card: PaperCard): void => openView('TemporaryDetail', card),
}
