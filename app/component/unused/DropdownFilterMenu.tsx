import Check from 'lucide-react-native/icons/check'
import { type ReactNode, useState } from 'react'
import { Animated, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import Svg, { Path } from 'react-native-svg'
import { Press } from '../buttons/Press'
import { BackKey } from '../dialogs/BackKey'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

interface Option {
  title: string
  subtitle?: string
}

interface Props {
  /** A menu of the type "title" shows no subtitles. */
  config: { type: string; data: Option[]; selectedIndex: number }[]
  renderContent: () => ReactNode
  onSelectMenu?: (menu: number, index: number, option: Option) => void
}

const [BAR, ROW] = [40, 43]
const menuColors = { active: '#00BEA9', idle: '#6C6C6C', backdrop: '#32323233' }

export const openHeight = (options: number, windowHeight: number): number =>
  ROW * Math.min(options, Math.floor((0.8 * (windowHeight - 80)) / ROW))

const slide = (value: Animated.Value, toValue: number) =>
  Animated.timing(value, { toValue, duration: 250, useNativeDriver: false }).start()

/** A bar of menus whose lists slide down over the content. It fills its parent. */
export function DropdownFilterMenu({ config, renderContent, onSelectMenu }: Props) {
  const window = useWindowDimensions()
  const [subselected, setSubselected] = useState(() => config.map(menu => menu.selectedIndex))
  const [{ current, isOpen }, setMenu] = useState({ current: 0, isOpen: false })
  const [height] = useState(() => new Animated.Value(0))
  const [fadeInOpacity] = useState(() => new Animated.Value(0))
  const show = (menu: number, opens: boolean) => {
    if (menu !== current) height.setValue(0)
    setMenu({ current: menu, isOpen: opens })
    slide(height, opens ? openHeight(config[menu].data.length, window.height) : 0)
    slide(fadeInOpacity, opens ? 1 : 0)
  }
  const choose = (index: number, option: Option) => {
    setSubselected(subselected.map((before, menu) => (menu === current ? index : before)))
    show(current, false)
    onSelectMenu?.(current, index, option)
  }
  return (
    <View style={styles.fill}>
      <View style={styles.bar}>
        {config.map(({ data }, menu) => {
          const isActive = isOpen && menu === current
          const color = isActive ? menuColors.active : menuColors.idle
          return (
            <Press
              key={menu}
              guard={0}
              aria-expanded={isActive}
              onPress={() => show(menu, !isActive)}
              style={styles.cell}
            >
              <AppText style={{ fontSize: 13, color }}>{data[subselected[menu]]?.title}</AppText>
              <Svg width={7} height={4}>
                <Path d={isActive ? 'M0 4L3.5 0L7 4Z' : 'M0 0L3.5 4L7 0Z'} fill={color} />
              </Svg>
            </Press>
          )
        })}
      </View>
      {renderContent()}
      {isOpen && <BackKey onPress={() => show(current, false)} />}
      <View aria-hidden={!isOpen} style={[styles.overlay, { pointerEvents: isOpen ? 'auto' : 'none' }]}>
        <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, { opacity: fadeInOpacity }]} />
        <Animated.View style={[styles.panel, { height }]}>
          <ScrollView key={current} nestedScrollEnabled>
            {config[current]?.data.map((option, index) => {
              const isChosen = index === subselected[current]
              const text = [styles.option, isChosen && { color: menuColors.active }]
              return (
                <Press
                  key={index}
                  guard={0}
                  disabled={!isOpen}
                  onPress={() => choose(index, option)}
                  style={styles.row}
                >
                  <View style={styles.tick}>{isChosen && <Check size={18} color={menuColors.active} />}</View>
                  <AppText style={[text, styles.fill]}>{option.title}</AppText>
                  {config[current].type !== 'title' && <AppText style={text}>{option.subtitle}</AppText>}
                </Press>
              )
            })}
          </ScrollView>
        </Animated.View>
      </View>
    </View>
  )
}

const line = { borderBottomWidth: StyleSheet.hairlineWidth, borderColor: colors.line }

const styles = StyleSheet.create({
  fill: { flex: 1 },
  bar: {
    ...line,
    height: BAR,
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    backgroundColor: colors.surface,
  },
  cell: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 3 },
  overlay: { position: 'absolute', top: BAR, left: 0, right: 0, bottom: 0, overflow: 'hidden' },
  backdrop: { backgroundColor: menuColors.backdrop },
  panel: { overflow: 'hidden', backgroundColor: colors.surface },
  row: { ...line, height: ROW, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 14 },
  tick: { width: 26 },
  option: { fontSize: 14, fontWeight: '300', color: colors.title },
})
