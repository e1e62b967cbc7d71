import { useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../component/buttons/Press'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors } from '../component/theme'
import { BUSINESS, SHOPPING } from '../core/config'
import { emit, listen } from '../core/events'
import { useListen } from '../core/hooks/lifetime'
import { useIsFirstRender } from '../core/hooks/useIsFirstRender'
import { useScreen } from '../core/hooks/useScreen'
import { popHomeTab } from '../core/routing/leaveTo'
import { exit, openView } from '../core/routing/open'
import { d, save } from '../core/state'
import { configureStore, switchModeAction } from '../core/store'
import { selectTab } from '../shell/navigator'
import { TabIcon } from './TabIcon'
import { TAB_BADGES, type TabRow, tabsOf } from './tabs'

interface Props {
  mode: string
}

const HOME = 'MainHome'
const LOGINS = ['Login', 'LoginPhone', 'Register']
const firstTabs = (): Record<string, string> => ({ [SHOPPING]: HOME, [BUSINESS]: 'MyBusinessCardList' })

interface ItemProps {
  row: TabRow
  place: number
  count: number
  isSelected: boolean
  onPress: () => void
}

function Item({ row, place, count, isSelected, onPress }: ItemProps) {
  const color = isSelected ? colors.main : colors.title
  return (
    <Press style={styles.item} guard={0} onPress={onPress} role="tab" aria-selected={isSelected}>
      <AppText fontSize={12} style={{ color }}>
        {row.label}
      </AppText>
      <TabIcon
        name={row.icon}
        color={color}
        filled={isSelected}
        badge={TAB_BADGES[place].type}
        count={count}
      />
    </Press>
  )
}

/** The floating bar over the main tabs. */
export function TabBar({ mode }: Props) {
  const { after } = useScreen()
  const isFirst = useIsFirstRender()
  /** The highlighted tab of each mode. */
  const [selected, setSelected] = useState(firstTabs)
  const [counts, setCounts] = useState(() => TAB_BADGES.map(({ event }) => d[event] ?? 0))
  const lastPressed = useRef('')

  const shownMode = useRef(mode)
  useLayoutEffect(() => {
    if (shownMode.current !== mode) setSelected(firstTabs())
    shownMode.current = mode
  }, [mode])

  useLayoutEffect(() => {
    const stops = TAB_BADGES.map(({ event }, place) =>
      listen(event, count => setCounts(now => now.map((old, i) => (i === place ? Number(count) : old)))),
    )
    return () => {
      for (const stop of stops) stop()
    }
  }, [])

  const highlight = (tabName: string) => {
    const isKnown = tabsOf(mode).some(({ name }) => name === tabName)
    const name = isKnown ? tabName : tabsOf(mode)[0].name
    setSelected(now => ({ ...now, [mode]: name }))
  }
  useListen('TabJump', ({ tabName }) => highlight(tabName))

  const press = (name: string) => {
    if (!d.user && name !== HOME) {
      selectTab(HOME)
      return openView('Login')
    }
    selectTab(name)
    if (name === HOME && lastPressed.current === HOME) emit('MainHomeToTop')
    lastPressed.current = name
    highlight(name)
  }

  // Back to shopping, at once: the login opens right after, and nothing that comes later may close it again.
  useListen('Logout', () => {
    popHomeTab()
    if (mode === BUSINESS) {
      configureStore().dispatch(switchModeAction(SHOPPING))
      save('switchMode', SHOPPING)
      d.switchMode = SHOPPING
    }
    selectTab(HOME)
    setSelected(firstTabs())
  })

  // Closes the login screens and lets the user choose a role, once a start.
  useListen('ChooseClient', options => {
    if (d.showChoose) return
    while (d.scenes.length > 1 && LOGINS.includes(d.scenes.at(-1)!.routeName)) exit()
    d.showChoose = true
    if (!options?.notSwitchClient) after(100, () => openView('ChooseClient'))
  })

  if (isFirst) return <View style={[styles.bar, styles.empty]} />
  return (
    <View style={styles.bar} role="tablist">
      {tabsOf(mode).map((row, place) => (
        <Item
          key={row.name}
          row={row}
          place={place}
          count={counts[place]}
          isSelected={selected[mode] === row.name}
          onPress={() => press(row.name)}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    bottom: w1(20),
    alignSelf: 'center',
    width: w1(327),
    paddingVertical: w1(8),
    flexDirection: 'row',
    borderRadius: w1(40),
    backgroundColor: colors.surface,
    boxShadow: '0 4px 20px rgba(20, 40, 90, 0.14)',
  },
  /** As high as the icons and labels make it. */
  empty: { height: w1(59) },
  /** The icon stands above the label, and a screen reader says the label before the icon's count. */
  item: {
    flex: 1,
    flexDirection: 'column-reverse',
    justifyContent: 'flex-end',
    alignItems: 'center',
    gap: w1(2),
  },
})
