import { act, screen } from '@testing-library/react-native'
import { Dimensions } from 'react-native'
import { w1 } from '../../component/screenScale'
import { renderScreen } from '../../core/hooks/renderScreen'
import { createaMessageSession } from '../../core/messenger/messages'
import { emitHostEvent } from '../../core/native/hostEvents'
import { d } from '../../core/state'
import IMSingleChatLargePage from './IMSingleChatLargePage'

jest.mock('../../core/messenger/messages')
jest.mock('./voicePlayer', () => ({ stopSound() {} }))
jest.mock('../input/ChatInput', () => ({ ChatInput: () => null }))
jest.mock('./ChatSharePanel', () => ({ ChatSharePanel: () => null }))

const message = (text: string, type = 'text') => ({ type, text, from: 'peer', messageId: text, timestamp: 1 })
const area = () => screen.getByTestId('chat-area')
const receive = (envelope: object) => act(async () => emitHostEvent('receiveMessage', envelope))

test('the list loads its own history, grows with each message up to the screen, and reports only its closing', async () => {
  d.user = { id: 'me' } as never
  jest.mocked(createaMessageSession).mockResolvedValue([{ ext: message('最新的') }])
  const onSessionChange = jest.fn()
  const params = {
    data: { userId: 'peer' },
    messageHistory: [{ ext: message('带来的') }],
    onSessionChange,
  }
  renderScreen(<IMSingleChatLargePage {...params} />, 'chat')
  expect(area()).toHaveStyle({ height: 90 })

  await screen.findByText('最新的')
  expect(screen.queryByText('带来的')).toBeNull()
  expect(area()).toHaveStyle({ height: w1(120) + 40 })
  await receive(message('https://example.com/a.mp4', 'videos'))
  expect(area()).toHaveStyle({ height: w1(120) + w1(190) + 40 })
  await receive(message('长'.repeat(900)))
  expect(area()).toHaveStyle({ height: Dimensions.get('window').height - 200 })

  expect(onSessionChange).not.toHaveBeenCalled()
  screen.unmount()
  expect(onSessionChange).toHaveBeenCalledTimes(1)
})
