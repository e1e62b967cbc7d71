import { fireEvent, render, screen } from '@testing-library/react-native'
import { Linking } from 'react-native'
import { WebFrame } from './WebFrame'

jest.mock('../../core/native/webPage', () => ({ WebPage: () => null }))

test('a page without encryption says so, ends the wait of its screen, and opens in the phone’s browser', () => {
  const onLoadEnd = jest.fn()
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
  render(<WebFrame url="http://elsewhere.example/sign" onLoadEnd={onLoadEnd} />)
  screen.getByText('网页无法打开')
  expect(onLoadEnd).toHaveBeenCalledTimes(1)
  fireEvent.press(screen.getByText('用浏览器打开'))
  expect(openURL).toHaveBeenCalledWith('http://elsewhere.example/sign')
})
