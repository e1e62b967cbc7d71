import type { Answer } from '../../core/call'
import {
  type PaperCard,
  type PaperFields,
  type PaperQuery,
  paperCardCalls,
} from '../../core/calls/paperCards'
import { emit } from '../../core/events'
import { interfaceGlobals } from '../../core/interfaceGlobals'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { paperFault } from './paperRules'

const api = service(paperCardCalls)

/** Shows the message of a failure and rejects with it. An answer without a payload rejects with null. */
const payloadOf = async <T>(request: Promise<Answer<T | null>>): Promise<T> => {
  const answer = await request
  if (!answer.success) toast(answer.message)
  return answer.success ? (answer.data ?? Promise.reject(null)) : Promise.reject(answer.message)
}

const check = (fields: PaperFields) => {
  const fault = paperFault(fields)
  toast(fault)
  if (fault) throw '校验没通过'
}

const byUser = () => ({ operatorUserId: d.user?.id, type: 'shooting' })

/** The user's paper cards. */
export const temporaryCardService = {
  /** Null when the page cannot be had. */
  getTemporaryClerkList: (query: Partial<PaperQuery>): Promise<PaperCard[] | null> =>
    payloadOf(
      api.queryAllByLimit({
        userId: d.user?.id,
        index: 1,
        limit: 20,
        orderBy: 'desc',
        orderValue: 'creatTime',
        ...query,
      }),
    ).then(
      page => page.list,
      () => null,
    ),

  async addClerk(fields: PaperFields): Promise<PaperCard> {
    check(fields)
    const card = await payloadOf(
      api.add({
        ...fields,
        ...byUser(),
        operatorClerkMerchantCode: interfaceGlobals.currentMerchantCodeInClerk,
      }),
    )
    toast('新增临时名片成功！')
    return card
  },

  async editeClerk(record: PaperCard): Promise<PaperCard> {
    check(record)
    const card = await payloadOf(api.edit({ ...record, ...byUser() }))
    toast('临时名片编辑成功')
    emit('editeTemporaryClerkInfoSuccess', record)
    return card
  },

  deleteClerk: ({ id }: PaperCard): Promise<boolean> =>
    payloadOf(api.deleteByIds({ operatorUserId: d.user?.id, ids: JSON.stringify([id]) })).catch(() => false),

  /** How many of the user's paper cards hold the number. */
  checkHasPhone: ({ phone }: { phone: string }): Promise<number> =>
    payloadOf(api.checkCount({ userId: d.user?.id, phone })),
}
