import { agencyCalls } from '../../core/calls/agency'
import { goodsCalls } from '../../core/calls/goods'
import { emit } from '../../core/events'
import { open, opener } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { AGENCY_ACCEPTED, type ProductAgent } from '../../core/types/agency'
import type { Enterprise } from '../../core/types/enterprise'
import type { PlayType } from '../../core/types/goods'
import { ON_SHELF, type SourceRecord } from '../../core/types/source'
import { AlertDialog } from '../../core/utils/alerts'

const { productAgentCancelAgent, productAgentCancelAll } = service({ ...agencyCalls, ...goodsCalls })

/** Estates are managed in the back office only; says so. */
export const isManagedInApp = ({ typeCode }: SourceRecord): boolean => {
  if (typeCode === 'estate') toast('房地产项目请到PC端进行相关操作')
  return typeCode !== 'estate'
}

/** Leads through the choice of a play type to the form that makes goods of an accepted agency. */
export const publishAgency = (agency: ProductAgent, merchantData?: Partial<Enterprise> | null): void => {
  const { product, name: title, description } = agency
  if (product.status !== ON_SHELF) return toast('货源状态异常无法发布')
  open('ActivityTypeSelect', {
    data: product,
    sendSourGoodType: '代理',
    onPress: (activityType: PlayType) =>
      opener('replace')('ProductActivityNew', {
        merchantData,
        activityType,
        productData: product,
        title,
        description,
        currentHandle: '一键发布',
        sendSourGoodType: '代理',
      }),
  })
}

/** Withdraws one application, or leaves one agency, after asking. */
export const leaveAgency = ({ code, status }: ProductAgent): void => {
  const [question, action] =
    status === AGENCY_ACCEPTED ? ['是否退出代理此货源', '退出代理'] : ['是否取消申请代理此货源', '取消申请']
  AlertDialog('提示', question, async () => {
    if (!d.user) return
    const { success, message } = await productAgentCancelAgent({ productAgentCode: code })
    if (!success) return toast(`${action}失败${message}`)
    toast(`${action}成功`)
    emit('exitAgentGoodSuccess')
    emit('GroupForAgencyApply')
    emit('GroupForAgency')
  })
}

/** Ends every agency with a brand, after asking. */
export const leaveBrand = (agentCode: string, storeCode: string): void =>
  AlertDialog('提示', '是否取消该商铺所有代理', async () => {
    if (!d.user) return
    const { success, message } = await productAgentCancelAll({ agentCode, storeCode })
    if (!success) return toast(`取消代理失败${message}`)
    toast('取消代理成功')
    emit('GroupForAgency')
    emit('exitAgentGoodSuccess')
  })
