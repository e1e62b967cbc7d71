import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { d } from '../../core/state'
import { ChatInputBar } from '../../liveplay/chat/ChatInputBar'
import { ChatInput } from './ChatInput'

jest.mock('./ChatMorePanel', () => ({ ChatMorePanel: () => null }))
jest.mock('./VoiceRecordButton', () => ({ VoiceRecordButton: () => null }))

test.each([
  ['a chat', (sent: jest.Mock) => <ChatInput onSend={({ text }) => sent(text)} />],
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
