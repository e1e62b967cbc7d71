import { useState } from 'react'
import type { PageState } from '../../component/states/multiStateConfig'
import { enterpriseCalls } from '../../core/calls/enterprise'
import { type EditRequest, merchantEditCalls } from '../../core/calls/merchantEdit'
import { getCheckinType } from '../../core/checkinConstants'
import { useMount } from '../../core/hooks/lifetime'
import { messageReq } from '../../core/messageCenter/msgTipsCenter'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { AuditedEnterprise } from '../../core/types/enterprise'
import type { BlockProps } from './infoBlocks'
import { type Materials, materialsOf } from './materialRules'

const { merchantInfoAuditEvent } = service(enterpriseCalls)
const { bizMerchantEditData } = service(merchantEditCalls)

interface Options {
  /** The first values of the form. */
  valuesOf?: (record: AuditedEnterprise | null) => Materials
  onSubmitted: () => unknown
}

/** What the two material forms share: the record, the values and the submission. */
export const useMaterials = ({ valuesOf = materialsOf, onSubmitted }: Options) => {
  const [status, setStatus] = useState<PageState>('loading')
  const [record, setRecord] = useState<AuditedEnterprise | null>(null)
  const [values, setValues] = useState(() => materialsOf(null))
  /** The values that the form began with. */
  const [start, setStart] = useState(values)

  const load = async () => {
    setStatus('loading')
    const { success, message, data } = await merchantInfoAuditEvent()
    if (!success) {
      toast(message)
      return setStatus('error')
    }
    const first = valuesOf(data)
    setRecord(data)
    setStart(first)
    setValues(first)
    setStatus('content')
  }
  useMount(load)

  const onChange = (patch: Partial<Materials>) => setValues(now => ({ ...now, ...patch }))

  const send = async (request: EditRequest) => {
    setStatus('loading')
    const { success, message } = await bizMerchantEditData(request)
    if (success) {
      // A red dot asks for papers that are missing.
      messageReq()
      await onSubmitted()
    }
    setStatus('content')
    toast(message)
  }

  /** Whether there is something that nobody has sent. */
  const isEdited = status === 'content' && JSON.stringify(values) !== JSON.stringify(start)

  /** The props that all blocks of the form take. */
  const block: BlockProps<Materials> = { checkinType: getCheckinType(record), record, values, onChange }
  return { status, load, block, send, isEdited }
}
