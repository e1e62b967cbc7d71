import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { DeviceEventEmitter, Dimensions, View } from 'react-native'
import { ModalPopup } from '../dialogs/ModalPopup'
import { AppText } from '../text/AppText'
import { Page } from './Page'

const keyboard = (event: string, screenY: number, height = 800 - screenY) =>
  act(() => DeviceEventEmitter.emit(event, { endCoordinates: { screenY, height } }))

const setWindow = (height: number) => {
  const window = { width: 375, height, scale: 2, fontScale: 1 }
  Dimensions.set({ window, screen: { ...window, height: 800 } })
}

test.each([
  ['a page down to the bottom', <Page key="page" />, 800, 0, 800, 300],
  ['a page between two bars', <Page key="page" />, 800, 100, 640, 240],
  ['a page in a window that has shrunk', <Page key="page" />, 800, 0, 500, 0],
  ['a page in the lower half of the display', <Page key="page" />, 400, 0, 400, 300],
  ['a dialog', <ModalPopup key="dialog" visible />, 800, 0, 800, 300],
])('%s gives up what the keyboard covers, until it closes', (_, frame, whole, top, height, covered) => {
  setWindow(whole)
  jest
    .mocked((View.prototype as View).measure)
    .mockImplementation(answer => answer(0, 0, 375, height, 0, top))
  render(frame)
  keyboard('keyboardDidShow', 500)
  expect(screen.getByTestId('aboveKeyboard')).toHaveStyle({ paddingBottom: covered })
  keyboard('keyboardDidHide', 800)
  expect(screen.getByTestId('aboveKeyboard')).toHaveStyle({ paddingBottom: 0 })
})

test.each([
  ['that keeps its height', 300],
  ['that grows too', 350],
])('a window that grows under a keyboard %s leaves no gap between them', (_, next) => {
  let height = 600
  jest.mocked((View.prototype as View).measure).mockImplementation(answer => answer(0, 0, 375, height, 0, 0))
  setWindow(height)
  render(<Page />)
  keyboard('keyboardDidShow', 300, 300)
  const frame = screen.getByTestId('aboveKeyboard')
  height = 800
  // The order in which Android tells it. Of the keyboard it tells only a height that differs.
  fireEvent(frame, 'layout')
  if (next !== 300) keyboard('keyboardDidShow', 800 - next, next)
  act(() => setWindow(height))
  expect(frame).toHaveStyle({ paddingBottom: next })
  keyboard('keyboardDidHide', 800)
})

test.each([
  ['init', false],
  ['empty', false],
  ['error', false],
  ['loading', true],
  ['content', true],
] as const)('in the state %s, content and foot are built: %s', (status, isBuilt) => {
  const content = jest.fn(() => null)
  render(
    <Page title="订单" status={status} foot={<AppText>提交</AppText>}>
      {content}
    </Page>,
  )
  expect(screen.getByText('订单')).toBeTruthy()
  expect([content.mock.calls.length > 0, screen.queryByText('提交') !== null]).toEqual([isBuilt, isBuilt])
})
