import { goodsCalls } from '../../app/core/calls/goods'
import { logisticsCharging } from '../../app/core/utils/freight'
import { freightCalls } from '../../app/goods/calls'
import { productCalls } from '../../app/product/calls'
import { demoWorld } from '../core/testing'
import { findSource } from '../goods/store'
import { people } from '../people/people'
import { province } from '../places/areas'
import { buyNow } from '../trade/buying'
import { findTemplate } from './templates'

const OWNER = '1002'
const zhejiang = { provinceCode: province('浙江').code }

test.each([
  [{ freeShippAreaList: [zhejiang], payAreaList: [zhejiang] }, '同一省份'],
  [{ payAreaList: [{ ...zhejiang, basicPrice: -1 }] }, '数值不正确'],
  [{ payAreaList: [{ provinceCode: 'none' }] }, '省份不存在'],
  [{ sourceCityCode: zhejiang.provinceCode }, '请选择城市'],
  [{ name: ' ' }, '模板名称'],
  [{ code: 'F1004' }, '没有权限'],
])('a template with %j is refused', async (change, message) => {
  const { world, ask } = demoWorld()
  const sent = { ...findTemplate(world, 'F1001'), freeShippAreaList: [], payAreaList: [], ...change }
  await expect(ask(freightCalls, 'logisticstemplateupdate', sent, OWNER)).rejects.toThrow(message)
})

test('goods may be sent from a city without districts', async () => {
  const { world, ask } = demoWorld()
  const [sourceProvinceCode, sourceCityCode] = ['01044', '01044019']
  const place = { sourceProvinceCode, sourceCityCode, sourceAreaCode: sourceCityCode }
  await ask(freightCalls, 'logisticstemplateupdate', { ...findTemplate(world, 'F1001'), ...place }, OWNER)
  expect(findTemplate(world, 'F1001')).toMatchObject({ sourceCityName: '东莞', sourceAreaName: '东莞' })
})

test('a copy stands first in the list; the sources of a deleted template ship free', async () => {
  const { world, ask } = demoWorld()
  const code = 'F1001'
  await ask(freightCalls, 'logisticstemplateadd', findTemplate(world, code), OWNER)
  const { list } = await ask(freightCalls, 'logisticstemplatepage', { merchantCode: 'M1001' }, OWNER)
  expect(list[0]).toEqual({
    ...findTemplate(world, code),
    id: list[0].id,
    code: expect.not.stringMatching(code),
  })

  expect(await ask(freightCalls, 'logisics_before_delete', { code }, OWNER)).toBe(2)
  const address = {
    linkman: '林晓岚',
    phone: '13800000001',
    address: '北京路1号',
    provinceCode: province('西藏').code,
  }
  const wish = { eventCode: 'E10001', skuProperties: '', num: '1', price: '2000', ...address }
  const orderToTibet = () => buyNow(world, people(world).get('1001')!, wish)
  expect(orderToTibet).toThrow('西藏')
  await ask(freightCalls, 'logisics_delete', { code }, OWNER)
  expect(orderToTibet().totalPrice).toBe(2000)
  const { product } = await ask(goodsCalls, 'getEventProductInfo', { eventCode: 'E10001' })
  expect(product).toMatchObject({ logistictempCode: undefined, orderLogisticsTemple: undefined })
})

test('buyers are charged by a changed rule at once', async () => {
  const { world, ask } = demoWorld()
  const rule = { ...zhejiang, proBasicNum: 1500, basicPrice: 800, increaseNum: 1000, increasePrice: 250 }
  await ask(
    freightCalls,
    'logisticstemplateupdate',
    { ...findTemplate(world, 'F1002'), payAreaList: [rule] },
    OWNER,
  )
  const peaches = findSource(world, 'P10003')
  const query = { productCode: peaches.code, provinceCodes: [zhejiang.provinceCode] }
  const rules = await ask(productCalls, 'logisics_temple_info', query)
  expect(logisticsCharging(rules, zhejiang.provinceCode, 2, peaches.skus[0]).price).toBe(1300)
})
