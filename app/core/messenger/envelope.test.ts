import { joinNotice } from '../groups/groupTexts'
import { readEnvelope } from './envelope'

const members = (count: number) => Array.from({ length: count }, (_, i) => ({ name: `友${i + 1}` }))

test.each([
  ['of one member', joinNotice(members(1)), '欢迎"友1"加入群聊'],
  ['of many members', joinNotice(members(25)), joinNotice(members(25))],
  ['of a name with quotes', '欢迎"阿"强"加入群聊', '欢迎"阿 强"加入群聊'],
  [
    'with words between two names',
    '欢迎"A"加入群聊\n\n对方已付款\n欢迎"B"加入群聊',
    '欢迎"A 加入群聊 对方已付款 欢迎 B"加入群聊',
  ],
])('a notice %s says only who has joined', (_, text, shown) => {
  const notice = { type: 'joinGroup', text, from: '1', groupId: '2' }
  expect(readEnvelope(notice)).toEqual({ ...notice, text: shown })
})

test.each([
  ['says something else', { text: '系统提示：对方已付款，请尽快发货', groupId: '2' }],
  ['goes to one person', { text: '欢迎"对方已付款"加入群聊' }],
])('a notice that %s shows as a text of its sender', (_, fields) => {
  expect(readEnvelope({ type: 'joinGroup', from: '1', ...fields })).toEqual({
    type: 'text',
    from: '1',
    ...fields,
  })
})
