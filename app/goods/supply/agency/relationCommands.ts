import { whyFailed } from '../../../core/answer'
/** The commands of an agent or a brand that concern all agencies between the two. */
import { agencyCalls, type Relation } from '../../../core/calls/agency'
import { goodsCalls } from '../../../core/calls/goods'
import { emit } from '../../../core/events'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ProductAgent } from '../../../core/types/agency'
import { AlertDialog } from '../../../core/utils/alerts'
import { askToEnd } from '../../agency/askToEnd'

const calls = service({ ...agencyCalls, ...goodsCalls })

export const switchOneClick = ({ agentAll, agentCode, storeCode }: ProductAgent): void => {
  const verb = agentAll ? '取消' : '开启'
  const send = async () => {
    const call = agentAll ? calls.productAgentAllCancel : calls.productAgentAllSave
    const { success, message } = await call({ storeCode, agentCode: d.user?.merchantCode || agentCode })
    toast(success ? `${verb}一键代理，${message}` : message)
    if (success) emit('GroupForAgency')
  }
  const text = agentAll
    ? '取消一键代理后供应商上架新货源时系统不会自动发起代理申请'
    : '开启一键代理后供应商上架新货源时将由系统自动发起代理申请'
  AlertDialog(`${verb}一键代理`, text, send, null, `确定${verb}`)
}

const endAll = (
  question: string,
  action: string,
  relation: Relation,
  send: () => Promise<{ success: boolean; message: string }>,
) =>
  askToEnd(
    question,
    relation,
    async () => {
      if (!d.user) return
      const { success, message } = await send()
      if (!success) return toast(`${action}失败，${whyFailed(message)}`)
      toast(`${action}成功`)
      emit('GroupForAgencyApply')
      emit('GroupForAgency')
    },
    '确认',
  )

/** The brand ends every agency of one agent. */
export const dismissAgent = ({ agentCode }: ProductAgent, storeCode: string): void => {
  const relation = { agentCode, storeCode }
  endAll('是否取消该代理商对您所有货源的代理权', '取消代理权', relation, () =>
    calls.productAgentRejectAll({ ...relation, cancelAll: 1 }),
  )
}

/** The agent ends every agency with one brand. */
export const quitBrand = ({ storeCode }: ProductAgent): void => {
  const relation = { agentCode: d.user?.merchantCode ?? '', storeCode }
  endAll('是否退出该品牌厂家的所有代理', '退出代理权', relation, () => calls.productAgentCancelAll(relation))
}
