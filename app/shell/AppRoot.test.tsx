import { act, type RenderResult, render, waitFor } from '@testing-library/react-native'
import { DeviceEventEmitter, StyleSheet } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { iphoneBottomHeight, statusBarHeight } from '../core/native/insets'
import { screenSize } from '../core/native/screenSize'
import { slowOpening } from '../core/routing/slowOpening'
import { d } from '../core/state'
import { AppRoot } from './AppRoot'
import { navigate } from './navigator'

jest.mock('./restore', () => ({ restore: () => new Promise(() => {}) }))
jest.mock('./MainTabHost', () => ({ MainTabHost: () => null }))

/** Android tells the client the edges of its window, before which it draws nothing. */
const tell = (client: RenderResult, top: number, bottom: number, right = 0) => {
  const [width, height] = right ? [800, 360] : [360, 800]
  const frame = { x: 0, y: 0, width, height }
  const insets = { top, right, bottom, left: 0 }
  const [native] = client
    .UNSAFE_getByType(SafeAreaProvider)
    .findAll(({ props }: { props: object }) => 'onInsetsChange' in props)
  return act(async () => native.props.onInsetsChange({ nativeEvent: { insets, frame } }))
}

test('the client stays clear of the bars of a window that is laid out after its start', async () => {
  const client = render(<AppRoot />)
  const { height } = screenSize()
  const edges = () => {
    const area = client.UNSAFE_root.findAll(({ props }: { props: object }) => 'onTouchStart' in props)[0]
    const { marginBottom, marginRight } = StyleSheet.flatten(area.props.style)
    return [marginBottom, marginRight]
  }
  for (const bottom of [48, 16]) {
    await tell(client, 24, bottom)
    expect([statusBarHeight(), iphoneBottomHeight(), height - screenSize().height]).toEqual([
      24,
      bottom,
      bottom,
    ])
    expect(edges()).toEqual([bottom, 0])
  }
  await tell(client, 0, 0, 48)
  expect(edges()).toEqual([0, 48])
})

test.each(['before', 'after'])(
  'a client that is opened again opens screens, if Android ends its former activity %s it is drawn',
  async order => {
    const former = render(<AppRoot />)
    await tell(former, 24, 0)
    const client = render(<AppRoot />)
    if (order === 'before') former.unmount()
    await waitFor(() => tell(client, 24, 0))
    if (order === 'after') former.unmount()
    navigate({ func: 'navigateAuto', name: 'Login' })
    await waitFor(() => expect(d.scenes.map(scene => scene.routeName)).toEqual(['Main', 'Login']))
  },
)

test('the back key takes back a screen that still loads, and leaves the one below open', async () => {
  const client = render(<AppRoot />)
  await tell(client, 24, 0)
  const giveUp = jest.fn()
  await act(async () => slowOpening.set({ giveUp }))
  navigate({ func: 'navigateAuto', name: 'Login' })
  await waitFor(() => expect(d.scenes).toHaveLength(2))
  // Over the next screen it would say that this one loads.
  expect(slowOpening.state.giveUp).toBeNull()
  await act(async () => slowOpening.set({ giveUp }))
  await act(async () => DeviceEventEmitter.emit('hardwareBackPress', {}))
  expect([giveUp.mock.calls.length, d.scenes.length]).toEqual([1, 2])
})
