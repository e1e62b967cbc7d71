import { render, screen } from '@testing-library/react-native'
import { WebFrame } from './WebFrame'

jest.mock('../../core/native/webPage', () => ({ WebPage: () => null }))

test('an address that may not be opened says so, and ends the wait of its screen', () => {
  const onLoadEnd = jest.fn()
  render(<WebFrame url="http://elsewhere.example/sign" onLoadEnd={onLoadEnd} />)
  screen.getByText('网页无法打开')
  expect(onLoadEnd).toHaveBeenCalledTimes(1)
})
