import { NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { Provider } from 'react-redux'
import { DialogHost } from '../component/DialogHost'
import { ToastHost } from '../component/ToastHost'
import { WeakNetworkAlert } from '../component/WeakNetworkAlert'
import { configureStore } from '../core/store'
import { MainTabHost } from './MainTabHost'
import { MAIN, mirrorStack, next, stack } from './navigator'
import { routeNames, screenOf } from './screens'

const Stack = createNativeStackNavigator()

export function AppRoot() {
  return (
    <Provider store={configureStore()}>
      <NavigationContainer ref={stack} onReady={mirrorStack} onStateChange={mirrorStack}>
        <Stack.Navigator screenOptions={{ headerShown: false }} screenListeners={{ transitionEnd: next }}>
          <Stack.Screen name={MAIN} component={MainTabHost} />
          {routeNames.map(name => (
            <Stack.Screen key={name} name={name} getComponent={() => screenOf(name)} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
      <WeakNetworkAlert />
      <DialogHost />
      <ToastHost />
    </Provider>
  )
}
