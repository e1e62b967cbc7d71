import type { PaperCard, PaperFields } from '../../../core/calls/paperCards'
import { emit } from '../../../core/events'
import { interfaceGlobals } from '../../../core/interfaceGlobals'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { Edits } from '../../../core/utils/edits'
import { paperFault } from './paperRules'
import { temporaryClerkApi } from './temporaryClerkApi'

const check = (fields: PaperFields) => {
  const fault = paperFault(fields)
  toast(fault)
  if (fault) throw '校验没通过'
}

const byUser = () => ({ operatorUserId: d.user?.id, type: 'shooting' })

/** Checks and saves paper cards, and tells the user how it went. */
export const temporaryCardService = {
  async addClerk(fields: PaperFields): Promise<PaperCard> {
    check(fields)
    const card = await temporaryClerkApi.addTemporaryClerk({
      ...fields,
      ...byUser(),
      operatorClerkMerchantCode: interfaceGlobals.currentMerchantCodeInClerk,
    })
    toast('新增临时名片成功！')
    return card
  },

  async editeClerk(typed: PaperCard, edits: Edits<PaperCard>): Promise<PaperCard> {
    check(typed)
    const fresh = await temporaryClerkApi.getTemporaryClerk(typed.id)
    const record = fresh ? edits.over(typed, fresh) : typed
    const card = await temporaryClerkApi.updateTemporaryClerk({ ...record, ...byUser() })
    toast('临时名片编辑成功')
    emit('editeTemporaryClerkInfoSuccess', record)
    return card
  },

  checkHasPhone: temporaryClerkApi.checkHasPhone,
}
