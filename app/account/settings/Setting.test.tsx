import { act, fireEvent, screen } from '@testing-library/react-native'
import { succeeded } from '../../core/answer'
import { listen } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import { httpClient } from '../../core/httpClient'
import Setting from './Setting'

test.each([
  ['opens its page', false, 1],
  ['opens nothing once the user has left', true, 0],
])('the answer about the pay password %s', async (_, hasLeft, opened) => {
  let tell = () => {}
  const answer = new Promise<never>(done => {
    tell = () => done(succeeded(1, '', '') as never)
  })
  jest.spyOn(httpClient, 'get').mockReturnValue(answer)
  jest.spyOn(httpClient, 'post').mockReturnValue(answer)
  const navigated = jest.fn()
  const stop = listen('NavView', navigated)
  renderScreen(<Setting />, 'settings')
  fireEvent.press(screen.getByText('支付密码'))
  if (hasLeft) screen.unmount()
  await act(async () => tell())
  expect(navigated).toHaveBeenCalledTimes(opened)
  stop()
})
