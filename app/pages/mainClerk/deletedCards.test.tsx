import { act, render } from '@testing-library/react-native'
import { emit } from '../../core/events'
import { d } from '../../core/state'
import { api } from './api'
import MerchantClerkMineCompany from './hub/MerchantClerkMineCompany'
import MerchantClerkTeam from './hub/MerchantClerkTeam'
import SearchListInClerk from './search/SearchListInClerk'

test.each([
  ['the search', SearchListInClerk],
  ['the list by enterprise', MerchantClerkMineCompany],
  ['the card management', MerchantClerkTeam],
] as const)("%s of the user's cards hears of a deletion on any card's screen", async (_, Screen) => {
  d.user = { id: 'me' } as never
  const asked = jest
    .spyOn(api, 'getClerkMineListByFilter')
    .mockResolvedValue({ success: true, data: [] } as never)
  render(<Screen />)
  await act(async () => {})
  for (const event of ['MerchantClerkDel', 'EnterPriseClerkDelete'] as const) {
    asked.mockClear()
    await act(async () => emit(event))
    expect(asked).toHaveBeenCalled()
  }
})
