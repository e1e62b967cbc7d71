import { act, fireEvent, screen } from '@testing-library/react-native'
import { listen } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import { allowed } from '../../core/permissionPrompt'
import { d } from '../../core/state'
import { BankCardBindPersonal } from './BankCardBindPersonal'

jest.mock('../../core/permissionPrompt', () => ({ allowed: jest.fn() }))

test.each([
  ['opens once it is allowed', false, 1],
  ['does not open when the user has left meanwhile', true, 0],
])('the camera %s', async (_, hasLeft, opened) => {
  let allow = () => {}
  jest.mocked(allowed).mockReturnValue(
    new Promise(done => {
      allow = () => done(true)
    }),
  )
  const navigated = jest.fn()
  const stop = listen('NavView', navigated)
  d.scenes = [{ key: 'form', routeName: 'BankCardNew', route: { key: 'form', routeName: 'BankCardNew' } }]
  renderScreen(<BankCardBindPersonal during={request => request} bind={() => {}} onEdit={() => {}} />, 'form')
  fireEvent.press(screen.getByLabelText('拍照识别卡号'))
  if (hasLeft) screen.unmount()
  await act(async () => allow())
  expect(navigated).toHaveBeenCalledTimes(opened)
  stop()
})
