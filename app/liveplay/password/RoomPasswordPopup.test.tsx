import '../../../e2e/routes/nativeFakes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { succeeded } from '../../core/answer'
import { emit } from '../../core/events'
import { openView } from '../../core/routing/open'
import { RoomPasswordPopup } from './RoomPasswordPopup'

let mockAnswer: (answer: unknown) => void
jest.mock('../../core/service', () => ({
  service: () => ({
    checkChatroomPassword: () =>
      new Promise(answer => {
        mockAnswer = answer
      }),
  }),
}))
jest.mock('../../core/routing/open', () => ({ openView: jest.fn() }))

test.each([
  ['opens once its password is accepted', false, 1],
  ['stays closed for somebody who has given up meanwhile', true, 0],
])('a private room %s', async (_, givesUp, openings) => {
  jest.mocked(openView).mockClear()
  render(<RoomPasswordPopup />)
  await act(async () => emit('showAlertInputPopups', { userId: '1', code: 'M1' } as never))
  fireEvent.changeText(screen.getByPlaceholderText('请输入'), '2468')
  await act(async () => fireEvent.press(screen.getByText('确定')))
  if (givesUp) await act(async () => fireEvent.press(screen.getByText('忽略')))
  await act(async () => mockAnswer(succeeded(null, '', '')))
  expect(openView).toHaveBeenCalledTimes(openings)
})
