import { failed } from '../../../core/answer'
import { Screen } from '../../../core/hooks/useScreen'
import { httpClient } from '../../../core/httpClient'
import type { FreightTemplate } from '../../../core/types/freight'
import { emptyValues, enterpriseValues } from '../rules/goodsValues'
import { GoodsFormModel } from './GoodsFormModel'

test('what arrives late leaves alone what the user has entered or removed meanwhile', () => {
  const form = new GoodsFormModel(new Screen(), { values: emptyValues('logistics') })
  form.change({ tagCode: 'fruit', tagName: '水果' })
  form.chooseTemplate(null)
  form.fill({
    ...enterpriseValues({ tagCode: 'shoes', tagName: '鞋', addr: '文三路' }),
    logisticstempleData: { code: 'F1' } as FreightTemplate,
  })
  expect(form.state.values).toMatchObject({
    tagCode: 'fruit',
    tagName: '水果',
    location: { addr: '文三路' },
    logisticstempleData: null,
  })
})

test.each([
  ['http.error', 'F1'],
  ['logistics.template.unknown', undefined],
])('a template that is looked up again and answered %s leaves %s', async (resultCode, left) => {
  const logisticstempleData = { code: 'F1' } as FreightTemplate
  const values = { ...emptyValues('logistics'), logisticstempleData }
  const form = new GoodsFormModel(new Screen(), { values })
  jest.spyOn(httpClient, 'get').mockResolvedValue(failed(500, resultCode, ''))
  await form.renewTemplate()
  expect(form.state.values.logisticstempleData?.code).toBe(left)
})
