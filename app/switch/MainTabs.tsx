import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { useNavigationState } from '@react-navigation/native'
import { type ReactNode, startTransition, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { BUSINESS, SHOPPING } from '../core/config'
import { useListen, useMount } from '../core/hooks/lifetime'
import { useScreen } from '../core/hooks/useScreen'
import { outOfReach } from '../core/native/browserInput'
import { hideSplash } from '../core/native/splash'
import { d, save } from '../core/state'
import { configureStore, type State, switchModeAction } from '../core/store'
import { whenIdle } from '../core/whenIdle'
import { LazyScreen } from '../shell/LazyScreen'
import { selectTab } from '../shell/navigator'
import { jumpToTab } from './jumpToTab'
import { TabBar } from './TabBar'
import { tabsOf } from './tabs'

const Tab = createBottomTabNavigator()

/** The tabs that were opened, or are drawn ahead, stay behind the present one. */
const Reach = ({ tab, children }: { tab: string; children: ReactNode }) => {
  const isPresent = useNavigationState(({ routes, index }) => routes[index].name === tab)
  const [isBegun, setBegun] = useState(isPresent)
  // What is drawn ahead is drawn in small steps, between which the client answers a touch.
  useEffect(() => startTransition(() => setBegun(true)), [])
  return (
    <View style={styles.fill} {...(!isPresent && outOfReach)}>
      {(isPresent || isBegun) && children}
    </View>
  )
}

const TabPage = (props: { route: { name: string } }) => (
  <Reach tab={props.route.name}>
    <LazyScreen name={props.route.name} screenProps={props} />
  </Reach>
)

/** Milliseconds after the start in which the kept mode is settled, whatever the start-up did. */
const SETTLE_AFTER = 25_000

/** The tabs of a mode. The navigator keeps its old tab when the set changes: the first one is selected. */
function Tabs({ mode }: { mode: string }) {
  useMount(() => whenIdle(hideSplash))
  useEffect(() => selectTab(tabsOf(mode)[0].name), [mode])
  return (
    <Tab.Navigator
      tabBar={() => null}
      backBehavior="none"
      screenOptions={{ headerShown: false, animation: 'none' }}
    >
      {tabsOf(mode).map(({ name }) => (
        <Tab.Screen key={name} name={name} component={TabPage} />
      ))}
    </Tab.Navigator>
  )
}

function PresentTabs() {
  const mode = useSelector((state: State) => state.SwitchModeReducer)
  if (!mode) return null
  return (
    <>
      <Tabs mode={mode} />
      <TabBar mode={mode} />
    </>
  )
}

/** The main tabs of the current mode with their bar. */
export function MainTabs() {
  const { after } = useScreen()
  useListen('TabJump', jumpToTab)
  useMount(() =>
    after(SETTLE_AFTER, () => {
      const mode = d.switchMode === BUSINESS ? BUSINESS : SHOPPING
      configureStore().dispatch(switchModeAction(mode))
      save('switchMode', mode)
    }),
  )
  return (
    <View style={styles.fill}>
      <PresentTabs />
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
