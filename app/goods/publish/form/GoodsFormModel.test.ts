import { failed } from '../../../core/answer'
import { Screen } from '../../../core/hooks/useScreen'
import { httpClient } from '../../../core/httpClient'
import { UNSORTED } from '../../../core/types/category'
import type { FreightTemplate } from '../../../core/types/freight'
import { emptyValues, enterpriseValues } from '../rules/goodsValues'
import { GoodsFormModel } from './GoodsFormModel'

const BY_WEIGHT = { code: 'F2', chargeType: 1 } as FreightTemplate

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

test('what was not entered is saved as it is now', () => {
  const start = {
    ...emptyValues('logistics'),
    title: '桃',
    logisticstempleData: { code: 'F1', name: '旧' } as FreightTemplate,
    skuArr: [{ properties: 'a', price: '30', stock: '8' }],
  }
  const form = new GoodsFormModel(new Screen(), { values: start })
  form.change({ skuArr: [{ properties: 'a', price: '30', stock: '20' }] })
  const saved = {
    title: '黄桃',
    logisticstempleData: { code: 'F2' } as FreightTemplate,
    skuArr: [{ properties: 'a', price: '35', stock: '7' }],
  }
  const present = form.over({ ...start, ...saved })
  expect(present).toMatchObject({ ...saved, skuArr: [{ properties: 'a', price: '35', stock: '20' }] })
})

const [fruit, gifts, offers] = ['5', '6', '7'].map(code => ({ code, name: `分类${code}` }))
test.each([
  ['each of two people chooses one', [UNSORTED], [fruit], [gifts], [fruit, gifts]],
  ['one removes the last, the other adds one', [fruit], [UNSORTED], [fruit, gifts], [gifts]],
  ['each removes another one', [fruit, gifts], [fruit], [gifts], [UNSORTED]],
  ['only the other removes them', [fruit, gifts], [fruit, gifts], [UNSORTED], [UNSORTED]],
  ['a source never had any', [], [], [], []],
  [
    'the goods get a third one',
    [fruit, gifts],
    [fruit, gifts, offers],
    [fruit, gifts],
    [fruit, gifts, offers],
  ],
])('of categories, %s', (_, loaded, chosen, saved, expected) => {
  const values = { ...emptyValues('logistics'), categoryList: loaded }
  const form = new GoodsFormModel(new Screen(), { values })
  form.change({ categoryList: chosen })
  expect(form.over({ ...values, categoryList: saved }).categoryList).toEqual(expected)
})

test.each([
  ['one that has failed to load stays', null, undefined, 'F1', { code: 'F1' }],
  ['one that has failed to load can be removed', null, null, 'F1', null],
  ['one of which the record holds only the code stays whole', BY_WEIGHT, undefined, 'F2', BY_WEIGHT],
  ['one that somebody else has chosen is taken over', BY_WEIGHT, undefined, 'F1', { code: 'F1' }],
  ['one that is chosen here replaces it', null, BY_WEIGHT, 'F1', BY_WEIGHT],
])('of freight templates, %s', (_, loaded, chosen, code, saved) => {
  const values = { ...emptyValues('logistics'), logisticstempleData: loaded }
  const form = new GoodsFormModel(new Screen(), { values })
  if (chosen !== undefined) form.chooseTemplate(chosen)
  const fresh = { ...values, logisticstempleData: { code } as FreightTemplate }
  expect(form.over(fresh).logisticstempleData).toEqual(saved)
})

test.each([
  [500, 'http.error', 'F1'],
  [500, 'busy', 'F1'],
  [400, 'logistics.template.unknown', undefined],
])('a chosen template that is looked up again and answered %i %s leaves %s', async (status, code, left) => {
  const logisticstempleData = { code: 'F1' } as FreightTemplate
  const values = { ...emptyValues('logistics'), logisticstempleData }
  const form = new GoodsFormModel(new Screen(), { values })
  jest.spyOn(httpClient, 'get').mockResolvedValue(failed(status, code, ''))
  await form.chooseTemplate(logisticstempleData)
  expect(form.state.values.logisticstempleData?.code).toBe('F1')
  await form.renewTemplate()
  expect(form.state.values.logisticstempleData?.code).toBe(left)
})
