import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { Modal } from 'react-native'
import { failed, succeeded } from '../../core/answer'
import { cancellationCalls } from '../../core/calls/cancellation'
import { listen } from '../../core/events'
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

test('a second request that comes too soon does not close the question for the code of the first', async () => {
  const post = jest.spyOn(httpClient, 'post')
  post.mockClear()
  post.mockResolvedValueOnce(succeeded(null, '', '') as never)
  post.mockResolvedValueOnce(failed(400, 'captcha.too.soon', '验证码已发送，请稍后再试') as never)
  render(<EnterpriseCancellation visible onClose={() => undefined} />)
  const now = Date.now()
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now)
  fireEvent.press(screen.getByText('确定'))
  clock.mockReturnValue(now + 2000)
  fireEvent.press(screen.getByText('确定'))
  await act(async () => undefined)
  clock.mockRestore()
  expect(post).toHaveBeenCalledTimes(2)
  expect(screen.queryAllByText('请输入验证码')).toHaveLength(1)
})

test.each([
  ['企业已注销', { merchantCode: 'M1', merchantTypeStatus: 0 }],
  ['验证码错误', { merchantCode: 'M1', merchantTypeStatus: 1 }],
])('after a failure the record of the user decides: %s', async (told, user) => {
  const toasts: string[] = []
  const stop = listen('toast', ({ message }) => void toasts.push(message))
  jest
    .spyOn(httpClient, 'post')
    .mockImplementation(
      async url =>
        (url.endsWith(cancellationCalls.merchantCancel.path)
          ? failed(500, '', '验证码错误')
          : succeeded(null, '', '')) as never,
    )
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded({ id: '1', ...user }, '', '') as never)
  render(<EnterpriseCancellation visible onClose={() => undefined} />)
  fireEvent.press(screen.getByText('确定'))
  fireEvent.changeText(await screen.findByPlaceholderText('请填写验证码'), '1234')
  fireEvent.press(screen.getAllByText('确定').at(-1)!)
  await waitFor(() => expect(toasts.at(-1)).toBe(told))
  stop()
})
