import { fireEvent, screen, waitFor } from '@testing-library/react-native'
import type { ReactElement } from 'react'
import { failed, succeeded } from '../../core/answer'
import { listen } from '../../core/events'
import { exampleGoods } from '../../core/examples/exampleGoods'
import { renderScreen } from '../../core/hooks/renderScreen'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import type { FreightTemplate } from '../../core/types/freight'
import ProductActivityNew from '../supply/offer/ProductActivityNew'
import ActivityAndProductNew from './create/ActivityAndProductNew'
import ActivityEdit from './edit/ActivityEdit'

const goods = exampleGoods({
  product: { orderLogisticsTemple: { code: 'F1' } as FreightTemplate },
})

test.each<[ReactElement]>([
  [<ActivityEdit key="" data={goods} />],
  [
    <ProductActivityNew
      key=""
      productData={goods.product}
      merchantData={goods.merchant}
      addressType="user"
    />,
  ],
])('form %# does not call goods free of freight whose template failed to load', async form => {
  d.user = { id: '1', merchantCode: 'S1' } as never
  jest.spyOn(httpClient, 'get').mockImplementation((async (url: string) => {
    if (url.includes('/template/')) return failed(0, 'http.timeout', '网络不给力')
    return succeeded(url.includes('/event/') ? goods : [], '', '')
  }) as never)
  renderScreen(form)
  await screen.findByText('--')
  expect(screen.queryByText('默认包邮')).toBeNull()
})

test('goods can still be published after the enterprise has failed to load', async () => {
  d.user = { id: '1', merchantCode: 'S1' } as never
  const toasts: string[] = []
  listen('toast', ({ message }) => toasts.push(message))
  const get = jest.spyOn(httpClient, 'get')
  get.mockResolvedValueOnce(failed(0, 'http.timeout', '网络不给力') as never)
  get.mockResolvedValue(succeeded({ code: 'S1', tagCode: 'T1', tagName: '水果' }, '', '') as never)
  renderScreen(<ActivityAndProductNew />)
  fireEvent.press(await screen.findByText('发布新建'))
  await screen.findByText('水果')
  fireEvent.press(screen.getByText('保存草稿箱'))
  await waitFor(() => expect(toasts).toEqual(['未获取到企业信息', '请填写商品标题']))
})
