import ChevronDown from 'lucide-react-native/icons/chevron-down'
import ChevronUp from 'lucide-react-native/icons/chevron-up'
import { type ReactNode, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import { Press } from '../buttons/Press'
import { BackKey } from '../dialogs/BackKey'
import { UnfoldView } from '../motion/UnfoldView'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, type } from '../theme'

interface Filter {
  names: readonly string[]
  /** Index of the chosen name. */
  selected: number
  onSelect: (index: number) => void
  /** The heading above the chips. */
  title?: string
}

interface Props extends Filter {
  /** A further filter in the same head line; one of the two is open at most. */
  second?: Filter
  /** A view at the right end of the head line. */
  right?: ReactNode
  /** What the open panel covers: usually the list that it filters. */
  children: ReactNode
}

interface DropPanelProps extends Pick<Props, 'right' | 'children'> {
  /** What is chosen in each filter of the head line. */
  labels: string[]
  /** The content of the panel for the label at `place`. It mounts each time it opens. */
  renderPanel: (close: () => void, place: number) => ReactNode
}

/** A head line with the names of the chosen filters. A tap on one unfolds its panel over the content. */
export function DropPanel({ labels, right, renderPanel, children }: DropPanelProps) {
  const [openPlace, setOpenPlace] = useState<number | null>(null)
  return (
    <>
      <View style={styles.head}>
        {labels.map((label, place) => {
          const Arrow = place === openPlace ? ChevronUp : ChevronDown
          return (
            <Press
              key={place}
              guard={0}
              onPress={() => setOpenPlace(place === openPlace ? null : place)}
              accessibilityLabel={`筛选 ${label}`}
              aria-expanded={place === openPlace}
              style={styles.toggle}
            >
              <AppText style={styles.chosen}>{label}</AppText>
              <Arrow size={w1(16)} color={colors.main} />
            </Press>
          )
        })}
        {right}
      </View>
      <View style={styles.content}>
        {children}
        {openPlace !== null && (
          <View style={StyleSheet.absoluteFill}>
            <BackKey onPress={() => setOpenPlace(null)} />
            <Pressable
              accessibilityLabel="收起筛选"
              onPress={() => setOpenPlace(null)}
              style={[StyleSheet.absoluteFill, styles.veil]}
            />
            <UnfoldView style={styles.panel}>{renderPanel(() => setOpenPlace(null), openPlace)}</UnfoldView>
          </View>
        )}
      </View>
    </>
  )
}

/** A `DropPanel` of chips, of which one is chosen with a tap. */
export function ChipPanel({ second, right, children, ...first }: Props) {
  const filters = second ? [first, second] : [first]
  const renderChips = (close: () => void, place: number) => {
    const { names, selected, onSelect, title } = filters[place]
    const choose = (index: number) => {
      close()
      onSelect(index)
    }
    return (
      <>
        {Boolean(title) && <AppText style={styles.title}>{title}</AppText>}
        <View style={styles.chips}>
          {names.map((name, index) => (
            <Press
              key={name}
              aria-selected={index === selected}
              onPress={() => choose(index)}
              style={[styles.chip, index === selected && styles.selectedChip]}
            >
              <AppText style={[styles.name, index === selected && styles.selectedName]}>{name}</AppText>
            </Press>
          ))}
        </View>
      </>
    )
  }
  const labels = filters.map(({ names, selected }) => names[selected] ?? names[0])
  return (
    <DropPanel labels={labels} right={right} renderPanel={renderChips}>
      {children}
    </DropPanel>
  )
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: w1(16),
    backgroundColor: colors.surface,
  },
  toggle: { flexDirection: 'row', alignItems: 'center', gap: w1(4), height: w1(44) },
  chosen: { ...type.strong, color: colors.main },
  content: { flex: 1, overflow: 'hidden' },
  veil: { backgroundColor: colors.mask },
  panel: {
    padding: w1(16),
    gap: w1(12),
    borderBottomLeftRadius: radius.card,
    borderBottomRightRadius: radius.card,
    backgroundColor: colors.surface,
  },
  title: { ...type.note, color: colors.muted },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: w1(14) },
  chip: {
    minWidth: w1(74),
    height: w1(28),
    paddingHorizontal: w1(10),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.line,
  },
  selectedChip: { backgroundColor: colors.main },
  name: { ...type.note, color: colors.text },
  selectedName: { color: colors.onMain },
})
