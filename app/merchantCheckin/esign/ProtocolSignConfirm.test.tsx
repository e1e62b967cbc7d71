import { act, fireEvent, screen } from '@testing-library/react-native'
import { succeeded } from '../../core/answer'
import { listen } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import ProtocolSignConfirm from './ProtocolSignConfirm'

test('the agreements load after the signing, though they were loading when its page was opened', async () => {
  d.user = { id: '1' } as never
  const answers: (() => void)[] = []
  const get = jest
    .spyOn(httpClient, 'get')
    .mockImplementation(() => new Promise(done => answers.push(() => done(succeeded([], '', '') as never))))
  const closings: (() => void)[] = []
  listen('NavView', ({ options }) => closings.push((options as { onClosed: () => void }).onClosed))
  renderScreen(<ProtocolSignConfirm signUrl="https://sign.example/1" />)
  let now = 0
  jest.spyOn(Date, 'now').mockImplementation(() => now)
  const open = () => {
    now += 5000
    fireEvent.press(screen.getByText('确认签约'))
  }
  open()
  await act(async () => void closings[0]())
  open()
  await act(async () => answers[0]())
  await act(async () => void closings[1]())
  expect(get).toHaveBeenCalledTimes(2)
})
