import { CARD_FIELDS } from '../../core/calls/cardHolder'
import { isAuthority, isLocked } from '../../core/cards/templates'
import type { ClerkCard } from '../../core/types/card'
import { albumOf } from './cardFacts'
import { contactToWrite, haveContact } from './contacts/contactMatching'
import { formOf, savedFields, verifyEmpty } from './editor/cardForm'
import { hasBonus } from './goods/commissions'
import { draggedTo } from './layers/dragLimits'
import { filterScanClerkInfo, paperFault } from './paper/paperRules'

test.each([
  ['card_yellow', 'merchant', '品牌', true],
  ['card_yellow', 'channel', false, false],
  ['card_51', 'ultimate', '智控', true],
  ['card_black', 'branchStore', false, false],
  ['card_1225', 'merchant', false, false],
  ['card_blue', '365store', false, true],
])('the template %s in a %s enterprise', (id, type, tier, locked) => {
  expect([isAuthority(id, type), isLocked(id, type)]).toEqual([tier, locked])
})

test.each([
  [
    0,
    [
      [500, 100],
      [0, 0],
      [800, 200],
    ],
    '5.00',
    0,
  ],
  [1, [[500, 100]], '5.00 + 1.00', '1.00'],
  [1, [[500, 0]], '5.00', 0],
  [2, [[0, 100]], 0, 0],
])('role %i reads the commissions %j', (role, skus, stringBonus, stringManageBonus) => {
  const inRewardEventProduct = skus.map(([bonus, managerBonus], n) => ({
    skuProperties: `${n}`,
    discountPrice: 0,
    bonus,
    managerBonus,
  }))
  expect(hasBonus({ goodsData: { typeCode: 'inreward', inRewardEventProduct }, role })).toMatchObject({
    stringBonus,
    stringManageBonus,
  })
})

const card = {
  name: '周',
  phone: '13800000002',
  position: '店长',
  headimg: 'h',
  styleId: 'card_blue',
  voiceUrl: 'voice',
  albumUrl: '{',
  albumUrlList: '["a"]',
} as ClerkCard

test('the editor checks in order, and saves by style', () => {
  const form = formOf(card)
  expect(albumOf(card)).toEqual(['a'])
  expect(
    [{}, { phone: '1', role: '' }, { currentStyleTemplate: 'video' as const }].map(change =>
      verifyEmpty({ ...form, ...change }),
    ),
  ).toEqual(['', '请输入正确手机号码！', '请上传视频'])
  expect(savedFields(form, card, '365')).toMatchObject({ styleId: 'card_blue', voiceUrl: 'voice' })
  expect(savedFields({ ...form, currentStyleTemplate: 'placard' }, card, '365')).toMatchObject({
    styleId: 'card_365',
    albumUrl: '["a"]',
  })
})

test('a card comes back whole from the editor', () => {
  const texts = Object.fromEntries(CARD_FIELDS.map(name => [name, `the ${name}`]))
  const [merchantName, merchantAddr] = [texts.company, texts.addr]
  const layoutConfig = JSON.stringify({ clerkSkin: texts.clerkskinUrl, bgskinUrl: texts.bgskinUrl })
  const saved = (['business', 'festival', 'video'] as const).map(styleType => {
    const whole = { ...texts, styleType, merchantName, merchantAddr, layoutConfig, albumUrl: '["a"]' }
    const { merchantCode, ...fields } = savedFields(formOf(whole as ClerkCard), whole as ClerkCard)
    expect(whole).toMatchObject(fields)
    return Object.keys(fields)
  })
  expect([...new Set(saved.flat())].sort()).toEqual([...CARD_FIELDS].sort())
})

test('a paper card takes the mobile number before the other, and is checked', () => {
  const read = (...items: string[][]) =>
    filterScanClerkInfo({ cardsinfo: [{ items: items.map(([desc, content]) => ({ desc, content })) }] }).phone
  expect([read(['手机', '1'], ['电话', '2']), read(['电话', '2']), filterScanClerkInfo({}).phone]).toEqual([
    '1',
    '2',
    '',
  ])
  const paper = { ...card, addr: 'a', company: 'c' }
  expect([10, 11].map(length => paperFault({ ...paper, position: '职'.repeat(length) }))).toEqual([
    '',
    '职位字数不能超过10个字',
  ])
})

test('a namesake gets the number, and a longer name counts as holding the card', () => {
  const contact = (givenName: string, number: string) => ({
    id: '1',
    familyName: '周',
    givenName,
    phoneNumbers: [{ label: 'home', number }],
  })
  expect(haveContact([contact('总', '138 0000 0002')], card)).toBe(true)
  expect(contactToWrite([contact('', '138 0000 0002')], card)).toBeNull()
  expect(contactToWrite([contact('', '1')], card)?.phoneNumbers).toHaveLength(2)
  expect(contactToWrite([contact('总', '1')], card)?.id).toBeUndefined()
})

test('the invite button stays on the screen', () => {
  expect([-30, 101, -601].map(step => draggedTo(100, step, 700))).toEqual([130, null, null])
})
