import { act, render, screen } from '@testing-library/react-native'
import { StyleSheet } from 'react-native'
import { SafeAreaProvider } from 'react-native-safe-area-context'
import { iphoneBottomHeight, statusBarHeight } from '../core/native/insets'
import { screenSize } from '../core/native/screenSize'
import { AppRoot } from './AppRoot'

jest.mock('./restore', () => ({ restore: () => new Promise(() => {}) }))
jest.mock('./MainTabHost', () => ({ MainTabHost: () => null }))

test('the client stays clear of the bars of a window that is laid out after its start', async () => {
  render(<AppRoot />)
  const { height } = screenSize()
  const tell = (top: number, bottom: number, right = 0) => {
    const [width, height] = right ? [800, 360] : [360, 800]
    const frame = { x: 0, y: 0, width, height }
    const insets = { top, right, bottom, left: 0 }
    const [native] = screen
      .UNSAFE_getByType(SafeAreaProvider)
      .findAll(({ props }: { props: object }) => 'onInsetsChange' in props)
    return act(async () => native.props.onInsetsChange({ nativeEvent: { insets, frame } }))
  }
  const edges = () => {
    const area = screen.UNSAFE_root.findAll(({ props }: { props: object }) => 'onTouchStart' in props)[0]
    const { marginBottom, marginRight } = StyleSheet.flatten(area.props.style)
    return [marginBottom, marginRight]
  }
  for (const bottom of [48, 16]) {
    await tell(24, bottom)
    expect([statusBarHeight(), iphoneBottomHeight(), height - screenSize().height]).toEqual([
      24,
      bottom,
      bottom,
    ])
    expect(edges()).toEqual([bottom, 0])
  }
  await tell(0, 0, 48)
  expect(edges()).toEqual([0, 48])
})
