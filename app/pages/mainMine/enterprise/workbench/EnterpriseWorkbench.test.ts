import { d } from '../../../../core/state'
import { EnterpriseWorkbench } from './EnterpriseWorkbench'

let mockAnswer: object
jest.mock('../../../../core/service', () => ({
  service: () => new Proxy({}, { get: () => async () => mockAnswer }),
}))

// `catchUp` fails after an absence, `loadRecord` after the record has changed (`MerchantManageEdit`, `pastDuePay`).
test.each([
  ['catchUp', false, 'object'],
  ['catchUp', true, 'string'],
  ['loadRecord', false, 'string'],
] as const)('%s, pulled by the user: %s', async (load, isRefreshing, kept) => {
  d.user = { id: '1' } as never
  const bench = new EnterpriseWorkbench({ latest: (answer: unknown) => answer } as never)
  bench.set({ data: { hidden: 0 } as never, isRefreshing })
  mockAnswer = { success: false, data: null }
  await bench[load]()
  expect([typeof bench.state.data, bench.state.isRefreshing]).toEqual([kept, false])
})
