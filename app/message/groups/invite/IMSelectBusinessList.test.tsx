import { fireEvent, screen } from '@testing-library/react-native'
import { renderFor } from '../../../core/hooks/renderScreen'
import { d } from '../../../core/state'
import IMSelectBusinessList from './IMSelectBusinessList'

const mockCard = (id: string, merchantCode: string) => ({
  id,
  merchantCode,
  merchantName: merchantCode,
  merchantUserId: 'other',
  status: 1,
  merchantStatus: 1,
  role: 1,
})

jest.mock('../api', () => ({
  groupPayApi: {
    getClerkMineListByFilter: async () => ({
      success: true,
      data: [mockCard('1', '青禾'), mockCard('2', '青禾'), mockCard('3', '云间')],
    }),
  },
}))

test('two cards of one enterprise choose it once', async () => {
  d.user = { id: 'me' } as never
  const chosen = renderFor('IMSelectBusinessList', IMSelectBusinessList)
  fireEvent.press((await screen.findAllByText('青禾'))[0])
  fireEvent.press(screen.getByText('云间'))
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(3)
  fireEvent.press(screen.getByText('确定'))
  expect(await chosen).toMatchObject([{ merchantCode: '青禾' }, { merchantCode: '云间' }])
})
