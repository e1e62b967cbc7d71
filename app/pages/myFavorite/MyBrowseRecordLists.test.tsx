import { act, screen } from '@testing-library/react-native'
import { succeeded } from '../../core/answer'
import { emit } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import MyBrowseRecordLists from './MyBrowseRecordLists'

test('the favourites stay in their place while they load again after one was cancelled', async () => {
  d.user = { id: 'U1' } as never
  const orderEvent = { code: 'E1', title: '水蜜桃', skus: [] }
  const page = { list: [{ orderEvent }], index: 1, limit: 10, page: 1, count: 1 }
  const get = jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded(page, '', '') as never)
  renderScreen(<MyBrowseRecordLists typeTxt="collection" />)
  await act(async () => {})
  expect(screen.getByText('水蜜桃')).toBeTruthy()
  const asked = get.mock.calls.length
  get.mockReturnValue(new Promise(() => {}))
  await act(async () => emit('cancelCollection'))
  expect(get).toHaveBeenCalledTimes(asked + 1)
  expect(screen.getByText('水蜜桃')).toBeTruthy()
})
