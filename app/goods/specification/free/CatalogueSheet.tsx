import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { SpecCatalogueEntry } from '../../../core/types/sku'
import { MAX_DIMENSIONS } from '../matrix'
import { Sheet } from '../view/Sheet'

const COMMON = 8

interface Props {
  specList: SpecCatalogueEntry[]
  /** Positions in the catalogue, in the order in which they were chosen. */
  initial: number[]
  onClose: () => void
  onConfirm: (chosen: number[]) => void
}

/** Offers the specifications, of which two can be chosen. */
export function CatalogueSheet({ specList, initial, onClose, onConfirm }: Props) {
  const [chosen, setChosen] = useState(initial)
  const toggle = (index: number) =>
    setChosen(
      chosen.includes(index)
        ? chosen.filter(one => one !== index)
        : [...chosen, index].slice(0, MAX_DIMENSIONS),
    )

  const renderGroup = (title: string, from: number, to?: number) => (
    <>
      <AppText style={type.strong}>{title}</AppText>
      <View style={styles.chips}>
        {specList.slice(from, to).map(({ code, name }, i) => {
          const isChosen = chosen.includes(from + i)
          const backgroundColor = isChosen ? colors.main : colors.sunken
          return (
            <Press
              key={code}
              guard={0}
              aria-selected={isChosen}
              onPress={() => toggle(from + i)}
              style={[styles.chip, name ? { backgroundColor } : null]}
            >
              <AppText style={[type.body, isChosen && { color: colors.onMain }]}>{name}</AppText>
            </Press>
          )
        })}
      </View>
    </>
  )
  return (
    <Sheet title="选择商品规格" hint="可选两种规格" onClose={onClose} onConfirm={() => onConfirm(chosen)}>
      {renderGroup('常用规格', 0, COMMON)}
      {renderGroup('更多规格', COMMON)}
    </Sheet>
  )
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: w1(10), marginBottom: w1(6) },
  chip: {
    width: w1(78),
    height: w1(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
  },
})
