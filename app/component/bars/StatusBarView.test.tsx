import { createBottomTabNavigator } from '@react-navigation/bottom-tabs'
import { CommonActions, createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { act, render } from '@testing-library/react-native'
import { GradientGround } from '../layout/GradientGround'
import { StatusBarView } from './StatusBarView'

jest.mock('../../core/native/insets', () => ({ ...jest.requireActual('../../core/native/insets') }))

const { default: phone } = jest.requireActual<{ default: { setStyle: (style: string) => void } }>(
  'react-native/Libraries/Components/StatusBar/NativeStatusBarManagerAndroid',
)
const Tab = createBottomTabNavigator()
const Dark = () => <StatusBarView isWhite />
const Light = () => <StatusBarView />
const Bare = () => null

test('the screen in front colours the status bar, and one without a bar leaves it as it is', async () => {
  const style = jest.spyOn(phone, 'setStyle').mockImplementation()
  const ref = createNavigationContainerRef<Record<string, undefined>>()
  const go = async (action: Parameters<typeof ref.dispatch>[0]) => {
    await act(async () => ref.dispatch(action))
    return style.mock.lastCall?.[0]
  }
  const open = (name: string) => go(CommonActions.navigate(name))
  render(
    <NavigationContainer ref={ref}>
      <Tab.Navigator tabBar={() => null} screenOptions={{ headerShown: false, animation: 'none' }}>
        <Tab.Screen name="home" component={Dark} />
        <Tab.Screen name="messages" component={Light} />
        <Tab.Screen name="mine" component={Dark} />
        <Tab.Screen name="picture" component={Bare} />
      </Tab.Navigator>
    </NavigationContainer>,
  )
  expect(await open('messages')).toBe('dark-content')
  const ahead = { ...CommonActions.preload('mine'), target: ref.getRootState()!.key }
  expect(await go(ahead)).toBe('dark-content')
  expect(await open('picture')).toBe('dark-content')
  expect(await open('mine')).toBe('light-content')
  expect(await open('messages')).toBe('dark-content')
  expect(await open('home')).toBe('light-content')
})

test('a picture is darkened behind the status bar of a phone, and not in a browser', () => {
  const insets = jest.requireMock('../../core/native/insets')
  insets.keepInsets({ top: 24, bottom: 0 })
  const hasShade = () =>
    render(<StatusBarView isWhite shade={1} />).UNSAFE_queryByType(GradientGround) !== null
  expect(hasShade()).toBe(true)
  Object.assign(insets, jest.requireActual('../../core/native/insets.web'))
  expect(hasShade()).toBe(false)
})
