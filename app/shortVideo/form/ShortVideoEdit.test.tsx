import '../../../e2e/routes/nativeFakes'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { failed, succeeded } from '../../core/answer'
import { renderScreen } from '../../core/hooks/renderScreen'
import { httpClient } from '../../core/httpClient'
import ShortVideoEdit from './ShortVideoEdit'

const VIDEO = { id: 7, merchantCode: 'M1', jsonUrl: '[]', orderEvent: { code: 'E1' } }
const record = succeeded(VIDEO, '', '')
const goods = succeeded({ code: 'E1', title: '水蜜桃' }, '', '')
const lost = failed(500, 'http.error', '')

test.each([
  ['record', [lost, record, goods]],
  ['goods', [record, lost, goods]],
])('a refused video whose %s could not be loaded is not shown without', async (_, answers) => {
  jest.spyOn(httpClient, 'get').mockImplementation(async () => answers.shift() as never)
  renderScreen(<ShortVideoEdit id={7} />)
  fireEvent.press(await screen.findByLabelText('重新加载'))
  await screen.findByText('水蜜桃')
})

test('a video can be linked to other goods when its own are gone', async () => {
  jest.spyOn(httpClient, 'get').mockResolvedValue(failed(400, 'event.unknown', '商品不存在'))
  renderScreen(<ShortVideoEdit data={VIDEO as never} />)
  await act(async () => {})
  expect(screen.getByText('点击添加商品')).toBeTruthy()
})
