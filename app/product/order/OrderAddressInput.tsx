import { type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { AddressEditor, isComplete } from '../../account/address/AddressEditor'
import { type AddressDraft, EMPTY_DRAFT, savedFields } from '../../account/address/addressDraft'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, pageMargin, type } from '../../component/theme'
import { addressCalls } from '../../core/calls/addresses'
import { useUser } from '../../core/hooks/useData'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { ShippingAddressRecord } from '../../core/types/address'
import { suggestedName } from '../../core/utils/texts'
import { AddressCard, AddressCardSkeleton } from '../address/AddressCard'
import { ADDRESS_FAILED, useShippingAddress } from '../address/useShippingAddress'
import { typedAddressFault } from './typedAddress'

const { saveAddress } = service(addressCalls)

export interface OrderAddressHandle {
  /** The address of the order. A typed one is checked and saved first; null when that does not work out. */
  getCurrentAddress: () => Promise<ShippingAddressRecord | null>
  /** A street has been typed that is saved only with the order. */
  isUnsaved: () => boolean
}

interface Props {
  /** Called with every saved address that becomes the current one. */
  AddressChangeFunc?: (address: ShippingAddressRecord) => void
  /** Called with the province of the order, whether or not its address is saved. */
  onProvince: (provinceCode: string) => void
  ref?: Ref<OrderAddressHandle>
}

/** Where an order is sent: the buyer's address, or a form while there is none. */
export function OrderAddressInput({ AddressChangeFunc, onProvince, ref }: Props) {
  /** What the buyer types who has no address yet. */
  const [draft, setDraft] = useState<AddressDraft | null>(null)
  const user = useUser()
  const { address, loadSaved, pick, renew, ensure, hasFailed, isMissing } = useShippingAddress({
    onAddress: next => {
      onProvince((next ?? draft)?.provinceCode ?? '')
      if (next) AddressChangeFunc?.(next)
    },
    onNone() {
      const { nickname, phone = '' } = d.user ?? {}
      setDraft(typed => typed ?? { ...EMPTY_DRAFT, linkman: suggestedName(nickname), phone })
    },
  })

  /** Saves the typed address, which becomes the buyer's default one. */
  const saveTyped = async (draft: AddressDraft) => {
    if (!isComplete(draft, typedAddressFault)) return null
    const { success, message } = await saveAddress({ ...savedFields(draft), id: '', isDefault: 1 })
    if (success) {
      setDraft(null)
      return loadSaved()
    }
    toast(message)
    return null
  }

  const getCurrentAddress = async () => {
    if (draft && !address) return saveTyped(draft)
    const change = await renew()
    if (change) {
      toast(change)
      return null
    }
    const saved = await ensure()
    if (!saved) toast('请选择收货地址！')
    return saved
  }

  useImperativeHandle(ref, () => ({ getCurrentAddress, isUnsaved: () => !address && Boolean(draft?.street) }))

  if (hasFailed && !draft) return <AddressCard address={null} tips={ADDRESS_FAILED} onPress={ensure} />
  if (address || !user) return <AddressCard address={address} tips="请添加收货地址" onPress={pick} />
  if (!draft && isMissing) return <AddressCard address={null} tips="请选择收货地址" onPress={pick} />
  if (!draft) return <AddressCardSkeleton />
  return (
    <View style={{ marginHorizontal: pageMargin }}>
      <View style={styles.head}>
        <AppText style={type.strong}>收货地址</AppText>
        <Press onPress={pick} hitSlop={w1(10)} style={styles.book}>
          <AppText style={styles.bookLabel}>地址簿</AppText>
          <ChevronRightIcon width={w1(5)} height={w1(9)} stroke={colors.main} />
        </Press>
      </View>
      <AddressEditor
        draft={draft}
        change={part => setDraft(typed => typed && { ...typed, ...part })}
        person="收货人"
        phoneLength={11}
        autoFocus={false}
        locates
        onProvince={onProvince}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: w1(4),
    paddingBottom: w1(8),
  },
  book: { flexDirection: 'row', alignItems: 'center', gap: w1(4) },
  bookLabel: { ...type.body, color: colors.main },
})
