import { rowsIn } from '../../core/call'
import { merchantPayApi } from '../../core/merchantPayApi'
import { isCurrent, sessionNumber } from '../../core/session'
import { d } from '../../core/state'
import { agreementListAction, configureStore } from '../../core/store'

/** Loads the user's agreements into the store. After a failure the former ones stay, unless one may have changed. */
export const reloadAgreementList = async (mayHaveChanged = false): Promise<void> => {
  if (!d.user) return
  const session = sessionNumber()
  const answer = await merchantPayApi.getAgreementList({ userId: d.user.id })
  if (isCurrent(session) && (answer.success || mayHaveChanged))
    configureStore().dispatch(agreementListAction(answer.success ? rowsIn(answer.data) : null))
}

export const submittingText = (fileName = '') => `您正在提交和《${fileName}》相关协议的资料`
