import { useRef } from 'react'
import { BarButton } from '../../component/bars/BarButton'
import { FormPage } from '../../component/form/FormPage'
import { Row, Section } from '../../component/form/rows'
import {
  AddressLocationInput,
  type AddressLocationInputHandle,
} from '../../component/places/AddressLocationInput'
import { gated } from '../../component/states/LoginGate'
import { emit } from '../../core/events'
import { useAskBeforeLeaving } from '../../core/hooks/useAskBeforeLeaving'
import { useScreen } from '../../core/hooks/useScreen'
import { openFor } from '../../core/routing/openFor'
import { toast } from '../../core/toast'
import { AlertDialog } from '../../core/utils/alerts'
import type { FormPlace } from '../apply/applicant'
import { AuditMark, openAuditStandard, showReason } from './AuditMark'
import { MerchantBasicInfoInput, MerchantInchargeInput } from './infoBlocks'
import { editProblem, editRequest } from './materialRules'
import { PaperBlocks } from './PaperBlocks'
import { useMaterials } from './useMaterials'

/** The enterprise's data with the audit's marks. Only what has changed is handed in. */
export default gated(function MerchantInfoAuditEdit() {
  const { exitView } = useScreen()
  const address = useRef<AddressLocationInputHandle>(null)
  const onSubmitted = () => {
    emit('MerchantManageEdit')
    exitView()
  }
  const { status, load, block, send, isEdited } = useMaterials({ onSubmitted })
  const leave = useAskBeforeLeaving({ isEdited: () => isEdited || Boolean(address.current?.isEdited) })
  const { record, values, onChange } = block
  const place = (): FormPlace => address.current?.getData() ?? record ?? {}

  const submit = () => {
    const request = editRequest(record!, values, place())
    if (!request.items) return toast('你当前没有任何修改')
    if (!request.auditFailItemName) return void send(request)
    AlertDialog('提示', `(${request.auditFailItemName})审核不通过，你还未对该项进行修改，确认是否提交`, () =>
      send(request),
    )
  }

  const chooseNature = async () => {
    const choice = await openFor('MerchantNatureSelect', {
      merchantData: { ...record, nature: values.nature },
    })
    if (choice) onChange(choice)
  }

  return (
    <FormPage
      title="企业信息"
      back={leave}
      right={
        <BarButton duringUpload onPress={openAuditStandard}>
          审核标准
        </BarButton>
      }
      status={status}
      onRetry={load}
    >
      <MerchantBasicInfoInput {...block} />
      {record && (
        <Section>
          <AddressLocationInput ref={address} data={record} onPressAudit={() => showReason(record, 'addr')} />
        </Section>
      )}
      <MerchantInchargeInput {...block} />
      {record?.merchantType === 'merchant' && (
        <Section>
          <Row
            label="入驻类型"
            value={values.nature ? '企业' : '个人'}
            mark={<AuditMark record={record} item="nature" />}
            onPress={chooseNature}
          />
        </Section>
      )}
      <PaperBlocks
        {...block}
        label="提交审核"
        problem={() => editProblem(block.checkinType, values, place())}
        onComplete={submit}
      />
    </FormPage>
  )
})
