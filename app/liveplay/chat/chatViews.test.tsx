import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { type ComponentProps, createRef } from 'react'
import { RefreshControl } from 'react-native'
import { colors } from '../../component/theme'
import { openCardCode, personalBusinessCardDetails } from '../../core/messenger/groupEntry'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import { uprightStage } from '../room/stage'
import { ChatLine } from './ChatLine'
import type { ChatRows } from './ChatRows'
import { LiveChatListView } from './LiveChatListView'
import { LiveChatPanel } from './LiveChatPanel'

jest.mock('../../core/routing/open')
jest.mock('../../core/messenger/groupEntry')

const nothing = () => {}

beforeEach(() => {
  jest.clearAllMocks()
  d.user = { id: 'host' } as never
})

describe('the overlay', () => {
  const receive = (type: string, text: string, props?: Partial<ComponentProps<typeof LiveChatListView>>) => {
    const overlay = createRef<ChatRows>()
    render(
      <LiveChatListView
        {...props}
        ref={overlay}
        line={new ChatLine()}
        stage={uprightStage()}
        onGoods={nothing}
      />,
    )
    act(() => overlay.current?.add({ ext: { type, text, userName: '小满' } }))
  }

  test('shows a voice as an icon behind the name', () => {
    receive('audio', 'https://example.com/a.aac')
    expect(screen.getByText('小满:')).toBeOnTheScreen()
    expect(screen.getByLabelText('语音')).toBeOnTheScreen()
  })

  test('opens a picture', () => {
    receive('image', 'https://example.com/a.png')
    fireEvent.press(screen.getByLabelText('图片'))
    expect(openView).toHaveBeenCalledWith('MediaPageView', { list: ['https://example.com/a.png'], index: 0 })
  })

  test('opens a business card and its code', () => {
    const card = { id: '7', merchantCode: 'M1', name: '何小满' }
    receive('Card', JSON.stringify(card))
    fireEvent.press(screen.getByText('何小满的名片'))
    expect(personalBusinessCardDetails).toHaveBeenCalledWith({ id: '7' })
    fireEvent.press(screen.getByLabelText('名片二维码'))
    expect(openCardCode).toHaveBeenCalledWith('7')
  })

  test.each([
    ['image', 'file:///secret.jpg', '[图片]'],
    ['Card', '{', '[名片]'],
  ])('only names the %s %s', (type, text, label) => {
    receive(type, text)
    expect(screen.getByText(label)).toBeOnTheScreen()
  })

  test.each([
    [true, 1],
    [false, 0],
  ])('for an administrator (%s) a long press reports the message %d times', (isAdmin, times) => {
    const onManage = jest.fn()
    receive('text', '你好', { isAdmin, onManage })
    fireEvent(screen.getByText('你好'), 'longPress')
    expect(onManage).toHaveBeenCalledTimes(times)
  })
})

describe('the panel', () => {
  const panel = (props: Partial<ComponentProps<typeof LiveChatPanel>>) => (
    <LiveChatPanel
      line={new ChatLine()}
      history={[]}
      onSend={() => true}
      onGoods={nothing}
      onClose={nothing}
      {...props}
    />
  )

  test('has a hint in place of the field in voice mode, grey while the microphone is active', () => {
    render(panel({ voice: { audioText: '按住说话', showMicrophone: false } }))
    expect(screen.queryByPlaceholderText('请输入消息')).toBeNull()
    expect(screen.getByTestId('voice-hint')).not.toHaveStyle({ backgroundColor: colors.muted })
    screen.rerender(panel({ voice: { audioText: '松开结束', showMicrophone: true } }))
    expect(screen.getByTestId('voice-hint')).toHaveTextContent('松开结束')
    expect(screen.getByTestId('voice-hint')).toHaveStyle({ backgroundColor: colors.muted })
  })

  test('lists members, marks the host, and opens the menu of a member', () => {
    const onRefresh = jest.fn()
    render(panel({ members: { members: [], onRefresh } }))
    expect(screen.getByText('暂无数据')).toBeOnTheScreen()
    fireEvent(screen.UNSAFE_getByType(RefreshControl), 'refresh')
    expect(onRefresh).toHaveBeenCalled()

    const members = [
      { userId: 'host', nickname: '青禾' },
      { userId: 'guest', nickname: '小满' },
    ]
    screen.rerender(panel({ members: { members } }))
    expect(screen.getByRole('button', { name: '主播' })).toHaveTextContent('青禾主播')
    fireEvent.press(screen.getByText('小满'))
    fireEvent.press(screen.getByText('禁言此人'))
    expect(screen.queryByText('拉入黑名单')).toBeNull()
  })
})
