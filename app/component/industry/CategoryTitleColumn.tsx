import { useEffect, useRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { Tag } from '../../core/types/basics'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'

const ROW = w1(48)

interface Props {
  data: Tag[]
  selected: number
  onPress: (index: number) => void
}

export function CategoryTitleColumn({ data, selected, onPress }: Props) {
  const column = useRef<ScrollView>(null)
  useEffect(() => column.current?.scrollTo({ y: selected * ROW, animated: true }), [selected])
  return (
    <ScrollView
      ref={column}
      style={styles.column}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
    >
      {data.map(({ code, name }, index) => (
        <Press
          key={code}
          accessibilityRole="tab"
          aria-selected={index === selected}
          onPress={() => onPress(index)}
          style={[
            styles.row,
            index !== selected && styles.grey,
            index === selected + 1 && styles.below,
            index === selected - 1 && styles.above,
          ]}
        >
          {index === selected && <View style={styles.bar} />}
          <AppText style={[type.body, { color: index === selected ? colors.main : colors.muted }]}>
            {name}
          </AppText>
        </Press>
      ))}
      <View style={[styles.content, styles.grey]} />
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  column: { width: w1(88), flexGrow: 0, flexShrink: 0 },
  content: { flexGrow: 1 },
  row: { height: ROW, alignItems: 'center', justifyContent: 'center' },
  grey: { backgroundColor: colors.sunken },
  below: { borderTopRightRadius: radius.control },
  above: { borderBottomRightRadius: radius.control },
  bar: { position: 'absolute', left: 0, width: w1(4), height: w1(24), backgroundColor: colors.main },
})
