import { emit, listen } from '../events'
import {
  emojiStringArrayFrom,
  getUrlParam,
  hiddenString,
  isEmojiCharacter,
  isName,
  isPhone,
  stringValidate,
  suggestedName,
  textRemovePhone,
  truncatedString,
} from './texts'

test.each([
  ['电话13812345678', '电话138*****678'],
  ['138 1234 5678 请联系', '138 **** *678 请联系'],
  ['编号1234567890', '编号1234567890'],
  ['', ''],
])('masks the mobile numbers of %j', (text, masked) => {
  expect(textRemovePhone(text)).toBe(masked)
})

test.each([
  ['abc©', true],
  ['a©bc', false],
  ['a1\u20e3b', true],
  ['好😀的', true],
  ['好的', false],
])('%j holds an emoji: %s', (text, expected) => {
  expect(isEmojiCharacter(text)).toBe(expected)
})

test('a refused text says why', () => {
  const said: string[] = []
  const stop = listen('toast', ({ message }) => said.push(message))
  expect([
    stringValidate(null),
    stringValidate('   ', 10, '名称'),
    stringValidate('一二三', 2, '名称'),
  ]).toEqual([false, false, false])
  stop()
  emit('toast', { message: 'later' })
  expect(said).toEqual(['字符串不能为空', '名称长度不能为0或者全部空格', '名称长度不能大于2字'])
  expect([stringValidate('   ', 0, '名称'), stringValidate('好', 2, '名称')]).toEqual([true, true])
})

test.each([
  [hiddenString('13612345699', 3, 4), ''],
  ['13612345699', ''],
  [undefined, ''],
  ['林晓岚', '林晓岚'],
  ['1号店长', '1号店长'],
])('the nickname %j suggests the name %j', (nickname, name) => {
  expect(suggestedName(nickname)).toBe(name)
})

test('texts keep what a reader sees as one', () => {
  expect(emojiStringArrayFrom('小👨‍👩‍👧明👍🏽')).toEqual(['小', '👨‍👩‍👧', '明', '👍🏽'])
  expect(hiddenString('13812345678', 3, 4)).toBe('138****5678')
  expect(getUrlParam('https://a.cn/p?x=1&id=%E5%B2%9A#top', 'id')).toBe('岚')
  expect([isPhone('0771-5550123'), isPhone('0771-5550123', true)]).toEqual([false, true])
  expect(['李㛃', '赵䶮', '王𠮷', '买买提·艾力', '李3'].map(isName)).toEqual([true, true, true, true, false])
})

test.each([
  ['小店', 5, '小店'],
  ['小店开张了', 3, '小店开'],
  ['小店🎉开张', 3, '小店'],
  ['小店🎉开张', 4, '小店🎉'],
  ['👨‍👩‍👧一家', 5, ''],
])('%s, cut after %i, keeps whole characters: "%s"', (text, longest, start) => {
  expect(truncatedString(text, longest)).toBe(start)
})
