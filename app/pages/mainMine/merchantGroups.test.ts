import type { Workplace } from '../../core/types/workbench'
import { groupMerchants } from './merchantGroups'

const place = (code: string, role: Workplace['role'], more: Partial<Workplace> = {}) =>
  ({ code, role, merchantType: 'merchant', official: false, permission: 0, ...more }) as Workplace

const owned = place('A', 'merchant_owner')

test.each<[string, Workplace[], string | undefined, string, string]>([
  ['the last enterprise owned comes first', [owned, place('B', 'clerk_owner')], 'B', 'BA', ''],
  ['an owner works elsewhere too', [place('C', 'clerk_normal'), owned], 'A', 'A', 'C'],
  [
    'rights of the management raise',
    [place('C', 'clerk_normal'), place('D', 'clerk_manager', { permission: 2 })],
    'C',
    'D',
    'C',
  ],
  ['nobody', [], undefined, '', ''],
])('%s', (_, merchants, first, senior, ordinary) => {
  const { defaultMerchant, currentMerchants } = groupMerchants(merchants)
  const codes = (all: Workplace[]) => all.map(({ code }) => code).join('')
  expect(defaultMerchant?.code).toBe(first)
  expect([codes(currentMerchants.高级管理), codes(currentMerchants.普通管理)]).toEqual([senior, ordinary])
})

test('types: public affairs before all, unknown ones are others', () => {
  const typeOf = (more: Partial<Workplace>) =>
    groupMerchants([place('A', 'merchant_owner', more)]).defaultMerchant!.merchantType
  expect(typeOf({ merchantType: 'abc' })).toBe('other')
  expect(typeOf({ merchantType: 'abc', official: true })).toBe('official')
  expect(typeOf({ merchantType: 'channel' })).toBe('channel')
})
