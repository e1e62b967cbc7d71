import '../../../e2e/routes/nativeFakes'
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Provider } from 'react-redux'
import { failed, succeeded } from '../../core/answer'
import type { Answer } from '../../core/call'
import { listen } from '../../core/events'
import { exampleGoods, specs } from '../../core/examples/exampleGoods'
import { renderScreen } from '../../core/hooks/renderScreen'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import { configureStore } from '../../core/store'
import type { User } from '../../core/types/user'
import { productDetailApi } from '../productDetailApi'
import { choose } from '../productState'
import { firstSelection } from '../skuSelection'
import EventOrderConfirm from './EventOrderConfirm'

afterEach(() => jest.restoreAllMocks())

const said: string[] = []
listen('toast', ({ message }) => said.push(message))

/** The open form, with the answers to its questions for the discount. */
const form = () => {
  d.user = { id: '1', code: 'U1' } as User
  const ordered = jest.spyOn(httpClient, 'post').mockResolvedValue(succeeded('A1', '', ''))
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded(null, '', ''))
  const answers: ((answer: Answer<any>) => void)[] = []
  jest
    .spyOn(productDetailApi, 'couPonListAsync')
    .mockImplementation(() => new Promise(done => void answers.push(done)))
  const event = exampleGoods({ addressType: 'merchant' })
  choose(event, firstSelection(event, specs))
  renderScreen(
    <Provider store={configureStore()}>
      <EventOrderConfirm data={event} />
    </Provider>,
  )
  const submit = () => act(async () => fireEvent.press(screen.getByText('提交订单')))
  return { ordered, answers, submit }
}

test('an order waits for the discount that the buyer has earned by sharing', async () => {
  const { ordered, answers, submit } = form()
  await submit()
  await act(async () => answers[0](failed(504, 'http.error', '')))
  await submit()
  expect(said).toEqual(['正在计算价格，请稍候', '价格计算失败，正在重新计算'])
  expect(ordered).not.toHaveBeenCalled()

  await act(async () => answers[1](succeeded([{ id: 'S1', value: 500 }], '', '')))
  await submit()
  expect(ordered).toHaveBeenCalledTimes(1)
  expect(ordered.mock.calls[0][1]).toMatchObject({ couponIds: '["S1"]' })
})

test('who is refused a discount orders at the full price', async () => {
  const { ordered, answers, submit } = form()
  await act(async () => answers[0]({ ...failed(400, 'coupon.error', '活动已结束'), data: {} }))
  await submit()
  expect(ordered).toHaveBeenCalledTimes(1)
})
