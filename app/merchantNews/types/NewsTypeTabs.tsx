import { useEffect, useRef } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { GradientGround } from '../../component/layout/GradientGround'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import { openFor } from '../../core/routing/openFor'
import type { NewsTypeRecord } from '../../core/types/news'
import { selectedTab, type TypeTab } from './newsTypes'

interface Props {
  typeDataArr?: readonly (TypeTab | NewsTypeRecord)[]
  /** The `type` of the selected tab. An index would not do, because types are added, moved and deleted. */
  selectedType?: string
  onPressTypeSelect?: (key: string) => void
  /** Called when a type was picked in the type manager, just before it is selected. It may be a new one. */
  onTypePicked?: (picked: NewsTypeRecord) => void
  /** The fade over the right end of the chips. */
  LinearGradientColors?: [string, string]
  permissionCode?: string
  tagCode?: string | null
}

const CHIP = w1(72)
const GAP = w1(16)

/** The types of posts in a row, and the way to their manager. */
export function NewsTypeTabs(props: Props) {
  const { typeDataArr = [], selectedType, onPressTypeSelect, onTypePicked, permissionCode, tagCode } = props
  const { LinearGradientColors: [from, to] = [`${colors.surface}00`, colors.surface] } = props
  const row = useRef<ScrollView>(null)
  const selected = selectedTab(typeDataArr, selectedType)
  const x = selected ? typeDataArr.indexOf(selected) * (CHIP + GAP) : 0
  useEffect(() => {
    row.current?.scrollTo({ x, animated: true })
  }, [x])

  const manage = async () => {
    const picked = await openFor('MerchantNewsTypeManager', {
      permissionCode,
      tagCode,
      typeDataArr: typeDataArr.filter(tab => 'id' in tab),
    })
    if (!picked) return
    onTypePicked?.(picked)
    onPressTypeSelect?.(picked.type)
  }
  return (
    <View style={styles.bar}>
      <View style={styles.fill}>
        <ScrollView
          ref={row}
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          onContentSizeChange={() => row.current?.scrollTo({ x, animated: false })}
          contentContainerStyle={styles.chips}
        >
          {typeDataArr.map(tab => (
            <Press
              key={tab.type}
              guard={0}
              role="tab"
              aria-selected={tab === selected}
              onPress={() => tab !== selected && onPressTypeSelect?.(tab.type)}
              style={[styles.chip, tab === selected && styles.chosen]}
            >
              <AppText
                numberOfLines={1}
                fontSize={13}
                style={{ color: tab === selected ? colors.main : colors.muted }}
              >
                {tab.typeName}
              </AppText>
            </Press>
          ))}
        </ScrollView>
        <View style={styles.fade}>
          <GradientGround sideways from={from} to={to} />
        </View>
      </View>
      <View style={styles.divider} />
      <Press onPress={manage} accessibilityLabel="编辑分类" style={styles.edit}>
        <AppText style={{ color: colors.main }}>编辑</AppText>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { height: w1(52), flexDirection: 'row', alignItems: 'center' },
  fill: { flex: 1, alignSelf: 'stretch' },
  chips: { alignItems: 'center', gap: GAP, paddingHorizontal: w1(16) },
  chip: {
    width: CHIP,
    height: w1(28),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    borderWidth: 1,
    borderColor: colors.line,
    backgroundColor: colors.surface,
  },
  chosen: { borderColor: colors.main, backgroundColor: colors.mainSoft },
  fade: { position: 'absolute', top: 0, right: 0, bottom: 0, width: w1(24), pointerEvents: 'none' },
  divider: { width: 1, height: w1(14), backgroundColor: colors.hint, opacity: 0.4 },
  edit: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: w1(16) },
})
