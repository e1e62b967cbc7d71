import { Screen } from '../../../core/hooks/useScreen'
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
