import '../../../e2e/routes/nativeFakes'
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { RefreshControl } from 'react-native'
import { AppText } from '../../component/text/AppText'
import { succeeded } from '../../core/answer'
import { storeApi } from '../api'
import { RoomGoodsList } from './RoomGoodsList'

test('a pull shows all goods when the chosen category is gone', async () => {
  let typeList = [{ name: '桃', code: '7' }]
  const answer = (data: unknown) => succeeded(data as never, '', '')
  jest.spyOn(storeApi, 'eventType_eventTypeListget').mockImplementation(async () => answer({ typeList }))
  jest
    .spyOn(storeApi, 'internalRewardEventPage')
    .mockImplementation(async ({ categoryCode }) =>
      answer({ list: categoryCode && !typeList.length ? [] : [{ id: 1 }], index: 1, page: 1 }),
    )
  render(<RoomGoodsList code="M1" renderItem={() => <AppText>蜜桃</AppText>} />)
  fireEvent.press(await screen.findByText('桃'))
  await screen.findByText('蜜桃')
  typeList = []
  await act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh())
  await screen.findByText('蜜桃')
})
