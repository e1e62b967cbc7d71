import { rowsIn } from '../../core/call'
import { merchantPayApi } from '../../core/merchantPayApi'
import { isCurrent, sessionNumber } from '../../core/session'
import { d } from '../../core/state'
import { agreementListAction, configureStore } from '../../core/store'

/** Loads the user's agreements into the store. Answers false when that fails. */
export const reloadAgreementList = async (): Promise<boolean> => {
  if (!d.user) return false
  const session = sessionNumber()
  const answer = await merchantPayApi.getAgreementList({ userId: d.user.id })
  if (answer.success && isCurrent(session))
    configureStore().dispatch(agreementListAction(rowsIn(answer.data)))
  return answer.success
}

export const submittingText = (fileName = '') => `您正在提交和《${fileName}》相关协议的资料`
