import { useState } from 'react'
import type { Answer } from '../../core/call'
import { agencyCalls } from '../../core/calls/agency'
import { emit } from '../../core/events'
import { useUser } from '../../core/hooks/useData'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { SourceRecord } from '../../core/types/source'
import { AlertDialog } from '../../core/utils/alerts'
import { format } from '../../core/utils/dates'
import { IsOfficeMerchant } from '../../core/utils/enterpriseLabels'
import { type ActingParams, actingCode } from '../acting'
import { useEnterprise } from '../useEnterprise'
import { confirmApplied, explainRefusal } from './agencyDialogs'
import { type Applicant, shopRefusal, singleRefusal } from './applyChecks'

const calls = service(agencyCalls)

const minuteOf = (time = Date.now()) => format(time, 'YYYY-MM-DD HH:mm:00')

interface Options {
  acting: ActingParams
  /** Runs before an application is sent. */
  onSend: () => void
  onApplied: () => void
  /** Runs when nobody knows yet whether the enterprise has applied before. */
  onUnknown: () => void
}

/** Applies for the agency of a source, or of all sources of its brand. */
export const useApplication = ({ acting, onSend, onApplied, onUnknown }: Options) => {
  const { latest, exitView } = useScreen()
  // A guest signs in on the way.
  useUser()
  const agentCode = actingCode(acting)
  const [isBusy, setBusy] = useState(false)
  const [enterprise, loadEnterprise] = useEnterprise(agentCode)
  const applicant: Applicant = {
    hasEnterprise: Boolean(agentCode),
    enterprise,
    // The industry tree may not be there: the category selection clears it from memory.
    isOfficial: d.user?.merchantType === 'official' || IsOfficeMerchant(d.user?.merchantTagCode),
  }

  /** Says why not. A missing record of the enterprise is loaded for the next try. */
  const refuse = (refusal: string) => {
    toast(refusal)
    if (!enterprise) loadEnterprise()
  }

  /** Sends an application under a loading cover, and explains a refusal. */
  const send = async <Out>(request: Promise<Answer<Out>>): Promise<Answer<Out> | null> => {
    onSend()
    setBusy(true)
    const answer = await latest(request)
    if (answer?.success) {
      emit('GroupForAgency')
      onApplied()
    } else if (answer) await explainRefusal(answer, acting)
    setBusy(false)
    return answer
  }

  const applyForSource = (source: SourceRecord) => {
    const refusal = singleRefusal(applicant, source)
    if (refusal) return refuse(refusal)
    // `agented` tells of the user's own enterprise only. For a delegated one the platform refuses a second
    // application.
    if (source.agented && !acting.permissionCode) return toast('已申请代理')
    if (source.agented === undefined) return onUnknown()
    AlertDialog('提示', '是否申请代理此货源', async () => {
      const { code: productCode, storeCode, startTime, endTime } = source
      const period = { startTime: minuteOf(startTime), endTime: minuteOf(endTime) }
      const answer = await send(calls.productAgentNew({ agentCode, productCode, storeCode, ...period }))
      if (answer?.success) confirmApplied(acting, 'GroupApplicationForAgency', exitView)
    })
  }

  const applyForShop = (source: SourceRecord) => {
    const refusal = shopRefusal(applicant, source)
    if (refusal) return refuse(refusal)
    AlertDialog('提示', '是否一键申请代理此店货源', async () => {
      const answer = await send(calls.productAgentNewAll({ agentCode, storeCode: source.storeCode }))
      if (!answer?.success) return
      if (answer.data.length) confirmApplied(acting, 'PageAgentGoods', exitView)
      else toast('当前店铺的货源已经全部代理完成，请勿重复代理')
    })
  }

  return { agentCode, isBusy, applyForSource, applyForShop }
}
