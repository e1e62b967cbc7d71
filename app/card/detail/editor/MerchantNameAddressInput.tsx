import Building2 from 'lucide-react-native/icons/building-2'
import { type Ref, useState } from 'react'
import { View } from 'react-native'
import { Card } from '../../../component/form/FormPage'
import {
  AddressLocationInput,
  type AddressLocationInputHandle,
} from '../../../component/places/AddressLocationInput'
import { w1 } from '../../../component/screenScale'
import { d } from '../../../core/state'
import type { ClerkCard } from '../../../core/types/card'
import { filter365Name } from '../../../core/utils/enterpriseLabels'
import { isOwnEnterprise } from '../cardDetailHelpers'
import { PaperCardFormRow } from '../parts/PaperCardFormRow'

interface Props {
  data: ClerkCard
  addressRef: Ref<AddressLocationInputHandle>
  getChangeMerchantText: (name: string) => void
}

/** Whoever owns a personal enterprise edits its name and address with his card there. */
export function MerchantNameAddressInput({ data, addressRef, getChangeMerchantText }: Props) {
  const [merchantName, setMerchantName] = useState(filter365Name(data.merchantName))
  if (data.merchantType !== '365' || !isOwnEnterprise(data)) return null
  const change = (name: string) => {
    setMerchantName(name)
    getChangeMerchantText(name)
  }
  const place = { addr: data.merchantAddr, ...d.merchantInfo, id: 0 }
  return (
    <Card>
      <PaperCardFormRow
        title="企业名称"
        icon={Building2}
        placeholder="请输入企业名称"
        maxLength={20}
        value={merchantName}
        onChangeText={change}
      />
      <View style={{ paddingHorizontal: w1(14) }}>
        <AddressLocationInput ref={addressRef} data={place} />
      </View>
    </Card>
  )
}
