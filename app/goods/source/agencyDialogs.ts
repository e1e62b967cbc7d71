import { reasonOr } from '../../core/answer'
import { agencyCalls } from '../../core/calls/agency'
import { ask } from '../../core/dialog'
import { merchantUpgradePage } from '../../core/routing/checkin'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { AGENT_LEVEL_ERROR } from '../../core/types/agency'
import { fen2yuan } from '../../core/utils/money'
import { type ActingParams, actingCode } from '../acting'

const { agent_level_info } = service(agencyCalls)

/** Tells why an application was refused. At its cap of brands, the user's own enterprise is offered a higher one. */
export const explainRefusal = async (
  { resultCode, message }: { resultCode: string; message: string },
  acting: ActingParams,
): Promise<void> => {
  if (resultCode !== AGENT_LEVEL_ERROR) return toast(message)
  if (acting.permissionCode) return toast(`已经达到最大代理厂家数量！${reasonOr(message, '')}`)
  const storeCode = actingCode(acting)
  const { success, data: level } = await agent_level_info(storeCode)
  if (!success || !level) return toast(message)
  const pay = () => {
    if (!d.user || !level.fee) return
    const payPrice = fen2yuan(level.fee)
    openView('UserThirdPathPay', { data: { storeCode }, payPrice, type: 'agentLevel', title: '增加代理上限' })
  }
  ask({
    title: '提示',
    description: message,
    buttons: [
      { label: '支付增加上限', onPress: pay },
      { label: '立刻升级', onPress: () => merchantUpgradePage() },
    ],
    onDismiss: () => {},
  })
}

/** `delegatedList` is where the applications of a delegated enterprise are looked at. */
export const confirmApplied = (
  { permissionCode }: ActingParams,
  delegatedList: 'GroupApplicationForAgency' | 'PageAgentGoods',
  onDone: () => void,
): void => {
  const look = () =>
    permissionCode
      ? openView(delegatedList, { permissionCode, showTitle: true, firstTab: '待审核' })
      : openView('GroupGoodsManagement', { jumpTabName: 'PageAgentGoods', firstTab: '待审核' })
  ask({
    title: '申请成功',
    description: '待品牌厂家审批申请，通过后可查看出厂价并二次编辑开始售卖。',
    buttons: [
      { label: '前往查看', onPress: look },
      { label: '完成', onPress: onDone },
    ],
    onDismiss: () => {},
  })
}
