import { useRef } from 'react'
import { type ScrollView, View } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { FormPage } from '../../component/form/FormPage'
import { Row, Section } from '../../component/form/rows'
import {
  AddressLocationInput,
  type AddressLocationInputHandle,
} from '../../component/places/AddressLocationInput'
import { w1 } from '../../component/screenScale'
import { gated } from '../../component/states/LoginGate'
import { auditStatusFail, auditStatusNot } from '../../core/checkinConstants'
import { emit } from '../../core/events'
import { useChange } from '../../core/hooks/lifetime'
import { useAskBeforeLeaving } from '../../core/hooks/useAskBeforeLeaving'
import { useScreen } from '../../core/hooks/useScreen'
import { openFor } from '../../core/routing/openFor'
import { toast } from '../../core/toast'
import type { AuditItem } from '../../core/types/enterprise'
import { AlertDialog } from '../../core/utils/alerts'
import type { FormPlace } from '../apply/applicant'
import { AuditMark, openAuditStandard, showReason } from './AuditMark'
import { MerchantBasicInfoInput, MerchantInchargeInput } from './infoBlocks'
import { editProblem, editRequest } from './materialRules'
import { PaperBlocks } from './PaperBlocks'
import { useMaterials } from './useMaterials'

const GAP = w1(12)

/** The items on the parts of the page, from top to bottom. */
const PARTS: AuditItem[][] = [
  ['headimg', 'name', 'shortName', 'tagCode', 'phone', 'intro'],
  ['addr'],
  ['incharge', 'inchargePhone', 'nature'],
  ['albumBg', 'docs'],
]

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
  const scroller = useRef<ScrollView>(null)
  const asked = useRef<View>(null)
  const firstRefused = PARTS.findIndex(items =>
    items.some(item => record?.[`${item}Audit`] === auditStatusFail),
  )
  const lacksPapers = record?.dataStatus === auditStatusNot
  const firstAsked = firstRefused < 0 && lacksPapers ? PARTS.length - 1 : firstRefused
  const refOf = (part: number) => (part === firstAsked ? asked : undefined)
  // Whoever comes because something was refused or is missing finds it without a search. Android shows the new cards a
  // frame later.
  useChange(record, () =>
    requestAnimationFrame(() =>
      asked.current?.measure((_x, y) => scroller.current?.scrollTo({ y: y - GAP, animated: false })),
    ),
  )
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
      scrollProps={{ ref: scroller }}
    >
      <MerchantBasicInfoInput {...block} />
      {record && (
        <View ref={refOf(1)}>
          <Section>
            <AddressLocationInput
              ref={address}
              data={record}
              onPressAudit={() => showReason(record, 'addr')}
            />
          </Section>
        </View>
      )}
      <View ref={refOf(2)} style={{ gap: GAP }}>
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
      </View>
      <View ref={refOf(3)} style={{ gap: GAP }}>
        <PaperBlocks
          {...block}
          label="提交审核"
          problem={() => editProblem(block.checkinType, values, place())}
          onComplete={submit}
        />
      </View>
    </FormPage>
  )
})
