import { succeeded } from './answer'
import { branchStoreApi, merchantBranchApi } from './branches'
import { httpClient } from './httpClient'
import { d } from './state'

const answerWith = (data: unknown, success = true) =>
  jest.spyOn(httpClient, 'get').mockResolvedValue({ ...succeeded(data, '', ''), success } as any)

afterEach(() => jest.restoreAllMocks())

test('defaults are sent, and a missing code is not', async () => {
  const get = answerWith({ list: [] })
  await merchantBranchApi.pageBranchStoreList({ merchantCode: 'M1' })
  expect(get.mock.lastCall![1]).toMatchObject({ index: 1, limit: 100, districtCode: '', filter: '' })
  await merchantBranchApi.listMerchantListConfig({ merchantCode: 'M1' })
  expect(get.mock.lastCall![1]).toEqual({ merchantCode: 'M1', type: 'chain' })
  d.user = { merchantCode: 'M9' } as any
  await branchStoreApi.check365AllowPushEvent()
  expect(get.mock.lastCall![1]).toEqual({ storeCode: 'M9' })
  d.user = null
})

test('an empty answer rejects where data is needed; a failure always does', async () => {
  answerWith(null)
  await expect(merchantBranchApi.getMerchantConfig({ merchantCode: 'M1' })).rejects.toMatch(
    /branch\/data\/show:$/,
  )
  answerWith([])
  await expect(merchantBranchApi.listMerchantListConfig({ merchantCode: 'M1' })).resolves.toEqual([])
  answerWith(null, false)
  await expect(branchStoreApi.allBrachStoreList({ merchantCode: 'M1' })).rejects.toMatch(/value\/get:$/)
})
