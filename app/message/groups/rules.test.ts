import { groupRights } from '../../core/groups/groupRights'
import { joinNotice, removalQuestion } from '../../core/groups/groupTexts'
import type { ClerkCard } from '../../core/types/card'
import { searchByName } from '../../core/utils/searchByName'
import { partnerEnterprises } from './invite/partnerEnterprises'
import { memberSections, orderCards } from './nameRules'

const named = (count: number) => Array.from({ length: count }, (_, n) => ({ name: `友${n + 1}` }))
const itself = (name: string) => name

test.each([
  [1, 'owner', 'invite remove rename mute appoint setJoinMode dissolve'],
  [1, 'admin', 'invite remove rename mute quit'],
  [1, 'member', 'quit'],
  [2, 'owner', 'invite remove rename dissolve'],
  [2, 'admin', 'quit'],
  [3, 'owner', 'invite remove rename mute dissolve'],
] as const)('in a group of type %i the %s may %s', (type, viewer, allowed) => {
  const rights = Object.entries(groupRights({ type, owner: 'owner' }, ['admin'], viewer))
  expect(rights.flatMap(([name, right]) => (right === true ? name : [])).join(' ')).toBe(allowed)
})

test('the welcome names twenty, and the removal question four', () => {
  expect(joinNotice(named(20))).toMatch(/^欢迎"友1、.*友20"加入群聊$/)
  expect(joinNotice(named(25))).toMatch(/、友20等25人"加入群聊$/)
  expect(joinNotice([...Array(20).fill({}), { name: '迟到' }])).toBeNull()
  expect(removalQuestion([{ name: '张三' }, { name: '李四' }])).toBe('确定删除张三、李四2位成员？')
  expect(removalQuestion(named(6))).toBe('确定删除友1、友2、友3、友4等6位成员？')
})

test('digits stand before the letters, small letters after them, and the nameless nowhere', () => {
  const sections = memberSections(['zoe', '张三', '', '9号', 'Zed', '3号', '安然'], itself)
  expect(sections.map(({ sortLetters, items }) => `${sortLetters}:${items}`).join(' ')).toBe(
    '3:3号 9:9号 A:安然 Z:张三,Zed z:zoe',
  )
})

test.each([
  ['张三', false, ['张三']],
  ['ZHANG', false, ['小张', '张三丰', '张三']],
  ['张', true, ['张三', '张三丰', '小张']],
  [' 张三 ', false, ['张三']],
  ['123', false, []],
])('searching %s', (text, prefixesFirst, found) => {
  expect(searchByName(['小张', '张三丰', '123', '张三'], text, itself, { prefixesFirst })).toEqual(found)
})

test('own cards come first and in reverse, the others by their shares', () => {
  const cards = ['own 5', 'a 1', 'temporary 9', 'b 7', 'own 2', 'c 1'].map(text => {
    const [merchantCode, shares] = text.split(' ')
    return { text, merchantCode, shares: Number(shares) }
  })
  expect(orderCards(cards, 'own').map(({ text }) => text)).toEqual(['own 2', 'own 5', 'b 7', 'a 1', 'c 1'])
})

test('a first page of enterprises that keeps none asks for the next, which is filtered by teams', async () => {
  const card = (memberCount: number) => ({ status: 1, merchantStatus: 1, role: 0, memberCount }) as ClerkCard
  const cards = [...Array(20).fill(card(1)), card(0), card(2)]
  const load = partnerEnterprises(async (offset, limit) => cards.slice(offset, offset + limit), '1')
  expect(await load(1, true, true)).toEqual({ rows: [card(2)], last: true, next: 3 })
})
