import { render, screen } from '@testing-library/react-native'
import { Animated, StatusBar } from 'react-native'
import { MERCHANT_STATUS_LOGOUT, MERCHANT_STATUS_PASTDUE } from '../../core/merchantTypes'
import { d } from '../../core/state'
import type { User } from '../../core/types/user'
import { type MineData, nothingLoaded } from './mineData'
import { turnover } from './sections/BranchStoreCard'
import { CustomerDataCard } from './sections/CustomerDataCard'
import { HelpCenterSection } from './sections/HelpCenterSection'
import { mayCheckIn } from './sections/MerchantLevelBadge'
import { MineOrdersRow } from './sections/MineOrdersRow'
import { takesPart } from './sections/PromotionSection'
import { staffFigures } from './sections/StaffCard'
import { WorkbenchTitleBar } from './sections/WorkbenchTitleBar'
import { storeRows } from './storeRows'

const mine = (more: Partial<MineData>) =>
  ({ ...nothingLoaded(), settlementSum: {}, redPoints: {}, navigate: jest.fn(), ...more }) as MineData

const names = (rows: ReturnType<typeof storeRows>) => rows.map(row => row.map(({ name }) => name))

test('the store shows what is granted, and its sources in every case', () => {
  const [first, ...rest] = storeRows({ myMerchant: { live: true }, merchantType: 'branchStore' }, {})
  expect(first.map(({ name, isGrey, forbid }) => [name, isGrey, forbid])).toEqual([
    ['直播短视频', undefined, undefined],
    ['货源管理', true, true],
  ])
  expect(rest).toEqual([[], []])
  const all = storeRows(
    { myMerchant: { goods: true, order: true, product: true, news: true, info: true } },
    { '红点-订单管理': 3 },
  )
  expect(names(all)).toEqual([
    ['商品管理', '订单管理', '货源管理', '发布动态'],
    ['企业展示', '企业信息', '企业管理'],
    [],
  ])
  expect(all[0].map(({ redNum }) => redNum)).toEqual([undefined, 3, undefined, undefined])
  expect(names(storeRows({ official: true, myMerchant: { live: true } }, {}))[0]).not.toContain('货源管理')
})

test('an expired enterprise is reminded of the renewal', () => {
  const help = { renew: true, ticket: true }
  const data = mine({ merchantData: { myHelp: help }, redPoints: { '红点-企业续费': true } })
  const { rerender } = render(<HelpCenterSection data={data} />)
  expect(screen.getByText('续费')).toBeTruthy()
  expect(screen.getAllByRole('button')).toHaveLength(2)
  rerender(<HelpCenterSection data={mine({ merchantData: { myHelp: help } })} />)
  expect(screen.queryByText('续费')).toBeNull()
})

test('clock and battery are white over the blue title bar', () => {
  render(<WorkbenchTitleBar data={mine({ merchantInfo: {} as never })} opacity={new Animated.Value(1)} />)
  expect(screen.UNSAFE_getByType(StatusBar).props.barStyle).toBe('light-content')
})

test.each([
  ['have not been loaded', undefined, '--'],
  ['the platform leaves out', {}, '0'],
])('figures that %s', (_, radarData, shown) => {
  render(<CustomerDataCard data={mine({ userAuth: { merchantData: true }, radarData })} />)
  expect(screen.getAllByText(shown)).toHaveLength(4)
})

test('orders carry their counts', () => {
  d.personalMsgTipsData = { orderUserUnUsedCount: 3, orderUserUnTakeCount: 120 }
  render(<MineOrdersRow data={mine({})} />)
  expect(screen.getAllByText(/^(\d+|99\+)$/).map(({ props }) => String(props.children))).toEqual(['3', '99+'])
})

test.each([
  ['clerk_manager', 'channel', '共享合伙人 客户'],
  ['clerk_normal', 'channel', '客户'],
  ['merchant_owner', 'channel', '事业合伙人 共享合伙人 代理商 客户'],
  ['clerk_owner', 'merchant', '事业合伙人 共享合伙人 客户'],
] as const)('%s of a %s enterprise counts %s', (role, merchantType, labels) => {
  const shown = staffFigures({ role, merchantType }).map(({ label }) => label)
  expect(shown.join(' ')).toBe(labels)
})

test.each([
  [undefined, 0, '元'],
  [5, 0.05, '元'],
  [999_999, 9999.99, '元'],
  [1_000_000, 1, '万元'],
  [2_500_000, 2, '万元'],
])('a turnover of %s fen reads %s %s', (fen, value, unit) => {
  expect(turnover(fen)).toEqual({ value, unit })
})

test.each<[string, Partial<User>, boolean]>([
  ['nobody', {}, true],
  ['unknown type', { merchantType: 'abc', merchantTypeStatus: 1 }, true],
  ['cancelled', { merchantType: 'merchant', merchantTypeStatus: MERCHANT_STATUS_LOGOUT }, true],
  ['expired', { merchantType: 'merchant', merchantTypeStatus: MERCHANT_STATUS_PASTDUE }, false],
])('the check-in is offered to %s', (_, user, expected) => {
  expect(mayCheckIn(user as User)).toBe(expected)
})

test('whoever has earned by promotion keeps its functions', () => {
  const sums = (merchant_withdraw?: number) =>
    takesPart(mine({ settlementSum: { merchant_withdraw } as any }))
  expect([sums(), sums(0), sums(1)]).toEqual([false, false, true])
  expect(takesPart(mine({ merchantData: { myPromoter: true } }))).toBe(true)
})
