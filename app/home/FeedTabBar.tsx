import { useEffect, useId, useRef, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg'
import { w1 } from '../component/screenScale'
import { type Tab, TopTabBar, tabsOf } from '../component/tabs/TopTabBar'
import { AppText } from '../component/text/AppText'
import { colors } from '../component/theme'
import { useLatest } from '../core/hooks/useLatest'
import { useNativeDriver } from '../core/native/animation'
import { displayFontSizeLock } from '../core/utils/fontSize'

export interface FeedTab {
  name: string
  /** Animates the underline: at 0 it is hidden, at 1 it is whole. */
  animateOffset: Animated.Value
}

interface Props {
  tabArr?: readonly FeedTab[]
  /** Called once the underline's animation has ended. */
  onPressChangeTab?: (position: number) => void
  height?: number
  /** The position of the feed on show: the bar over the list and its sticky copy both follow it. */
  shown?: number
}

const LINE = { width: 56, height: 16 }

/** Every drawing names its gradient itself, because browsers take the first one of a name. */
function Underline() {
  const id = useId().replace(/\W/g, '')
  return (
    <Svg width={w1(LINE.width)} height={w1(LINE.height)} viewBox="0 0 56 16">
      <Defs>
        <LinearGradient id={id}>
          <Stop offset="0" stopColor={colors.main} stopOpacity={0.75} />
          <Stop offset="1" stopColor={colors.main} stopOpacity={0.12} />
        </LinearGradient>
      </Defs>
      <Path
        d="M12 10.800C21 7.800 34 7 44 8.700c1.500.300 1.300 2.500-.300 2.400C34 10.400 22 11.500 13.500 14.200c-2.400.700-3.900-2.400-1.500-3.400z"
        fill={`url(#${id})`}
      />
    </Svg>
  )
}

/** The feeds of the home in one row. */
export function FeedTabBar({ tabArr = [], onPressChangeTab, height, shown }: Props) {
  const [selected, setSelected] = useState(shown ?? 0)
  /** How many underlines are being animated. Meanwhile the bar does not follow `shown`. */
  const drawings = useRef(0)
  const changed = useLatest(onPressChangeTab)

  useEffect(() => {
    if (shown !== undefined && !drawings.current) setSelected(shown)
  }, [shown])

  const changeTab = (position: number) => {
    if (position === selected || !onPressChangeTab) return
    setSelected(position)
    const { animateOffset } = tabArr[position]
    animateOffset.setValue(0)
    drawings.current++
    Animated.timing(animateOffset, { toValue: 1, duration: 400, useNativeDriver }).start(() => {
      drawings.current--
      changed.current?.(position)
    })
  }

  const renderLabel = ({ key, name }: Tab<number>, isSelected: boolean) => {
    const translateX = Animated.multiply(tabArr[key].animateOffset, w1(LINE.width))
    return (
      <>
        {isSelected && (
          <View style={styles.line}>
            <Underline />
            <Animated.View style={[styles.mask, { transform: [{ translateX }] }]} />
          </View>
        )}
        <AppText numberOfLines={1} style={[styles.label, isSelected && styles.chosen]}>
          {name}
        </AppText>
      </>
    )
  }

  return (
    <TopTabBar
      tabs={tabsOf(tabArr.map(({ name }) => name))}
      selected={selected}
      onSelect={changeTab}
      align="start"
      renderLabel={renderLabel}
      style={[styles.row, { height }]}
      tabStyle={styles.tab}
    />
  )
}

const styles = StyleSheet.create({
  row: { flex: 1, marginLeft: -w1(10), backgroundColor: 'transparent' },
  tab: { paddingHorizontal: w1(10) },
  label: { fontSize: displayFontSizeLock(16), lineHeight: w1(26), color: colors.muted },
  chosen: { fontSize: displayFontSizeLock(18), fontWeight: '700', color: colors.title },
  /** Lies under the lower 10 units of the label. */
  line: {
    position: 'absolute',
    top: '50%',
    marginTop: w1(3),
    width: w1(LINE.width),
    height: w1(LINE.height),
    overflow: 'hidden',
  },
  mask: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: '100%',
    backgroundColor: colors.page,
  },
})
