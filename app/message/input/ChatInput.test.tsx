import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { d } from '../../core/state'
import { ChatInputBar } from '../../liveplay/chat/ChatInputBar'
import { ChatInput } from './ChatInput'

jest.mock('./ChatMorePanel', () => ({ ChatMorePanel: () => null }))
jest.mock('./VoiceRecordButton', () => ({ VoiceRecordButton: () => null }))

test.each([
  ['a chat', (sent: jest.Mock) => <ChatInput peerId="U2" onSend={({ text }) => sent(text)} />],
  [
    'a live room',
    (sent: jest.Mock) => (
      <ChatInputBar
        onSend={text => {
          // The room refuses an empty text.
          if (text) sent(text)
          return text !== ''
        }}
      />
    ),
  ],
])(
  'the last word and two taps on 发送, which a busy phone hands to %s at once, are one message',
  (_, input) => {
    d.user = { id: 'U1' } as never
    const sent = jest.fn()
    render(input(sent))
    const field = screen.getByPlaceholderText(/说点什么|请输入消息/)
    fireEvent.changeText(field, '明天')
    const button = screen.getByText('发送')
    act(() => {
      fireEvent.changeText(field, '明天不来')
      fireEvent.press(button)
      fireEvent.press(button)
    })
    expect(sent.mock.calls).toEqual([['明天不来']])
    expect(field.props.value).toBe('')
  },
)

test('a text that was not sent waits in its chat, for whoever has typed it', () => {
  const waiting = (userId: string, peerId: string) => {
    d.user = { id: userId } as never
    render(<ChatInput peerId={peerId} onSend={() => {}} />)
    return screen.getByPlaceholderText('说点什么…').props.value
  }
  waiting('U1', 'U3')
  fireEvent.changeText(screen.getByPlaceholderText('说点什么…'), '周五见')
  screen.unmount()
  expect([waiting('U1', 'U3'), waiting('U1', 'U2'), waiting('U4', 'U3')]).toEqual(['周五见', '', ''])
})
