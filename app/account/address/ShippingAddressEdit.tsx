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
import { useAskBeforeLeaving } from '../../core/hooks/useAskBeforeLeaving'
import { useFields } from '../../core/hooks/useFields'
import { useScreen } from '../../core/hooks/useScreen'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { Region, ShippingAddressRecord } from '../../core/types/address'
import { Edits } from '../../core/utils/edits'
import { NO_REGION } from '../../core/utils/region'
import { AddressEditor, isComplete } from './AddressEditor'
import { type AddressDraft, EMPTY_DRAFT, savedFields } from './addressDraft'

export interface ShippingAddressEditParams {
  /** The saved address to change; a new one without it. */
  address?: ShippingAddressRecord
  /** It is the user's first one, and so the default one. */
  isFirst?: boolean
  /** The address was saved or deleted. */
  onChanged?: () => void
}

const { saveAddress, addressList, deleteAddress } = service(addressCalls)

/** Whoever changes a part of the place keeps the whole. */
const PLACE = [...(Object.keys(NO_REGION) as (keyof Region)[]), 'street' as const]

/** The region of a new address comes by itself. */
const TYPED = ['linkman', 'phone', 'street'] as const

const entriesOf = (address: ShippingAddressRecord): AddressDraft & { isDefault: number } => ({
  ...EMPTY_DRAFT,
  ...address,
  street: address.address,
})

export default function ShippingAddressEdit({ address, isFirst, onChanged }: ShippingAddressEditParams) {
  const { exitView } = useScreen()
  const [isSending, setSending] = useState(false)
  const [draft, change] = useFields(
    address ? entriesOf(address) : { ...EMPTY_DRAFT, isDefault: isFirst ? 1 : 0 },
  )
  const [edits] = useState(() => address && new Edits(entriesOf(address), [PLACE]))
  const [start] = useState(draft)
  const watched = address ? (Object.keys(start) as (keyof typeof start)[]) : TYPED
  const leave = useAskBeforeLeaving({ isEdited: watched.some(field => draft[field] !== start[field]) })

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

  const send = async () => {
    const list = address ? await addressList() : null
    if (list && !list.success) return list
    const fresh = list?.data.find(({ id }) => id === address?.id)
    const present = edits && fresh ? edits.over(draft, entriesOf(fresh)) : draft
    return saveAddress({ ...savedFields(present), id: address?.id ?? '', isDefault: present.isDefault })
  }

  const save = () => {
    if (isComplete(draft) && !isSending) finish(send())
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
      back={leave}
      title={address ? '编辑收货地址' : '新增收货地址'}
      right={<BarButton onPress={save}>保存</BarButton>}
      status={isSending ? 'loading' : 'content'}
    >
      <AddressEditor draft={draft} change={change} person="收货人" phoneLength={15} locates={!address} />
      <Card>
        <SwitchRow
          title="设置为默认地址"
          state={draft.isDefault === 1 ? 1 : 0}
          onChange={isDefault => change({ isDefault })}
        />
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
