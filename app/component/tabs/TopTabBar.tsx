import { type ReactNode, useRef } from 'react'
import {
  type LayoutRectangle,
  ScrollView,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { useChange } from '../../core/hooks/lifetime'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { CountBadge } from '../text/CountBadge'
import { colors, radius, shadow } from '../theme'

export type TabKey = string | number

export interface Tab<Key extends TabKey = string> {
  key: Key
  name: string
  /** Shown in a red badge, unless it is 0. */
  count?: number
}

export interface TabSelection<Key extends TabKey> {
  tabs: readonly Tab<Key>[]
  selected: Key
  onSelect: (key: Key) => void
}

export interface TopTabBarProps<Key extends TabKey> extends TabSelection<Key> {
  /** `light` is white text for a coloured ground; `segments` is a switch in a grey trough. */
  look?: 'underline' | 'light' | 'segments'
  /** `fill` spreads the tabs over the width. */
  align?: 'fill' | 'center' | 'start'
  fontSize?: number
  /** Draws a tab in place of its name, count and underline. */
  renderLabel?: (tab: Tab<Key>, isSelected: boolean) => ReactNode
  /** The text of a bar without tabs. */
  emptyText?: string
  /** Height and ground of the bar. */
  style?: StyleProp<ViewStyle>
  tabStyle?: StyleProp<ViewStyle>
}

/** Tabs whose keys are their positions. */
export const tabsOf = (names: readonly string[]): Tab<number>[] => names.map((name, key) => ({ key, name }))

/** A row of tabs. Labels never wrap: a row that is too long scrolls, and follows the selected tab. */
export function TopTabBar<Key extends TabKey>({
  tabs,
  selected,
  onSelect,
  look = 'underline',
  align = 'fill',
  fontSize = 14,
  renderLabel,
  emptyText,
  style,
  tabStyle,
}: TopTabBarProps<Key>) {
  const row = useRef<ScrollView>(null)
  const rowWidth = useRef(0)
  const boxes = useRef(new Map<Key, LayoutRectangle>())
  const reveal = (animated: boolean) => {
    const box = boxes.current.get(selected)
    if (!box) return
    const before = align === 'start' ? 0 : (rowWidth.current - box.width) / 2
    row.current?.scrollTo({ x: Math.max(0, box.x - before), animated })
  }
  useChange(selected, () => reveal(true))

  const isLight = look === 'light'
  const isSegments = look === 'segments'
  const hasCounts = tabs.some(({ count }) => count !== undefined)
  const accent = isLight ? colors.onMain : colors.main
  const idle = isLight ? styles.idleLight : styles.idle
  const label = ({ name, count }: Tab<Key>, isSelected: boolean) => (
    <>
      <View>
        <AppText numberOfLines={1} style={[{ fontSize, color: accent }, isSelected ? styles.bold : idle]}>
          {name}
        </AppText>
        <View style={styles.corner}>
          <CountBadge type="number" count={count} fontSize={10} propsStyles={styles.badge} />
        </View>
      </View>
      {isSelected && !isSegments && <View style={[styles.line, { backgroundColor: accent }]} />}
    </>
  )
  return (
    <View role="tablist" style={[styles[look], style]}>
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        onLayout={({ nativeEvent }) => {
          rowWidth.current = nativeEvent.layout.width
          reveal(false)
        }}
        onContentSizeChange={() => reveal(false)}
        contentContainerStyle={[styles.row, align === 'center' && styles.centered, hasCounts && styles.inset]}
      >
        {!tabs.length && emptyText ? <AppText style={styles.empty}>{emptyText}</AppText> : null}
        {tabs.map(tab => {
          const isSelected = tab.key === selected
          return (
            <Press
              key={tab.key}
              guard={0}
              role="tab"
              aria-selected={isSelected}
              onPress={() => onSelect(tab.key)}
              onLayout={({ nativeEvent }) => {
                boxes.current.set(tab.key, nativeEvent.layout)
                if (isSelected) reveal(false)
              }}
              style={[styles.tab, styles[align], isSegments && isSelected && styles.raised, tabStyle]}
            >
              {(renderLabel ?? label)(tab, isSelected)}
            </Press>
          )
        })}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  underline: { height: w1(44), backgroundColor: colors.surface },
  light: { height: w1(44) },
  segments: { height: w1(40), padding: w1(3), borderRadius: radius.control, backgroundColor: colors.sunken },
  row: { flexGrow: 1 },
  centered: { justifyContent: 'center' },
  /** Padding for the badge of the last tab. */
  inset: { paddingLeft: w1(2), paddingRight: w1(15) },
  tab: { alignItems: 'center', justifyContent: 'center' },
  fill: { flexGrow: 1, paddingHorizontal: w1(8) },
  center: { paddingHorizontal: w1(16) },
  start: { paddingHorizontal: w1(12) },
  raised: { borderRadius: w1(6), backgroundColor: colors.surface, ...shadow.card },
  bold: { fontWeight: '600' },
  idle: { color: colors.text },
  empty: { alignSelf: 'center', color: colors.hint },
  idleLight: { opacity: 0.82 },
  /** Android reckons a `left` in percent by the room of the tab, not by the label. */
  corner: { position: 'absolute', top: -w1(11), right: w1(3), width: 0 },
  badge: { left: 0 },
  line: { position: 'absolute', bottom: w1(3), width: w1(20), height: w1(3), borderRadius: radius.pill },
})
