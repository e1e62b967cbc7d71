import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { Press } from '../../component/buttons/Press'
import { Card, FormPage } from '../../component/form/FormPage'
import { SwitchRow } from '../../component/form/SwitchRow'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { Answer } from '../../core/call'
import { addressCalls } from '../../core/calls/addresses'
import { ask } from '../../core/dialog'
import { useFields } from '../../core/hooks/useFields'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { ShippingAddressRecord } from '../../core/types/address'
import type { Flag } from '../../core/types/basics'
import { withFresh } from '../../core/utils/withFresh'
import { AddressEditor, isComplete } from './AddressEditor'
import { type AddressDraft, EMPTY_DRAFT } from './addressDraft'

export interface ShippingAddressEditParams {
  /** The saved address to change; a new one without it. */
  address?: ShippingAddressRecord
  /** It is the user's first one, and so the default one. */
  isFirst?: boolean
  /** The address was saved or deleted. */
  onChanged?: () => void
}

const { addressList, saveAddress, deleteAddress } = service(addressCalls)

const draftOf = (address?: ShippingAddressRecord): AddressDraft =>
  address ? { ...EMPTY_DRAFT, ...address, street: address.address } : EMPTY_DRAFT

/** What can be changed without the rest. A street belongs to its region. */
const partsOf = (draft: AddressDraft, isDefault: number) => {
  const { linkman, phone, provinceName, provinceCode, cityName, cityCode, areaName, areaCode, street } = draft
  const place = [provinceName, provinceCode, cityName, cityCode, areaName, areaCode, street] as const
  return { linkman, phone, isDefault: isDefault === 1 ? 1 : (0 as Flag), place }
}

export default function ShippingAddressEdit({ address, isFirst, onChanged }: ShippingAddressEditParams) {
  const { exitView } = useScreen()
  const [isSending, setSending] = useState(false)
  const [isDefault, setDefault] = useState<Flag>(address?.isDefault === 1 || isFirst ? 1 : 0)
  const [draft, change] = useFields(draftOf(address))

  const finish = async (request: Promise<Answer<unknown>>) => {
    setSending(true)
    const answer = await request
    if (answer.success) {
      onChanged?.()
      exitView()
    } else {
      setSending(false)
      toast(answer.message)
    }
    return answer
  }

  /** The form, with what was changed meanwhile on another phone and not here. */
  const latestParts = async () => {
    const typed = partsOf(draft, isDefault)
    const fresh =
      address && (await addressList()).data?.find(({ id }: ShippingAddressRecord) => id === address.id)
    if (!fresh) return typed
    return withFresh(
      typed,
      partsOf(draftOf(address), address.isDefault),
      partsOf(draftOf(fresh), fresh.isDefault),
    )
  }

  const save = async () => {
    if (!isComplete(draft) || isSending) return
    setSending(true)
    const { linkman, phone, place, isDefault } = await latestParts()
    await finish(saveAddress(address?.id ?? '', linkman, phone, ...place, isDefault))
  }

  const remove = async (id: string) => {
    const answer = await finish(deleteAddress(id))
    // Only the answer may have been lost.
    if (!answer.success) onChanged?.()
  }

  const askDelete = (id: string) =>
    ask({
      title: '提示',
      description: '确定删除该收货地址吗？',
      buttons: [{ label: '取消' }, { label: '删除', color: colors.danger, onPress: () => remove(id) }],
      onDismiss: () => {},
    })

  return (
    <FormPage
      back
      title={address ? '编辑收货地址' : '新增收货地址'}
      right={<BarButton onPress={save}>保存</BarButton>}
      status={isSending ? 'loading' : 'content'}
    >
      <AddressEditor draft={draft} change={change} person="收货人" phoneLength={15} locates={!address} />
      <Card>
        <SwitchRow title="设置为默认地址" state={isDefault} onChange={setDefault} />
      </Card>
      {address && (
        <Card>
          <Press onPress={() => askDelete(address.id)} style={styles.delete}>
            <AppText style={styles.deleteLabel}>删除收货地址</AppText>
          </Press>
        </Card>
      )}
    </FormPage>
  )
}

const styles = StyleSheet.create({
  delete: { height: w1(52), alignItems: 'center', justifyContent: 'center' },
  deleteLabel: { ...type.body, color: colors.danger },
})
