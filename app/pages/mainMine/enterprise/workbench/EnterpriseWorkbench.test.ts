import { d } from '../../../../core/state'
import { EnterpriseWorkbench } from './EnterpriseWorkbench'

let mockAnswer: object
jest.mock('../../../../core/service', () => ({
  service: () => new Proxy({}, { get: () => async () => mockAnswer }),
}))

// A load that nobody has asked for fails: after an absence, and after a push (`merchantDisagree`, `pastDuePay`).
test.each([
  ['catchUp', false, 'object'],
  ['loadRecord', false, 'object'],
  ['loadRecord', true, 'string'],
] as const)('%s, pulled by the user: %s', async (load, isRefreshing, kept) => {
  d.user = { id: '1' } as never
  const bench = new EnterpriseWorkbench({ latest: (answer: unknown) => answer } as never)
  bench.set({ data: { hidden: 0 } as never, isRefreshing })
  mockAnswer = { success: false, data: null }
  await bench[load]()
  expect([typeof bench.state.data, bench.state.isRefreshing]).toEqual([kept, false])
})
