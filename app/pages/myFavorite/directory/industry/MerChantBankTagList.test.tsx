import { act } from '@testing-library/react-native'
import { renderScreen } from '../../../../core/hooks/renderScreen'
import { directoryApi, fetchIndustryTree } from '../directoryApi'
import MerChantBankTagList from './MerChantBankTagList'

jest.mock('../directoryApi', () => ({
  directoryApi: { merchantLatLngSearchList: jest.fn(async () => ({ success: true, data: [] })) },
  fetchIndustryTree: jest.fn(),
}))

test('the enterprises of an industry are asked for once the industries are known', async () => {
  let answer = (_: { code: string; name: string }[]) => {}
  jest.mocked(fetchIndustryTree).mockReturnValue(
    new Promise(resolve => {
      answer = resolve
    }) as never,
  )
  renderScreen(<MerChantBankTagList tag={{ code: 'food' }} />)
  await act(async () => {})
  const search = jest.mocked(directoryApi.merchantLatLngSearchList)
  expect(search).not.toHaveBeenCalled()
  await act(async () => answer([{ code: 'food', name: '餐饮' }]))
  expect(new Set(search.mock.calls.map(([, tagCode]) => tagCode))).toEqual(new Set(['food']))
})
