import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Modal } from 'react-native'
import { succeeded } from '../../core/answer'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import { EnterpriseCancellation } from './EnterpriseCancellation'

test('the back key leaves the warning before an enterprise ends', () => {
  const onClose = jest.fn()
  render(<EnterpriseCancellation visible onClose={onClose} />)
  fireEvent(screen.UNSAFE_getByType(Modal), 'requestClose', { nativeEvent: {} })
  expect(onClose).toHaveBeenCalledTimes(1)
})

test.each([
  ['this screen', 1],
  ['another screen', 0],
])('the code that ends the enterprise is asked for over %s: %i', async (place, asked) => {
  jest.spyOn(httpClient, 'post').mockResolvedValue(succeeded(null, '', '') as never)
  render(<EnterpriseCancellation visible onClose={() => undefined} />)
  fireEvent.press(screen.getByText('确定'))
  if (place === 'another screen') d.scenes = [...d.scenes]
  await act(async () => undefined)
  expect(screen.queryAllByText('请输入验证码')).toHaveLength(asked)
})
