import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import type { ComponentType } from 'react'
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { Provider } from 'react-redux'
import { ToastHost } from '../component/dialogs/ToastHost'
import { LoginContext } from '../component/states/LoginGate'
import { emit } from '../core/events'
import { onBackKey } from '../core/native/backKey'
import { keepForListener } from '../core/native/hostEvents'
import { hostScreen } from '../core/native/hostScreen'
import { iphoneBottomHeight } from '../core/native/insets'
import { orientation } from '../core/native/orientation'
import { sharedCode } from '../core/native/sharedCode'
import { hasTransitions } from '../core/native/stack'
import { d } from '../core/state'
import { configureStore } from '../core/store'
import { whenIdle } from '../core/whenIdle'
import { BaseScreen } from './BaseScreen'
import { checkDisplay } from './displayCheck'
import { LazyScreen } from './LazyScreen'
import { MainTabHost } from './MainTabHost'
import { MAIN, mirrorStack, next, stack } from './navigator'
import { restore } from './restore'
import { routeNames, screenOf } from './screens'
import { TapShield } from './TapShield'

const Stack = createNativeStackNavigator()

/** Milliseconds after which the rest is asked for again, when there was no network. */
const RETRY = 2000

const EmbeddedLogin = (props: object) => <LazyScreen name="Login" screenProps={props} />

function Screens() {
  return (
    <Stack.Navigator
      screenOptions={{ headerShown: false }}
      screenListeners={{ transitionEnd: next }}
      layout={({ children, state }) => (
        <>
          {children}
          <TapShield topScreenKey={state.routes[state.index].key} />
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

interface State {
  /** What works behind the screens and lies over them. It comes when the first screen stands. */
  Behind: ComponentType | null
}

/** The root of everything on the screen. It lives as long as the process. */
export class AppRoot extends BaseScreen<object, State> {
  state: State = { Behind: null }
  private lastBackPressed = 0

  componentDidMount() {
    // The tap that starts the app is reported before anything can open its screen.
    keepForListener('XGPushNoteRN', 'XGPushNoteRN2', 'receivePush')
    orientation.portrait()
    this.hold(onBackKey(this.goBack))
    this.after(300, checkDisplay)
    restore().then(() => whenIdle(this.bringRest))
  }

  private bringRest = async () => {
    try {
      await sharedCode()
      const { Behind } = await import('./Behind')
      this.setState({ Behind })
    } catch {
      this.after(RETRY, this.bringRest)
    }
  }

  /** On the last screen the key sends the app away, unless it is pressed again and again. */
  private goBack = (): boolean => {
    if (d.scenes.length > 1) {
      // The phone's stack closes its top screen by itself.
      if (!hasTransitions) emit('NavView', { func: 'pop' })
      return !hasTransitions
    }
    const isRepeated = Date.now() - this.lastBackPressed <= 1000
    this.lastBackPressed = Date.now()
    if (!isRepeated) hostScreen.backHome()
    return hasTransitions
  }

  private measure = ({ nativeEvent }: LayoutChangeEvent) => {
    d.WWIDTH = nativeEvent.layout.width
    d.WHEIGHT = nativeEvent.layout.height
  }

  renderContentView() {
    const { Behind } = this.state
    return (
      <SafeAreaProvider style={{ paddingBottom: iphoneBottomHeight(), backgroundColor: '#FFFFFF' }}>
        <Provider store={configureStore()}>
          <View style={styles.root} onLayout={this.measure}>
            <NavigationContainer ref={stack} onReady={mirrorStack} onStateChange={mirrorStack}>
              <LoginContext value={EmbeddedLogin}>
                <Screens />
              </LoginContext>
            </NavigationContainer>
            {Behind && <Behind />}
            <ToastHost />
          </View>
        </Provider>
      </SafeAreaProvider>
    )
  }
}

const styles = StyleSheet.create({ root: { flex: 1 } })
