import { useRef, useState } from 'react'
import { AddressForm } from '../../account/address/AddressForm'
import { BigButton } from '../../component/buttons/BigButton'
import { Press } from '../../component/buttons/Press'
import { BottomPopup } from '../../component/dialogs/BottomPopup'
import { Field } from '../../component/form/Field'
import { Card, FormPage } from '../../component/form/FormPage'
import { ChevronRightIcon } from '../../component/icons'
import { PageFoot } from '../../component/layout/Page'
import { type Tab, TopTabBar } from '../../component/tabs/TopTabBar'
import { goodsCalls } from '../../core/calls/goods'
import { placeCalls } from '../../core/calls/places'
import { emit } from '../../core/events'
import { useMount } from '../../core/hooks/lifetime'
import { useAskBeforeLeaving } from '../../core/hooks/useAskBeforeLeaving'
import { useFields } from '../../core/hooks/useFields'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import {
  BY_PIECE,
  BY_WEIGHT,
  type ChargeType,
  type FreightArea,
  type FreightTemplate,
} from '../../core/types/freight'
import { AlertDialog } from '../../core/utils/alerts'
import { freightCalls } from '../calls'
import { ProvinceCards } from './ProvinceCards'
import { editsOf, formOf, formRefusal, freeWarning, requestOf, type TemplateForm } from './templateForm'

const calls = service({
  ...freightCalls,
  logisics_detail_info: goodsCalls.logisics_detail_info,
  order_city__List: placeCalls.provinceList,
})

const COUNTRY = '01'

const CHARGE_TYPES: Tab<ChargeType>[] = [
  { key: BY_PIECE, name: '按件数计费' },
  { key: BY_WEIGHT, name: '按重量计费' },
]
const nameOf = (chargeType: ChargeType) => CHARGE_TYPES.find(({ key }) => key === chargeType)?.name

export interface TemplateEditorParams {
  /** The template to change with `isupdate`, or to copy without. */
  data?: FreightTemplate
  isupdate?: boolean
  /** The owner of a new template; the user's own enterprise by default. */
  merchantData?: { code?: string } | null
}

/** Creates, copies and changes a freight template. */
export default function FreightTemplateEditor({ data, isupdate, merchantData }: TemplateEditorParams) {
  const { first, exitView } = useScreen()
  const [start] = useState(() => formOf(data))
  const [edits] = useState(() => editsOf(start))
  const [fields, change] = useFields(start)
  const [sets, setSets] = useState(start.sets)
  /** Null until they have loaded. */
  const [provinces, setProvinces] = useState<FreightArea[] | null>(null)
  const [isPickingOrigin, setPickingOrigin] = useState(false)
  const [isSaving, setSaving] = useState(false)
  /** The stored way to charge, as far as the user knows. */
  const known = useRef(start.chargeType)
  const form: TemplateForm = { ...fields, sets }
  const { name, origin, address, chargeType } = form
  const leave = useAskBeforeLeaving({ isEdited: JSON.stringify(form) !== JSON.stringify(start) })

  const load = async () => {
    const answer = await first(calls.order_city__List(COUNTRY))
    if (!answer) return
    if (!answer.success || !answer.data?.length) return toast('获取数据失败!')
    setProvinces(answer.data.map(({ code, name }) => ({ provinceCode: code, provinceName: name })))
  }
  useMount(load)

  const submit = async (isAgreed: boolean) => {
    const owner = isupdate ? data?.code : merchantData?.code || d.user?.merchantCode
    if (!owner || isSaving) return
    const refusal = formRefusal(form)
    if (refusal) return toast(refusal)
    const warning = !isAgreed && freeWarning(form)
    if (warning) return AlertDialog('提示', warning, () => submit(true), null, '保存')
    // The free provinces are taken from the list: without it, saving would drop them all.
    if (!provinces) {
      toast('省份列表尚未加载，请稍后再试')
      return load()
    }
    setSaving(true)
    const fresh = isupdate ? await calls.logisics_detail_info(owner) : null
    if (fresh && !fresh.success) {
      setSaving(false)
      return toast(fresh.message)
    }
    const stored = fresh && formOf(fresh.data)
    const present = stored ? edits.over(form, stored) : form
    if (stored && stored.chargeType !== known.current && stored.chargeType !== present.chargeType) {
      known.current = stored.chargeType
      setSaving(false)
      return toast(`该模板已改为${nameOf(stored.chargeType)}，再次保存将改回${nameOf(present.chargeType)}`)
    }
    const request = requestOf(present, provinces)
    const { success, message } = await (isupdate
      ? calls.logisticstemplateupdate({ ...request, code: owner })
      : calls.logisticstemplateadd({ ...request, storeCode: owner }))
    setSaving(false)
    toast(message)
    if (!success) return
    emit('ActivityAddSuccess')
    exitView()
  }

  return (
    <FormPage
      title={isupdate ? '更新运费模板' : '新增运费模板'}
      back={leave}
      status={isSaving ? 'loading' : 'content'}
      foot={
        <PageFoot>
          <BigButton label="保存" onPress={() => submit(false)} />
        </PageFoot>
      }
    >
      <Card>
        <Field
          label="模板名称"
          placeholder="请输入模板名称"
          maxLength={20}
          value={name}
          onChangeText={text => change({ name: text })}
        />
        <Press accessibilityLabel="发货地区" onPress={() => setPickingOrigin(true)}>
          <Field
            label="发货地区"
            placeholder="请选择省、市、区"
            value={origin.map(({ label }) => label).join('-')}
            readOnly
            pointerEvents="none"
          >
            <ChevronRightIcon />
          </Field>
        </Press>
        <Field
          label="详细地址"
          placeholder="请输入详细地址"
          maxLength={60}
          value={address}
          onChangeText={text => change({ address: text })}
        />
      </Card>
      <TopTabBar
        look="segments"
        tabs={CHARGE_TYPES}
        selected={chargeType}
        onSelect={chosen => change({ chargeType: chosen })}
      />
      <ProvinceCards
        provinces={provinces}
        sets={sets}
        isByWeight={chargeType === BY_WEIGHT}
        onChange={setSets}
        onReload={load}
      />
      <BottomPopup visible={isPickingOrigin} onClose={() => setPickingOrigin(false)}>
        <AddressForm
          onChosen={chosen => {
            change({ origin: chosen })
            setPickingOrigin(false)
          }}
          onClose={() => setPickingOrigin(false)}
        />
      </BottomPopup>
    </FormPage>
  )
}
