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
  const tell = (top: number, bottom: number) => {
    const frame = { x: 0, y: 0, width: 360, height: 800 }
    const insets = { top, right: 0, bottom, left: 0 }
    const [native] = screen
      .UNSAFE_getByType(SafeAreaProvider)
      .findAll(({ props }: { props: object }) => 'onInsetsChange' in props)
    return act(async () => native.props.onInsetsChange({ nativeEvent: { insets, frame } }))
  }
  for (const bottom of [48, 16]) {
    await tell(24, bottom)
    expect([statusBarHeight(), iphoneBottomHeight(), height - screenSize().height]).toEqual([
      24,
      bottom,
      bottom,
    ])
    const area = screen.UNSAFE_root.findAll(({ props }: { props: object }) => 'onTouchStart' in props)[0]
    expect(StyleSheet.flatten(area.props.style).marginBottom).toBe(bottom)
  }
})
