import { NavigationContainer, useIsFocused } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { type ComponentType, type ReactNode, useState } from 'react'
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import { SafeAreaProvider, useSafeAreaFrame, useSafeAreaInsets } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { TapShield } from '../component/buttons/TapShield'
import { ToastHost } from '../component/dialogs/ToastHost'
import { LoginContext } from '../component/states/LoginGate'
import { colors } from '../component/theme'
import { useMount } from '../core/hooks/lifetime'
import { useScreen } from '../core/hooks/useScreen'
import { onBackKey } from '../core/native/backKey'
import { mendBrowserInput } from '../core/native/browserInput'
import { keepForListener } from '../core/native/hostEvents'
import { hostScreen } from '../core/native/hostScreen'
import { iphoneBottomHeight, keepInsets } from '../core/native/insets'
import { orientation } from '../core/native/orientation'
import { renewKeptPage, sharedCode } from '../core/native/sharedCode'
import { keepSplash } from '../core/native/splash'
import { hasTransitions } from '../core/native/stack'
import { exit } from '../core/routing/open'
import { d } from '../core/state'
import { configureStore } from '../core/store'
import { whenIdle } from '../core/whenIdle'
import { checkDisplay, followDisplay } from './displayCheck'
import { LazyScreen } from './LazyScreen'
import { MainTabHost } from './MainTabHost'
import { atRest, MAIN, mirrorStack, stack } from './navigator'
import { OpeningSign } from './OpeningSign'
import { restore } from './restore'
import { routeNames, screenOf } from './screens'
import { noteTouch } from './touches'
import { useIsNewestRoot } from './useIsNewestRoot'

mendBrowserInput()
keepSplash()

const Stack = createNativeStackNavigator()

/** Milliseconds after which the code of the layers is asked for again, when there was no network. */
const RETRY = 2000

/** The login in place of a screen for signed-in users. A tab behind the present one draws it once somebody opens that tab. */
function EmbeddedLogin(props: object) {
  const isFocused = useIsFocused()
  const [isSeen, setSeen] = useState(isFocused)
  if (isFocused && !isSeen) setSeen(true)
  return isSeen && <LazyScreen name="Login" screenProps={props} />
}

function Screens() {
  return (
    <Stack.Navigator
      screenOptions={{ headerShown: false }}
      // `focus` comes before `onStateChange`, and who hears it looks at `d.scenes`.
      screenListeners={{ transitionEnd: ({ target }) => atRest(target), focus: mirrorStack }}
      layout={({ children, state }) => (
        <>
          {children}
          <TapShield subject={state.routes[state.index].key} onDown={atRest} />
        </>
      )}
    >
      <Stack.Screen name={MAIN} component={MainTabHost} />
      {routeNames.map(name => (
        <Stack.Screen key={name} name={name} getComponent={() => screenOf(name)!} />
      ))}
    </Stack.Navigator>
  )
}

/** Closes the screen on top. On the last one the key sends the app away, unless it is pressed again and again. */
const makeGoBack = () => {
  let lastPressed = 0
  return (): boolean => {
    if (d.scenes.length > 1) {
      // The phone's stack closes its top screen by itself.
      if (!hasTransitions) exit()
      return !hasTransitions
    }
    const isRepeated = Date.now() - lastPressed <= 1000
    lastPressed = Date.now()
    if (!isRepeated) hostScreen.backHome()
    return hasTransitions
  }
}

const keepSize = ({ nativeEvent }: LayoutChangeEvent) => {
  d.WWIDTH = nativeEvent.layout.width
  d.WHEIGHT = nativeEvent.layout.height
}

/** All that the client draws. It ends above the system's strip at the bottom, which may lie at the right in landscape. */
function Area({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets()
  const { width, height } = useSafeAreaFrame()
  keepInsets(insets)
  return (
    <View
      style={[
        styles.area,
        { marginBottom: iphoneBottomHeight(), marginRight: width > height ? insets.right : 0 },
      ]}
      onLayout={keepSize}
      onPointerDown={noteTouch}
      onTouchStart={noteTouch}
      onTouchMove={noteTouch}
      onTouchEnd={noteTouch}
    >
      {children}
    </View>
  )
}

/** The root of everything on the screen, one for each activity that shows the client. */
export function AppRoot() {
  return useIsNewestRoot() && <Client />
}

function Client() {
  const { after, hold } = useScreen()
  /** What works behind the screens and lies over them. Its code is loaded once the first screen has been drawn. */
  const [Layers, setLayers] = useState<ComponentType | null>(null)

  const loadRest = async () => {
    try {
      await sharedCode()
      const loaded = await import('./AppLayers')
      setLayers(() => loaded.AppLayers)
    } catch (error) {
      // A form on another screen would lose its content.
      if (d.scenes.length < 2) renewKeptPage(error)
      after(RETRY, loadRest)
    }
  }

  useMount(() => {
    // The tap that starts the app is reported before anything can open its screen.
    keepForListener('XGPushNoteRN', 'XGPushNoteRN2', 'receivePush')
    orientation.portrait()
    hold(onBackKey(makeGoBack()))
    after(300, checkDisplay)
    hold(followDisplay())
    restore().then(() => whenIdle(loadRest))
  })

  return (
    <SafeAreaProvider style={styles.ground}>
      <Provider store={configureStore()}>
        <Area>
          <NavigationContainer ref={stack} onReady={mirrorStack} onStateChange={mirrorStack}>
            <LoginContext value={EmbeddedLogin}>
              <Screens />
            </LoginContext>
          </NavigationContainer>
          <OpeningSign />
          {Layers && <Layers />}
          <ToastHost />
        </Area>
      </Provider>
    </SafeAreaProvider>
  )
}

const styles = StyleSheet.create({ ground: { backgroundColor: colors.surface }, area: { flex: 1 } })
