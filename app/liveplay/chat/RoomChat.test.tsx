import { act, render, screen } from '@testing-library/react-native'
import { Profiler } from 'react'
import { listen } from '../../core/events'
import { imNative } from '../../core/native/im'
import { d } from '../../core/state'
import { RoomOverlay } from '../room/RoomOverlay'
import { StageContext, uprightStage } from '../room/stage'
import { RoomChat } from './RoomChat'

const mockDrawn: unknown[] = []
jest.mock('../../component/text/AppText', () => ({
  AppText: ({ children }: { children: unknown }) => void mockDrawn.push(children),
}))
jest.mock('../../core/im', () => ({ IM_FAILURE: 'failure', loginIm: async () => 'success' }))
jest.mock('../../core/native/im', () => ({
  imNative: { imJoinChatRoom: jest.fn(), imSendMessage: jest.fn() },
}))

const newChat = (flies = false) => new RoomChat({ busyText: '', flies: () => flies, merchantCode: () => '' })

/** Receives 1,000 messages in 20 s. Returns how often the header rendered meanwhile. */
const flood = (isLandscape: boolean) => {
  jest.useFakeTimers()
  const chat = newChat(isLandscape)
  const headerDrawn = jest.fn()
  const header = <Profiler id="header" onRender={headerDrawn} />
  render(
    <StageContext value={{ ...uprightStage(), isLandscape }}>
      <RoomOverlay
        chat={chat}
        header={header}
        tools={null}
        card={null}
        bar={null}
        isChatOpen={false}
        onGoods={() => {}}
      />
    </StageContext>,
  )
  chat.join('1')
  headerDrawn.mockClear()
  mockDrawn.length = 0
  for (let n = 0; n < 1000; n++) {
    act(() => {
      chat.receive({ chatroomId: '1', type: 'text', text: `第${n}条`, messageId: `m${n}` })
      jest.advanceTimersByTime(20)
    })
  }
  return headerDrawn.mock.calls.length
}

const drawnTexts = () => mockDrawn.filter(text => typeof text === 'string')

afterEach(() => jest.useRealTimers())

test('under a flood the overlay holds 50 rows, draws each once, and the header not at all', () => {
  expect(flood(false)).toBe(0)
  expect(screen.getAllByTestId('live-chat-row')).toHaveLength(50)
  expect(mockDrawn).toHaveLength(1000)
})

test('every flying comment is drawn once', () => {
  expect(flood(true)).toBe(0)
  expect(drawnTexts().length).toBeGreaterThan(10)
  expect(drawnTexts()).toEqual([...new Set(drawnTexts())])
})

test('a join that keeps failing is tried three times', async () => {
  d.user = { id: '1001' } as never
  const join = jest
    .mocked(imNative.imJoinChatRoom)
    .mockImplementation((_id, _joined, failed) => failed('201'))
  newChat().join('1')
  await new Promise(done => setTimeout(done))
  expect(join).toHaveBeenCalledTimes(3)
})

test.each([
  ['602', null, 2, 0],
  ['602', '602', 1, 1],
  ['201', null, 2, 0],
  ['215', null, 1, 1],
])(
  'of words that are refused with %s before a join that answers %s, %i go out, with %i notices',
  async (refusal, joining, sendings, notices) => {
    d.user = { id: '1001' } as never
    const chat = newChat()
    jest.mocked(imNative.imJoinChatRoom).mockImplementation((_id, joined) => joined())
    chat.join('1')
    jest
      .mocked(imNative.imJoinChatRoom)
      .mockImplementation((_id, joined, failed) => (joining ? failed(joining) : joined()))
    const send = jest.mocked(imNative.imSendMessage).mockReset()
    send.mockImplementationOnce((_text, _id, _type, _sent, failed) => failed(refusal))
    send.mockImplementation((_text, _id, _type, sent) => sent({}))
    const told = jest.fn()
    const release = listen('toast', told)
    await chat.send('有货吗')
    release()
    expect([send.mock.calls.length, told.mock.calls.length]).toEqual([sendings, notices])
  },
)
