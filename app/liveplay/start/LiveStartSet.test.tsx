import '../../../e2e/routes/nativeFakes'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { emit } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import { d } from '../../core/state'
import LiveStartSet from './LiveStartSet'

let mockAnswers: Record<string, unknown>
let mockSent: unknown[][]

jest.mock('./LiveInviteBlock', () => ({ LiveInviteBlock: () => null }))
jest.mock('../../core/service', () => {
  const member =
    (name: string) =>
    async (...sent: unknown[]) => {
      mockSent.push([name, ...sent])
      return { success: name in mockAnswers, data: mockAnswers[name] }
    }
  return {
    service: (calls: object) => Object.fromEntries(Object.keys(calls).map(name => [name, member(name)])),
  }
})

const ROOM = { id: '9001', description: '桃子专场', timePack: 10, liveDuration: 0 }

beforeEach(() => {
  mockSent = []
  d.user = { merchantCode: 'M1', merchantType: 'merchant' } as never
})

const buyTime = (room: object) => {
  mockAnswers.ImCreateChatroom = room
  return act(async () => void emit('pastDuePay'))
}

test('buying time keeps the typed title, and a title changed elsewhere replaces it', async () => {
  mockAnswers = { merchantInfo: { name: '青禾鲜果' }, ImCreateChatroom: ROOM }
  renderScreen(<LiveStartSet />)
  await act(async () => {})
  fireEvent.changeText(screen.getByDisplayValue('桃子专场'), '今晚秒杀')

  await buyTime({ ...ROOM, timePack: 40 })
  expect(screen.getByText('40分钟')).toBeTruthy()
  expect(screen.getByDisplayValue('今晚秒杀')).toBeTruthy()

  await buyTime({ ...ROOM, description: '杨梅专场' })
  expect(screen.getByDisplayValue('杨梅专场')).toBeTruthy()
})

test.each([
  ['deleted letter by letter', ['桃子专', '桃子', '桃', ''], undefined],
  ['replaced, and the new one deleted at once', ['', '今', '今晚', ''], '今晚'],
  ['deleted from its beginning', ['子专场', '专场', '场', ''], undefined],
  ['shortened', ['桃子专', '桃子'], '桃子'],
  ['taken from the short name of the enterprise', [], '暖阳母婴', '未设置'],
  ['cut from the long name of the enterprise', [], undefined, '未设置', ''],
])('a title that was %s', async (_, texts, saved, description = '桃子专场', shortName = '暖阳母婴') => {
  mockAnswers = {
    merchantInfo: { name: '广州暖阳母婴用品有限公司', shortName },
    ImCreateChatroom: { ...ROOM, description, bgUrl: '/a.jpg' },
    updateChatroomInfo: null,
  }
  renderScreen(<LiveStartSet />)
  await act(async () => {})
  const field = screen.getByPlaceholderText('在这里输入新标题噢...')
  for (const text of texts) fireEvent.changeText(field, text)
  await act(async () => fireEvent.press(screen.getByText('开始直播')))
  const titles = mockSent.flatMap(([name, room]) =>
    name === 'updateChatroomInfo' ? [(room as { description: string }).description] : [],
  )
  expect(titles).toEqual(saved ? [saved] : [])
})
