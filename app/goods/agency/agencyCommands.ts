import { isLost, whyFailed } from '../../core/answer'
import { agencyCalls } from '../../core/calls/agency'
import { goodsCalls } from '../../core/calls/goods'
import { emit } from '../../core/events'
import { changeView, openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { AGENCY_ACCEPTED, type ProductAgent } from '../../core/types/agency'
import type { Enterprise } from '../../core/types/enterprise'
import { ON_SHELF, type SourceRecord } from '../../core/types/source'
import { AlertDialog } from '../../core/utils/alerts'
import { format } from '../../core/utils/dates'
import { type ActingParams, actingCode, actingRecord } from '../acting'
import { askToEnd } from './askToEnd'

const { productAgentNew, productAgentCancelAgent, productAgentCancelAll } = service({
  ...agencyCalls,
  ...goodsCalls,
})

/** Whether a source can be managed in the app. For an estate, a toast refers to the back office. */
export const isManagedInApp = ({ typeCode }: SourceRecord): boolean => {
  if (typeCode === 'estate') toast('房地产项目请到PC端进行相关操作')
  return typeCode !== 'estate'
}

/** Leads through the choice of a play type to the form that makes goods of an accepted agency. */
export const publishAgency = (agency: ProductAgent, merchantData?: Partial<Enterprise> | null): void => {
  const { product, name: title, description } = agency
  if (product.status !== ON_SHELF) return toast('货源状态异常无法发布')
  openView('ActivityTypeSelect', {
    data: product,
    storeCode: merchantData?.code,
    sendSourGoodType: '代理',
    onChosen: activityType =>
      changeView('ProductActivityNew', {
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

/** Does the same as `publishAgency` for the lists of agency records, where every play type is offered. */
export const editAgency = (
  { product, name: title, description }: ProductAgent,
  acting: ActingParams,
): void => {
  if (product.typeCode === 'estate') return toast('房地产项目请在PC端进行编辑！')
  if (product.status !== ON_SHELF) return toast('货源状态异常无法发布')
  openView('ActivityTypeSelect', {
    onChosen: activityType =>
      changeView('ProductActivityNew', {
        merchantData: actingRecord(acting),
        activityType,
        productData: product,
        title,
        description,
        sendSourGoodType: '代理',
      }),
  })
}

/** Records carry their times as epoch milliseconds or as text. */
const wholeMinute = (time: string | number) =>
  typeof time === 'number' ? format(time, 'YYYY-MM-DD HH:mm:00') : `${time.slice(0, 16)}:00`

/** Applies anew after an agency has ended or was rejected, after asking. */
export const applyAgain = (
  { product, storeCode, startTime, endTime }: ProductAgent,
  acting: ActingParams,
): void =>
  AlertDialog('提示', '是否再次申请此货源', async () => {
    if (!d.user) return
    const { success, message } = await productAgentNew({
      agentCode: actingCode(acting),
      productCode: product.code,
      storeCode,
      startTime: wholeMinute(startTime),
      endTime: wholeMinute(endTime),
    })
    toast(success ? '申请成功' : `申请失败，${whyFailed(message)}`)
    if (success) emit('GroupForAgency')
  })

/** Withdraws one application, or leaves one agency, after asking. */
export const leaveAgency = ({ code, status, agentCode, productCode }: ProductAgent): void => {
  const [question, action] =
    status === AGENCY_ACCEPTED ? ['是否退出代理此货源', '退出代理'] : ['是否取消申请代理此货源', '取消申请']
  askToEnd(question, { agentCode, productCode }, async () => {
    if (!d.user) return
    const answer = await productAgentCancelAgent({ productAgentCode: code })
    toast(answer.success ? `${action}成功` : `${action}失败，${whyFailed(answer.message)}`)
    // Also after a refusal: an earlier try may have arrived. Without a network the lists stay.
    if (isLost(answer)) return
    emit('exitAgentGoodSuccess')
    emit('GroupForAgencyApply')
    emit('GroupForAgency')
  })
}

/** Ends every agency with a brand, after asking. */
export const leaveBrand = (agentCode: string, storeCode: string): Promise<void> =>
  askToEnd('是否取消该商铺所有代理', { agentCode, storeCode }, async () => {
    if (!d.user) return
    const answer = await productAgentCancelAll({ agentCode, storeCode })
    toast(answer.success ? '取消代理成功' : `取消代理失败，${whyFailed(answer.message)}`)
    if (isLost(answer)) return
    emit('GroupForAgency')
    emit('exitAgentGoodSuccess')
  })
