import Check from 'lucide-react-native/icons/check'
import { useState } from 'react'
import { Pressable, ScrollView, StyleSheet, View } from 'react-native'
import { BigButton } from '../../../component/buttons/BigButton'
import { Press } from '../../../component/buttons/Press'
import { BackKey } from '../../../component/dialogs/BackKey'
import { UnfoldView } from '../../../component/motion/UnfoldView'
import { w1 } from '../../../component/screenScale'
import { FilterTagGrid } from '../../../component/tabs/FilterTagChip'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { CardFilter, Category } from '../calls'
import { CARD_ORDERS, NO_SCREENING, SCREENINGS } from './cardOptionTables'

interface Props {
  /** 1 order, 2 category, 3 screening. */
  openHeader: number
  filter: CardFilter
  categories: Category[]
  onChange: (change: Partial<CardFilter>) => void
  onClose: () => void
}

function Choice({ name, isChosen, onPress }: { name: string; isChosen: boolean; onPress: () => void }) {
  return (
    <Press aria-selected={isChosen} onPress={onPress} style={styles.choice}>
      <AppText style={[type.body, isChosen && { color: colors.main }]}>{name}</AppText>
      {isChosen && <Check size={w1(16)} color={colors.main} />}
    </Press>
  )
}

/** Chips that narrow the list, at most one of each group. They apply once 确定 is tapped. */
function Screening({ filter, onChange }: Pick<Props, 'filter' | 'onChange'>) {
  const [draft, setDraft] = useState(filter)
  const clearCondition = () => setDraft({ ...draft, ...NO_SCREENING })
  return (
    <>
      {SCREENINGS.map(({ field, title, options }) => (
        <View key={field} style={styles.group}>
          <AppText style={type.strong}>{title}</AppText>
          <FilterTagGrid
            tags={options.map(one => ({ ...one, isYesShow: one.value === draft[field] }))}
            onPress={({ value, isYesShow }) => setDraft({ ...draft, [field]: isYesShow ? '' : value })}
          />
        </View>
      ))}
      <View style={styles.buttons}>
        <BigButton
          type="middle"
          label="重置"
          height={w1(38)}
          backgroundColor={colors.sunken}
          textColor={colors.text}
          onPress={clearCondition}
        />
        <BigButton type="middle" label="确定" height={w1(38)} onPress={() => onChange(draft)} />
      </View>
    </>
  )
}

/** The choices of the open header, unfolded over the list. */
export function CardFilterSheet({ openHeader, filter, categories, onChange, onClose }: Props) {
  if (!openHeader) return null
  return (
    <View style={StyleSheet.absoluteFill}>
      <BackKey onPress={onClose} />
      <Pressable
        accessibilityLabel="收起筛选"
        onPress={onClose}
        style={[StyleSheet.absoluteFill, styles.veil]}
      />
      <UnfoldView style={styles.sheet}>
        <ScrollView>
          {openHeader === 1 &&
            CARD_ORDERS.map(({ tagName, orderBy }) => (
              <Choice
                key={orderBy}
                name={tagName}
                isChosen={orderBy === filter.orderBy}
                onPress={() => onChange({ orderBy })}
              />
            ))}
          {openHeader === 2 &&
            categories.map(({ name, code }) => (
              <Choice
                key={code ?? name}
                name={name}
                isChosen={code === filter.tagCode}
                onPress={() => onChange({ tagCode: code })}
              />
            ))}
          {openHeader === 3 && <Screening filter={filter} onChange={onChange} />}
        </ScrollView>
      </UnfoldView>
    </View>
  )
}

const styles = StyleSheet.create({
  veil: { backgroundColor: colors.mask },
  sheet: {
    maxHeight: w1(420),
    paddingBottom: w1(8),
    borderBottomLeftRadius: radius.card,
    borderBottomRightRadius: radius.card,
    backgroundColor: colors.surface,
  },
  choice: {
    height: w1(44),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: w1(20),
  },
  group: { gap: w1(8), paddingHorizontal: w1(16), paddingTop: w1(12) },
  buttons: { flexDirection: 'row', justifyContent: 'space-evenly', marginTop: w1(12) },
})
