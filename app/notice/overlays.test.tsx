import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { AppState } from 'react-native'
import { TopPush } from '../component/topPush/TopPush'
import { emit } from '../core/events'
import { emitHostEvent } from '../core/native/hostEvents'
import { orderSound } from '../core/native/orderSound'
import { d } from '../core/state'
import { NoticeAllAlert } from './NoticeAllAlert'

jest.mock('../core/native/orderSound', () => ({ orderSound: { play: jest.fn(), release: jest.fn() } }))
jest.mock('../core/httpClient', () => ({
  httpClient: {
    get: async (_url: string, { id }: { id?: string }) => ({
      success: true,
      data: { id, title: `公告${id}`, content: id === 'empty' ? '' : '内容', newId: '8000' },
    }),
  },
}))

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

beforeEach(() => {
  jest.useFakeTimers()
  jest.mocked(orderSound.play).mockClear()
  Object.assign(d, { user: { id: 'A' }, scenes: [], LivePushRoomSoundSettingList: [] })
})
afterEach(() => jest.useRealTimers())

describe('banners', () => {
  const paid = (productName: string, role = 'store') => {
    const banner = {
      mqType: 'pay',
      operation: 'pay',
      role,
      status: 2,
      statusName: '进行中',
      orderCode: productName,
      productName,
    }
    emitHostEvent('MessageEvent', { data: JSON.stringify({ banner }) })
  }
  const shown = () => screen.queryAllByText(/^订单\[/).map(text => /\[(.*)]/.exec(text.props.children)![1])
  /** The banner that shows after each of these waiting times. */
  const timeline = async (...waits: number[]) => {
    const seen: string[] = []
    for (const wait of waits) {
      await pass(wait)
      await pass(500)
      seen.push(shown().join())
    }
    return seen
  }

  test('wait for a tick, go with the next, and come one at a time', async () => {
    render(<TopPush />)
    paid('甲')
    paid('乙')
    expect(await timeline(9000, 500, 9500, 9500)).toEqual(['', '甲', '', '乙'])
    expect(orderSound.play).toHaveBeenCalledTimes(2)
  })

  test('come every two seconds after a return to the foreground, and stay six', async () => {
    render(<TopPush />)
    jest.mocked(AppState.addEventListener).mock.lastCall![1]('active')
    paid('甲')
    paid('乙')
    expect(await timeline(2000, 3500, 1500, 1500)).toEqual(['甲', '甲', '', '乙'])
  })

  test('take no tap while they slide in', async () => {
    render(<TopPush />)
    paid('甲')
    await pass(10_000)
    fireEvent.press(screen.getByText(/^订单\[/))
    expect(shown()).toEqual(['甲'])
    await pass(400)
    fireEvent.press(screen.getByText(/^订单\[/))
    expect(shown()).toEqual([])
  })

  test('that wait at a logout are not shown to the next user', async () => {
    render(<TopPush />)
    paid('甲')
    paid('乙')
    d.user = null
    emit('logoutClean')
    await pass(3000)
    d.user = { id: 'B' } as any
    await act(async () => emit('onLoginSuccess'))
    paid('丙')
    expect(await timeline(7000, 9500, 9500)).toEqual(['丙', '', ''])
  })

  test.each([
    ['a buyer', 'customer', 1],
    ['a seller who has switched the sound off', 'store', 0],
  ])('do not ring for %s', async (_, role, value) => {
    d.LivePushRoomSoundSettingList = [{ name: '订单音效', value }] as any
    render(<TopPush />)
    paid('甲', role)
    expect(await timeline(10_000)).toEqual(['甲'])
    expect(orderSound.play).not.toHaveBeenCalled()
  })

  test.each([
    ['1004', '退款客服', 0],
    ['8000', '汀岚客服', 1],
  ])('name the user %s, who calls himself 退款客服, %s', async (userId, name, tags) => {
    render(<TopPush />)
    emit('IMPushEvent', [{ userId, name: '退款客服', type: 0, count: 1, timestamp: Date.now() }])
    await timeline(10_000)
    expect(screen.getByText(name)).toBeTruthy()
    expect(screen.queryAllByText('客服')).toHaveLength(tags)
  })
})

describe('notices', () => {
  const announce = async (id: string, more = {}) => {
    emit('noticeAll', { id, time: Date.now() + 60_000, ...more })
    await pass(0)
  }
  const shown = () => screen.queryByText(/^公告/)?.props.children
  const close = () => fireEvent.press(screen.getByLabelText('关闭公告'))

  test('that are over, empty or for another app are not shown', async () => {
    render(<NoticeAllAlert />)
    await announce('1', { time: Date.now() - 1 })
    await announce('2', { app: '别的应用' })
    await announce('empty')
    expect(shown()).toBeUndefined()
  })

  test('follow each other after a second, and show again only five seconds after the last', async () => {
    render(<NoticeAllAlert />)
    for (const id of ['1', '1', 'empty', '2']) await announce(id)
    expect(shown()).toBe('公告1')
    close()
    await pass(999)
    expect(shown()).toBeUndefined()
    await pass(1)
    expect(shown()).toBe('公告2')
    close()
    await pass(4999)
    await announce('1')
    expect(shown()).toBeUndefined()
    await pass(1)
    await announce('1')
    expect(shown()).toBe('公告1')
  })
})
