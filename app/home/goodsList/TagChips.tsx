import { useEffect, useRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'

export interface Chip {
  code: string | number | null
  name: string
}

interface Props {
  chips: readonly Chip[]
  selected: number
  onSelect: (index: number) => void
  /** White on a coloured ground. */
  light?: boolean
}

/** Names in a row that scrolls; the selected one comes to its left edge. */
export function TagChips({ chips, selected, onSelect, light = false }: Props) {
  const row = useRef<ScrollView>(null)
  const places = useRef<number[]>([])
  const seek = (animated: boolean) => {
    const x = places.current[selected]
    if (x !== undefined) row.current?.scrollTo({ x, animated })
  }
  useEffect(() => seek(true), [selected])

  const color = light ? colors.onMain : colors.text
  const chosen = light ? colors.onMain : colors.main
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      onContentSizeChange={() => seek(false)}
      style={styles.row}
    >
      {chips.map(({ code, name }, i) => {
        const isSelected = i === selected
        return (
          <Press
            key={code}
            guard={0}
            data={i}
            onPress={onSelect}
            aria-selected={isSelected}
            onLayout={({ nativeEvent }) => {
              places.current[i] = nativeEvent.layout.x
              if (isSelected) seek(false)
            }}
            style={styles.chip}
          >
            <AppText
              style={[
                { color: isSelected ? chosen : color },
                light && !isSelected && styles.faint,
                isSelected && styles.chosen,
              ]}
            >
              {name}
            </AppText>
            {isSelected && <View style={[styles.bar, { backgroundColor: chosen }]} />}
          </Press>
        )
      })}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  row: { height: w1(40), flexGrow: 0 },
  chip: { height: w1(40), paddingHorizontal: w1(12), alignItems: 'center', justifyContent: 'center' },
  faint: { opacity: 0.82 },
  chosen: { fontWeight: '700' },
  bar: { position: 'absolute', bottom: w1(4), width: w1(20), height: w1(3), borderRadius: w1(2) },
})
