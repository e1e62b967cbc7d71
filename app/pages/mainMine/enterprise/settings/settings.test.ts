import type { Tag } from '../../../../core/types/basics'
import { addressProblem, lookupName } from './addressRules'
import { offeredIndustries } from './offeredIndustries'

test.each([
  [{ id: -2, addr: '' }, '请选择定位城市'],
  [{ id: 0 }, '请选择定位城市'],
  [{ lng: 0, lat: 0 }, '获取定位坐标失败，请重新选择'],
  [{ lng: 0 }, ''],
  [{ addr: '' }, '地址为空'],
  [{ addr: '  ' }, ''],
  [{ addr: '春熙路😀' }, '地址不能包含表情符'],
])('an address with %j is answered by "%s"', (fields, problem) => {
  expect(addressProblem({ id: 1, addr: '春熙路', lng: 104, lat: 30, city: '', ...fields })).toBe(problem)
})

test('a city is looked up without its "市", unless that is half of its name', () => {
  expect(['成都市', '芒市'].map(lookupName)).toEqual(['成都', '芒市'])
})

const group = (code: string, ...subs: string[]) => ({ code, subs: subs.map(sub => ({ code: sub })) }) as Tag
const tree = [group('food', 'fruit', 'tea'), group('wear', 'shoes'), group('official', 'museum')]

test.each([
  [undefined, false, ['food', 'wear']],
  ['tea', false, ['food']],
  ['wear', false, ['wear']],
  ['museum', false, ['official']],
  ['tea', true, ['food', 'wear']],
  ['gone', false, []],
])('the industry %s (all: %s) is offered %j', (tagCode, isShowTagCode, codes) => {
  expect(offeredIndustries(tree, tagCode, isShowTagCode).map(({ code }) => code)).toEqual(codes)
})
