import { chooseTabs, shareRefusal, teamSize } from './homeRules'

const order = (value: string) => ({ type: 'merchantIndexCard', value })
const title = { type: 'clerkNewsName', value: '出炉' }

test.each([
  [[title], true, ''],
  [[title, order('1')], true, '出炉,商品'],
  [[order('0'), title], true, '商品,动态'],
  [[order('0')], false, '动态'],
])('the tabs of %j, with goods: %s', (config, showsGoods, names) => {
  expect(
    chooseTabs(config, showsGoods)
      .map(({ name }) => name)
      .join(),
  ).toBe(names)
})

test.each([
  [7, -1, '1-20'],
  [7, 0, '7'],
  [35, -1, '35'],
  [0, 2, '1-20'],
])('a team of %d shows to the role %d as %s', (count, role, shown) => {
  expect(teamSize(count, role)).toBe(shown)
})

test.each([
  [1, 0, '', '没有可分享的图片'],
  [1, 1, 'a', '企业状态异常，无法分享'],
  [3, 0, 'a', '企业状态异常，无法分享'],
  [1, 0, 'a', ''],
] as const)('sharing with status %d, hidden %d, picture "%s"', (status, hidden, picture, refusal) => {
  expect(shareRefusal({ status, hidden }, picture)).toBe(refusal)
})
