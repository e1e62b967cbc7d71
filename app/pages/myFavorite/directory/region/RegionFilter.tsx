import { type ReactNode, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { MerchantOrder } from '../../../../core/types/directory'
import { filterBar, SortChips } from '../../SortChips'
import { RegionPicker } from './RegionPicker'
import type { Region } from './regions'
import { UnfoldButton } from './UnfoldButton'

interface Props {
  region: Region
  orderBy: MerchantOrder
  onRegion: (region: Region) => void
  onOrder: (orderBy: MerchantOrder) => void
  /** The list that is filtered. */
  children: ReactNode
}

const ORDERS = { distance: '距离最近', time: '最新上架' }

/** A row with the region and the order of a list, and the list with the region picker over it. */
export function RegionFilter({ region, orderBy, onRegion, onOrder, children }: Props) {
  const [isOpen, setOpen] = useState(false)
  const pick = (picked: Region) => {
    setOpen(false)
    onRegion(picked)
  }
  return (
    <>
      <View style={filterBar}>
        <UnfoldButton label={region.name} isOpen={isOpen} onPress={() => setOpen(!isOpen)} />
        <SortChips orders={ORDERS} selected={orderBy} onSelect={onOrder} />
      </View>
      <View style={styles.fill}>
        {children}
        <RegionPicker visible={isOpen} region={region} onPick={pick} onClose={() => setOpen(false)} />
      </View>
    </>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
