import { act, render, screen, within } from '@testing-library/react-native'
import { succeeded } from '../core/answer'
import { renderScreen } from '../core/hooks/renderScreen'
import { httpClient } from '../core/httpClient'
import { EntryCard } from './cards/EntryCard'
import { memberRequest } from './lists/memberRequest'
import ViewMoreMember from './lists/ViewMoreMember'
import Statistics from './overview/Statistics'
import { plainYuan, seriesOf } from './rules'

jest.mock('../core/state', () => ({ d: { user: { id: 'me' }, scenes: [] } }))
const mockFailure = jest.fn(async (_query: object) => ({ success: false, message: '' }))
jest.mock('./customerRadarApi', () => ({
  customerRadarApi: {
    getMyCustomerDetail: (query: object) => mockFailure(query),
    getCustomerOtpList: (query: object) => mockFailure(query),
    getCustomerChartLine: async () => ({ success: false }),
    getCustomerOtp: async () => ({ success: false }),
    getMerchantCustomerList: async () => ({
      success: true,
      data: { list: Array.from({ length: 1000 }, (_, n) => ({ customer: `客户${n}` })) },
    }),
  },
}))

const leader = { userId: 'X', role: '1', merchantCode: 'M2' }
const agent = { type: 'agent', slaveMerchant: 'M3' } as const

test.each([
  [
    '合伙人概况',
    'clerk_manager',
    undefined,
    undefined,
    { call: 'getClerkList', query: { role: 'all', parentUserId: 'me' } },
  ],
  ['合伙人概况', 'clerk_owner', undefined, undefined, { query: { parentUserId: undefined } }],
  ['旗下合伙人概况', '2', 1, leader, { query: { role: '0', parentUserId: 'X', merchantCode: 'M2' } }],
  ['客户概况', '0', 2, undefined, { call: 'getMerchantCustomerList', query: { orderValue: 'amount' } }],
  [
    '客户概况',
    '2',
    1,
    agent,
    { call: 'getClerkCustomerList', query: { merchantCode: 'M3', orderValue: 'time' } },
  ],
  ['合伙人概况', 'clerk_normal', undefined, undefined, null],
  ['别的', '2', 2, undefined, null],
] as const)('the list behind %s for the role %s', (title, role, pageFrom, thePartner, request) => {
  const viewMoreDATA = { title, thePartner, identifierModel: { merchantCode: 'M1', role } }
  expect({ request: memberRequest({ viewMoreDATA, pageFrom }, 'me', 1) }).toMatchObject({ request })
})

test.each([
  [2, 'merchant_owner', '9.7'],
  [2, 'clerk_manager', '0.3'],
  [1, undefined, '0.3'],
] as const)('the income on a customer card of view %s for the role %s', (pageFrom, role, income) => {
  const entry = { customerId: 'c', merchantCode: 'M1', amount: 1000, merchant_income: 970, clerk_income: 30 }
  render(<EntryCard entry={entry} pageFrom={pageFrom} viewer={{ role }} />)
  expect(within(screen.getByTestId('带来收益(元)')).getByText(income)).toBeTruthy()
})

test.each([
  ['merchant', 'merchant', '2'],
  ['clerk', 'clerk', '1'],
])('the visitor of a message for the %s is asked for as such', async (userType, ofDetail, ofRecords) => {
  mockFailure.mockClear()
  const params = { customerId: 'c', userId: 'c', merchantCode: 'M1', userType }
  renderScreen(<Statistics {...params} />)
  await act(async () => {})
  expect(mockFailure.mock.calls).toMatchObject([[{ userType: ofDetail }], [{ userType: ofRecords }]])
})

test.each([
  ['that was deleted', '-1', '该名片已删除'],
  ['without an enterprise', { merchantCode: 'temporary' }, '临时名片没有数据统计'],
])('a card %s has no figures, and its page says why', async (_, card, why) => {
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded(card, '', ''))
  renderScreen(<Statistics clerkId="7" />)
  expect(await screen.findByText(why)).toBeTruthy()
})

test('day records become labels and plain yuan', () => {
  const days = [1205, 900].map((income, n) => ({ dayTime: `2020-07-0${n + 1} 00:00`, income }))
  const { labels, series } = seriesOf(days, 'dayTime', ['', day => plainYuan(day.income)])
  expect([labels, series[0].values]).toEqual([
    ['07-01', '07-02'],
    [12.05, 9],
  ])
})

test('of 1,000 customers at most 30 cards are mounted', async () => {
  renderScreen(<ViewMoreMember viewMoreDATA={{ title: '客户概况' }} pageFrom={2} />)
  expect((await screen.findAllByTestId('person-card', {}, { timeout: 20_000 })).length).toBeLessThanOrEqual(
    30,
  )
}, 30_000)
