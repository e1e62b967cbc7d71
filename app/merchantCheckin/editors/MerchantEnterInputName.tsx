import { useState } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { FormPage } from '../../component/form/FormPage'
import { gated } from '../../component/states/LoginGate'
import { whyFailed } from '../../core/answer'
import { merchantEditCalls } from '../../core/calls/merchantEdit'
import { auditStatusFail } from '../../core/checkinConstants'
import { emit } from '../../core/events'
import { useLoading } from '../../core/hooks/useLoading'
import { useReply } from '../../core/hooks/useReply'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { maxMerchantNameLength } from '../../core/utils/enterpriseLabels'
import { AuditStandardLink, RefusalLink, showReasons } from '../materials/AuditMark'
import { TextSection } from './TextSection'

const { bizMerchantEditItem } = service(merchantEditCalls)

export interface NameParams {
  name?: string
  shortName?: string
  checkinType?: string
  nameAudit?: number
  nameReason?: string
  shortNameAudit?: number
  shortNameReason?: string
  /** Saves the names at once instead of answering them. */
  bIsEdit?: boolean
}

export interface EnterpriseNames {
  name: string
  shortName: string
}

export const SHORT_NAME_LENGTH = 8

/** Saves both names, the full one first, and says how it went. */
export const saveNames = async (name: string, shortName: string): Promise<boolean> => {
  const first = await bizMerchantEditItem({ item: 'name', value: name })
  const { success, message } = first.success
    ? await bizMerchantEditItem({ item: 'shortName', value: shortName })
    : first
  if (first.success) emit('MerchantManageEdit')
  toast(success ? '编辑成功！' : `编辑失败！${whyFailed(message)}`)
  return success
}

const mark = (state?: number, reason?: string) =>
  state === auditStatusFail && <RefusalLink onPress={() => showReasons(reason)} />

/** Edits the full and the short name of an enterprise. */
export default gated(function MerchantEnterInputName(params: NameParams) {
  const { checkinType, nameAudit, nameReason, shortNameAudit, shortNameReason, bIsEdit } = params
  const { exitView } = useScreen()
  const reply = useReply<'MerchantEnterInputName'>()
  const { status, during } = useLoading()
  const [name, setName] = useState(params.name ?? '')
  const [shortName, setShortName] = useState(params.shortName ?? '')

  const save = async () => {
    if (!name.trim()) return toast('企业全称不能为空！')
    if (name.length > maxMerchantNameLength) return toast('企业全称长度超过限制')
    if (!bIsEdit) return reply({ name, shortName })
    if (status !== 'loading' && (await during(saveNames(name, shortName)))) exitView()
  }

  return (
    <FormPage title="企业名称" back right={<BarButton onPress={save}>保存</BarButton>} status={status}>
      <TextSection
        title="企业全称"
        placeholder="请填写全称（必填）"
        autoFocus
        maxLength={maxMerchantNameLength}
        mark={mark(nameAudit, nameReason)}
        value={name}
        onChangeText={setName}
      />
      {checkinType !== '365' && (
        <TextSection
          title="企业简称"
          placeholder="简称方便名称过长时展示（选填）"
          maxLength={SHORT_NAME_LENGTH}
          mark={mark(shortNameAudit, shortNameReason)}
          value={shortName}
          onChangeText={setShortName}
        />
      )}
      <AuditStandardLink />
    </FormPage>
  )
})
