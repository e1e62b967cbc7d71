import { favouriteCalls } from '../../app/core/calls/favourites'
import { goodsCalls } from '../../app/core/calls/goods'
import { sourceCalls } from '../../app/core/calls/sources'
import { BY_WEIGHT } from '../../app/core/types/freight'
import { DELETED, OFF_SHELF, ON_SHELF } from '../../app/core/types/source'
import { DAY } from '../../app/core/utils/dates'
import { freightCalls, shelfCalls } from '../../app/goods/calls'
import { editCalls, pickupCalls, publishCalls } from '../../app/goods/publish/calls'
import { editedSentSkus, editRequest, valuesOfEvent } from '../../app/goods/publish/edit/editValues'
import { goodsRequest, timeText } from '../../app/goods/publish/rules/goodsRequest'
import { emptyValues, type GoodsValues } from '../../app/goods/publish/rules/goodsValues'
import type { TypedSku } from '../../app/goods/publish/rules/typedSku'
import { productCalls } from '../../app/product/calls'
import { endRelation } from '../agency/lifecycle'
import { demoWorld } from '../core/testing'
import { delegate } from '../enterprises/delegations'
import { findEnterprise } from '../enterprises/enterprises'
import { findTemplate } from '../freight/templates'
import { findGoods, findSource, goodsStore, type StoredGoods } from '../goods/store'
import { messagesOf } from '../messages/store'
import { people } from '../people/people'
import { buyNow } from '../trade/buying'
import { tellMissingTraffic } from './newGoods'
import { changeSourceSkus } from './skuLog'

const OWNER = '1002'
const CONSUMER = '1001'
const sku = (value: string, more = {}) => ({
  productSpecs: [{ specCode: 'S01', value }],
  price: 100,
  stock: '1',
  ...more,
})

const market = () => {
  const { world, ask } = demoWorld()
  const ownerOf = (storeCode: string) => findEnterprise(world, storeCode).userId
  const values: GoodsValues = {
    ...emptyValues('logistics', { tagCode: 'fruit' }),
    title: '桃',
    pictureList: ['a.jpg'],
    detailPictureList: ['b.jpg'],
    single: { price: '10', stock: '5' },
  }
  const request = goodsRequest(values, { play: 'original', storeCode: 'M1001', draft: 0 })
  return {
    world,
    ask,
    ownerOf,
    publish: async (change = {}, user = OWNER) =>
      (await ask(publishCalls, 'newSkuOriginalEvent', { ...request, ...change }, user))!,
    tea: (storeCode: string, title = '桂花龙井') =>
      [...goodsStore(world).events.values()].find(
        one => one.storeCode === storeCode && one.title.startsWith(title),
      )!,
    /** Saves as the edit form does, with every SKU changed alike. */
    async edit(eventCode: string, typed: Partial<TypedSku>, change = {}, user?: string) {
      const owner = ownerOf(findGoods(world, eventCode).storeCode)
      const loaded = await ask(goodsCalls, 'getEventProductInfo', { eventCode }, owner)
      const held = valuesOfEvent(loaded)
      const edited = { ...held, skuArr: held.skuArr.map(one => ({ ...one, ...typed })) }
      const skus = editedSentSkus(edited, loaded.typeCode, false)
      return ask(
        editCalls,
        'updateProductInfo',
        { ...editRequest(edited, loaded, skus), ...change },
        user ?? owner,
      )
    },
  }
}

test.each([
  [{ skus: [sku('红', { price: 1.5 })] }, '价格不正确'],
  [{ skus: [sku('红', { price: 99_000_001 })] }, '价格不能超过'],
  [{ skus: [sku('红', { stock: '-1' })] }, '库存'],
  [{ skus: [sku('红', { discountPrice: 100 })] }, '收益必须大于0'],
  [{ skus: [sku('红'), sku(' 红')] }, '规格名称不能重复'],
  [{ skus: [sku('红', { damagePrice: 101 })], productTypeCode: 'deposit' }, '违约金'],
  [{ logistictempCode: 'F1002' }, '重量'],
  [{ logistictempCode: 'F1004' }, '运费模板不存在'],
  [{ categoryCodes: ['M1002C1'] }, '分类不存在'],
  [{ endTime: '2001-01-01 00:00:00' }, '截止时间'],
  [{ productTypeCode: 'service' }, '核销时间'],
  [{ storeCode: 'M1002' }, '没有权限'],
])('a publish with %j is refused, and leaves nothing behind', async (change, message) => {
  const { world, publish } = market()
  const { size } = goodsStore(world).sources
  await expect(publish(change)).rejects.toThrow(message)
  expect(goodsStore(world).sources.size).toBe(size)
})

test('a delegate publishes with the goods right, for an enterprise in force', async () => {
  const { world, ask, publish, edit } = market()
  delegate(world, CONSUMER, 'M1001', ['goods'])
  const { code } = await publish({}, CONSUMER)
  expect(findSource(world, findGoods(world, code).productCode).skus).toMatchObject([
    { properties: '', stock: 5 },
  ])
  findEnterprise(world, 'M1001').status = 3
  await expect(publish()).rejects.toThrow('企业当前不能发布商品')

  const draft = (await publish({ draft: 1 })).code
  await edit(draft, { price: '12' })
  const putOn = () => ask(shelfCalls, 'eventUpdateStatus', { code: draft, status: 1 }, OWNER)
  await expect(putOn()).rejects.toThrow('企业当前不能发布商品')
  findEnterprise(world, 'M1001').status = 1
  findEnterprise(world, 'M1001').hidden = 1
  await expect(putOn()).rejects.toThrow('企业已被下架')
  findEnterprise(world, 'M1001').hidden = 0
  await putOn()
  expect(findGoods(world, draft)).toMatchObject({ draft: 0, status: 1 })
})

test('goods published one after the other stand side by side, each with a source of its own', async () => {
  const { world, publish } = market()
  const before = goodsStore(world).events.size
  const titles = ['桃', '李', '杏']
  const made = []
  for (const title of titles) made.push(await publish({ title }))
  const goods = made.map(({ code }) => findGoods(world, code))
  expect(goods.map(({ title }) => title)).toEqual(titles)
  expect(new Set(goods.map(({ productCode }) => productCode)).size).toBe(3)
  expect(goodsStore(world).events.size).toBe(before + 3)
})

test.each([
  ['M1011', 'no_sp'],
  ['M1001', 'success'],
])('%s is answered %s about its public traffic', (storeCode, resultCode) => {
  const { world, tea } = market()
  const context = { world, resultCode: 'success' } as any
  tellMissingTraffic(context, { ...tea('M1002'), storeCode })
  expect(context.resultCode).toBe(resultCode)
})

test('ended goods come back with a new deadline', async () => {
  const { world, publish, edit } = market()
  const { code } = await publish({ endTime: timeText(world.now() + DAY) })
  world.clock.advance(2 * DAY)
  expect(findGoods(world, code).status).toBe(3)
  await edit(code, {}, { endTime: timeText(world.now() + DAY) })
  expect(findGoods(world, code).status).toBe(1)
})

test("a brand's new stock reaches its agent, and its new retail price leaves the factory price", async () => {
  const { world, ask, ownerOf, tea, edit } = market()
  const agent = ownerOf('M1003')
  const changed = async () =>
    (await ask(goodsCalls, 'eventStorePage', { userId: agent, stockChanged: 1 }, agent)).list.map(
      one => one.code,
    )
  const { code, productCode } = tea('M1002')
  const [{ price }] = findSource(world, productCode).skus
  await edit(code, { price: '66' })
  expect(await changed()).toEqual([tea('M1003', '狮峰龙井').code])
  const [{ stock }] = findSource(world, productCode).skus
  await edit(code, { stock: '200' })
  expect(await changed()).toContain(tea('M1003').code)
  expect(findSource(world, productCode).skus[0].price).toBe(price)
  const log = (user: string) =>
    ask(editCalls, 'getSkulogOnshelfList', { storeCode: 'M1003', productCode }, user)
  expect(await log(agent)).toMatchObject([{ fieldName: 'stock', valueFrom: stock, valueTo: 200 }])
  // What he has seen is no news any more. Goods that are deleted or have ended stay unseen for ever.
  goodsStore(world).events.set('E1', { ...tea('M1003'), code: 'E1', status: DELETED })
  goodsStore(world).events.set('E2', { ...tea('M1003'), code: 'E2', endTime: 1 })
  await ask(shelfCalls, 'setPriceChangedReaded', { onshelfCode: tea('M1003').onshelfCode }, agent)
  await edit(code, { stock: '300' })
  expect(await log(agent)).toMatchObject([{ valueFrom: 200, valueTo: 300 }])
  await expect(log(CONSUMER)).rejects.toThrow('没有权限')
})

test('an agent changes nothing of the source, and no locked figure', async () => {
  const { world, tea, edit } = market()
  const goods = tea('M1003', '狮峰龙井')
  const source = findSource(world, goods.productCode)
  const before = structuredClone(source)
  await edit(goods.code, { stock: '1', price: '999' }, { returnAble: 0, endTime: '2099-01-01 00:00:00' })
  expect([source, goods.onshelfSkus[0].price, goods.endTime]).toEqual([before, 99_900, source.endTime])
  await expect(edit(goods.code, { price: '100' })).rejects.toThrow('收益必须大于0')
  await expect(edit(goods.code, {}, {}, CONSUMER)).rejects.toThrow('没有权限')

  source.isLockSku = 1
  await expect(edit(goods.code, { price: '998' })).rejects.toThrow('厂家锁定')
  await edit(goods.code, { bonus: '11' })
  source.isLockInrewardBonus = 1
  findEnterprise(world, 'M1003').merchantType = 'branchStore'
  await expect(edit(goods.code, { bonus: '12' })).rejects.toThrow('总店已锁定')
})

test("an agent's refusal of refunds holds for his buyers until he takes it back", async () => {
  const { world, tea, edit } = market()
  const [goods, brandGoods] = [tea('M1003'), tea('M1002')]
  const isReturnAble = ({
    code: eventCode,
    onshelfSkus: [{ properties: skuProperties, price }],
  }: StoredGoods) =>
    buyNow(world, people(world).get(CONSUMER)!, {
      eventCode,
      skuProperties,
      num: '1',
      price: String(price),
      address: '文三路1号',
    }).returnAble
  const source = findSource(world, goods.productCode)
  await edit(goods.code, {}, { returnAble: 0 })
  // The form opens with what was saved, and sends it again.
  await edit(goods.code, {})
  expect([goods, brandGoods].map(isReturnAble)).toEqual([0, 1])
  await edit(goods.code, {}, { returnAble: 1 })
  expect(isReturnAble(goods)).toBe(1)
  source.returnAble = 0
  expect(isReturnAble(goods)).toBe(0)
})

test('an agent reads what has changed of his source, unless his goods have expired or his agency has ended', async () => {
  const { world, ownerOf, tea } = market()
  const goods = tea('M1003')
  const source = findSource(world, goods.productCode)
  const change = (field: 'price' | 'stock') => {
    const before = messagesOf(world, ownerOf('M1003'), 'system').length
    changeSourceSkus(world, source, [{ [field]: source.skus[0][field] + 1 }])
    const all = messagesOf(world, ownerOf('M1003'), 'system')
    return all.slice(0, all.length - before).map(one => one.content)
  }
  expect(change('price')).toEqual([expect.stringContaining('调整了价格')])
  expect(change('stock')).toEqual([expect.stringContaining('调整了库存')])
  const { endTime } = goods
  Object.assign(goods, { endTime: world.now() - 1, priceChanged: 0 })
  expect(change('price')).toEqual([])
  Object.assign(goods, { endTime, status: ON_SHELF })
  endRelation(world, 'M1003', 'M1002', 'store')
  expect(change('price')).toEqual([])
  expect(goods.priceChanged).toBe(0)
})

test('goods that earned nothing are no longer said to once their new price earns', async () => {
  const { tea, edit } = market()
  const goods = tea('M1003')
  Object.assign(goods, { status: OFF_SHELF, memo: '商品已无收益' })
  await expect(edit(goods.code, { price: '1' })).rejects.toThrow('收益必须大于0')
  expect(goods.memo).toBe('商品已无收益')
  await edit(goods.code, { price: '900' })
  expect(goods.memo).toBe('点“更多”可重新上架')
})

test('agents are told when their brand changes the terms of its own offer, and only then', async () => {
  const { world, ownerOf, publish, tea, edit } = market()
  const { code, productCode } = tea('M1002')
  const { skus } = findSource(world, productCode)
  findTemplate(world, 'F1001').storeCode = 'M1002'
  const news = () =>
    messagesOf(world, ownerOf('M1003'), 'system').filter(({ type }) => type === 'updateProductInfo').length
  const before = news()
  const offerAgain = (logistictempCode: string) =>
    publish({ productCode, storeCode: 'M1002', logistictempCode, skus }, ownerOf('M1002'))
  const told: number[] = []
  for (const act of [
    () => edit(code, { stock: '77' }),
    () => edit(code, {}, { returnAble: 0 }),
    () => offerAgain(''),
    () => offerAgain('F1001'),
  ]) {
    await act()
    told.push(news() - before)
  }
  expect(told).toEqual([0, 1, 1, 2])
})

test('a source has a template only with the weights for it, and can drop it again', async () => {
  const { world, ask, publish } = market()
  const { productCode } = findGoods(world, (await publish()).code)
  const update = (logistictempCode: string, weight?: number) =>
    ask(
      editCalls,
      'updateLogisticTemp',
      { productCode, logistictempCode, skus: [{ properties: '', stock: 5, weight }] },
      OWNER,
    )
  await expect(update('F1002')).rejects.toThrow('重量')
  await update('F1002', 800)
  expect(findSource(world, productCode)).toMatchObject({ logistictempCode: 'F1002', skus: [{ weight: 800 }] })
  // Its goods without a weight could no longer be bought.
  const chargeByWeight = () => {
    const template = { ...findTemplate(world, 'F1001'), chargeType: BY_WEIGHT }
    return ask(freightCalls, 'logisticstemplateupdate', template, OWNER)
  }
  await update('F1001')
  await expect(chargeByWeight()).rejects.toThrow('有1个仓储')
  await update('')
  expect(findSource(world, productCode).logistictempCode).toBeUndefined()
  await chargeByWeight()
})

test('the pick-up address outlasts a save without one', async () => {
  const { ask } = market()
  const region = {
    provinceName: '浙江',
    provinceCode: '1',
    cityName: '杭州',
    cityCode: '2',
    areaName: '西湖',
    areaCode: '3',
  }
  const address = { ...region, street: '文三路', linkman: '周', phone: '13800000002', lng: 120, lat: 30 }
  await ask(pickupCalls, 'merchant_address_save', { ...address, merchantCode: 'M1001' }, OWNER)
  await ask(pickupCalls, 'merchant_address_save', { merchantCode: 'M1001' }, OWNER)
  expect(await ask(pickupCalls, 'merchant_address_select', { merchantCode: 'M1001' }, OWNER)).toEqual(address)
})

test.each([
  ['the shop', {}, '新街1号'],
  ['a place of their own', { address: '市集3号', lng: 120, lat: 30 }, '市集3号'],
])('goods collected at %s are found there after the shop has moved', async (_, place, expected) => {
  const { world, publish } = market()
  const shop = findEnterprise(world, 'M1001')
  const service = { productTypeCode: 'service', autoFinishTime: '3', logistictempCode: undefined }
  const { addr: address, lng, lat } = shop
  const { code: eventCode } = await publish({ ...service, address, lng, lat, ...place })
  Object.assign(shop, { addr: '新街1号', lng: 121, lat: 31 })
  const order = buyNow(world, people(world).get(CONSUMER)!, {
    eventCode,
    skuProperties: '',
    num: '1',
    price: '1000',
  })
  expect(order.address).toBe(expected)
})

test('no way shows a buyer a draft or the source behind it, until it is published', async () => {
  const { world, ask, publish } = market()
  const { code: eventCode } = await publish({ draft: 1 })
  const { productCode } = findGoods(world, eventCode)
  const openWays = async (user: string) => {
    const outcomes = await Promise.allSettled([
      ask(goodsCalls, 'getEventProductInfo', { eventCode }, user),
      ask(goodsCalls, 'productSpecList', { productCode }, user),
      ask(sourceCalls, 'product_info', { productCode }, user),
      ask(favouriteCalls, 'addToMyCollect', { contentCode: eventCode, type: 'event' }, user),
      ask(productCalls, 'cart_new_cart', { eventCode, num: 1 }, user),
      ask(productCalls, 'addStoreBrowRecord', { eventCode }, user),
    ])
    return outcomes.filter(({ status }) => status === 'fulfilled').length
  }
  // Not even its owner buys a draft.
  expect([await openWays(CONSUMER), await openWays(OWNER)]).toEqual([0, 5])
  await ask(shelfCalls, 'eventUpdateStatus', { code: eventCode, status: 1 }, OWNER)
  expect(await openWays(CONSUMER)).toBe(6)
})
