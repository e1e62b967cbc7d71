import Ticket from 'lucide-react-native/icons/ticket'
import Wallet from 'lucide-react-native/icons/wallet'
import { useState } from 'react'
import { colors } from '../../../component/theme'
import type { GoodsKind } from '../../../core/types/source'
import { getProductTypeCodeName } from '../../../core/utils/productLabels'
import { type KindChoice, KindSheet } from '../../list/KindSheet'
import { CarroSelect } from './controls'
import type { SectionProps } from './section'

const KINDS: KindChoice<GoodsKind>[] = [
  { kind: 'virtual', label: getProductTypeCodeName('virtual'), Icon: Ticket, color: colors.warning },
  { kind: 'deposit', label: getProductTypeCodeName('deposit'), Icon: Wallet, color: colors.main },
]

/** Whether goods without a parcel are virtual goods or a deposit. */
export function VirtualKindRow({ values, onChange }: SectionProps<'kind'>) {
  const [isChoosing, setChoosing] = useState(false)
  const choose = (kind: GoodsKind) => {
    setChoosing(false)
    onChange({ kind })
  }
  return (
    <>
      <CarroSelect
        name="商品属性"
        value={getProductTypeCodeName(values.kind)}
        onPress={() => setChoosing(true)}
      />
      <KindSheet
        title="商品属性"
        choices={KINDS}
        visible={isChoosing}
        onChoose={choose}
        onClose={() => setChoosing(false)}
      />
    </>
  )
}
