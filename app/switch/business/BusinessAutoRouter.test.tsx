import { act, render } from '@testing-library/react-native'
import { failed, succeeded } from '../../core/answer'
import { httpClient } from '../../core/httpClient'
import { interfaceGlobals } from '../../core/interfaceGlobals'
import { d } from '../../core/state'
import { configureStore, merchantInfoAction } from '../../core/store'
import { BusinessAutoRouter } from './BusinessAutoRouter'

jest.mock('./EnterpriseCancellation', () => ({ EnterpriseCancellation: () => null }))

const loadRecord = (merchantType: string) =>
  act(async () => configureStore().dispatch(merchantInfoAction({ merchantType } as never)))

test("a branch's record brings its right to create goods, which a failure does not change", async () => {
  d.user = { merchantCode: 'M5' } as never
  const get = jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded({ value: '0' }, '', '') as never)
  render(<BusinessAutoRouter />)
  await loadRecord('mainStore')
  expect(get).not.toHaveBeenCalled()

  await loadRecord('branchStore')
  expect(get.mock.lastCall![1]).toMatchObject({ merchantCode: 'M5', code: 'branch.store.self' })
  expect(interfaceGlobals.global_isHasAuthNewGood).toBe('0')

  get.mockResolvedValue(failed(500, '', '') as never)
  await loadRecord('branchStore')
  expect(get).toHaveBeenCalledTimes(2)
  expect(interfaceGlobals.global_isHasAuthNewGood).toBe('0')
})
