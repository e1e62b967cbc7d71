import { agencyCalls } from '../../app/core/calls/agency'
import { goodsCalls } from '../../app/core/calls/goods'
import { sourceCalls } from '../../app/core/calls/sources'
import { EXPIRED, ON_SHELF } from '../../app/core/types/source'
import { DAY } from '../../app/core/utils/dates'
import { shelfCalls } from '../../app/goods/calls'
import { publishCalls } from '../../app/goods/publish/calls'
import { supplyCalls } from '../../app/goods/supply/calls'
import { editRequests } from '../../app/goods/supply/form/sourceRequests'
import { sourceValues } from '../../app/goods/supply/form/sourceValues'
import { openAgenciesOf } from '../agency/store'
import { demoWorld } from '../core/testing'
import { findEnterprise } from '../enterprises/enterprises'
import { showSource } from '../goods/show'
import { sourcesFor } from '../goods/sourceQuery'
import { findGoods, findSource } from '../goods/store'
import { messagesOf } from '../messages/store'
import { SETTLE_TIME } from './follow'

const OWNER = '1002'
const TEXTS = { tagCode: 'fruit', fileJson: '{"illustration":["a.png"],"longPicture":["b.png"]}' }

const market = () => {
  const { world, ask } = demoWorld()
  const sourceOf = (keyword: string) => sourcesFor(world, { keyword })[0]
  const publish = async (keyword: string, storeCode: string, sku: object) => {
    const { code: productCode, skus } = sourceOf(keyword)
    const request = {
      ...TEXTS,
      eventFileJson: TEXTS.fileJson,
      title: keyword,
      endTime: '2099-01-01 00:00:00',
      productCode,
      storeCode,
      skus: skus.map(({ properties }) => ({ properties, stock: 1, ...sku })),
    }
    const goods = await ask(
      publishCalls,
      'newAgentSkuInternalRewardEvent',
      request,
      storeCode.replace('M1', '2'),
    )
    return findGoods(world, goods!.code)
  }
  return { world, ask, sourceOf, publish }
}

test('a branch gets the locked figures and the deadline of the source whatever it sends, and changes nothing of it', async () => {
  const { publish, sourceOf } = market()
  await expect(publish('招牌辣酱', 'M1005', { price: 4500 })).rejects.toThrow('锁定')
  await expect(publish('招牌辣酱', 'M1003', { price: 3990 })).rejects.toThrow('代理权')
  const goods = await publish('招牌辣酱', 'M1005', { price: 3990, bonus: 1, managerBonus: 1 })
  expect(goods.playSkus).toMatchObject([{ bonus: 400, managerBonus: 600 }])
  expect(sourceOf('招牌辣酱').skus[0].stock).toBe(200)
  expect(goods.endTime).toBe(sourceOf('招牌辣酱').endTime)
})

test.each([
  [1, { status: 1, onshelfSkus: [{ price: 6000 }], playSkus: [{ bonus: 500 }] }, '代理商品已调价'],
  [
    0,
    { status: 2, onshelfSkus: [{ price: 3990 }], memo: expect.stringContaining('无收益') },
    '代理商品已下架',
  ],
] as const)(
  'goods follow an edit with locks %i alike in either order of its requests, and their seller reads that',
  async (lock, expected, news) => {
    for (const isReversed of [false, true]) {
      const { world, ask, publish, sourceOf } = market()
      const goods = await publish('招牌辣酱', 'M1005', { price: 3990 })
      const record = showSource(world, sourceOf('招牌辣酱'))
      const values = { ...sourceValues(record), isLockSku: lock, isLockInrewardBonus: lock }
      Object.assign(values.skuArr[0], { price: '40', suggestedPrice: '60', sharePartnerBonus: '5' })
      const { info, stock, price } = editRequests(values, record)
      // The client sends no field whose value is null.
      info.logistictempCode = undefined
      const steps = [
        ['updateProductInfo', info],
        ['updateProductStock', stock],
        ['updateProductPrice', price],
      ] as const
      for (const [name, request] of isReversed ? [...steps].reverse() : steps)
        await ask(supplyCalls, name, request as object, '2004')
      world.clock.advance(SETTLE_TIME)
      expect(goods).toMatchObject(expected)
      expect(messagesOf(world, '2005', 'system').filter(({ title }) => title === news)).toHaveLength(1)
      if (!lock)
        await expect(
          ask(shelfCalls, 'eventUpdateStatus', { code: goods.code, status: 1 }, '2005'),
        ).rejects.toThrow('收益')
    }
  },
)

test('locked commissions that leave a branch nothing are refused, also when a source is offered', async () => {
  const { world, ask, sourceOf } = market()
  const stored = sourceOf('招牌辣酱')
  const record = showSource(world, stored)
  const values = sourceValues(record)
  values.skuArr[0].sharePartnerBonus = '40'
  const { info, price } = editRequests(values, record)
  info.logistictempCode = undefined
  await expect(ask(supplyCalls, 'updateProductInfo', info, '2004')).rejects.toThrow('收益必须大于0')
  await expect(ask(supplyCalls, 'updateProductPrice', price, '2004')).rejects.toThrow('收益必须大于0')
  expect(stored.skus[0].sharePartnerBonus).toBe(400)

  await ask(supplyCalls, 'updateProductAgentToSelf', { productCode: stored.code }, '2004')
  const [{ properties, price: factoryPrice }] = stored.skus
  const offer = (margin: number) => {
    const skus = [{ properties, suggestedPrice: factoryPrice + margin }]
    return ask(supplyCalls, 'updateProductSelfToAgent', { productCode: stored.code, skus }, '2004')
  }
  await expect(offer(1000)).rejects.toThrow('收益必须大于0')
  await offer(1001)
})

test('a deposit source whose deadline has passed is on the shelf again with a later one', async () => {
  const { world, ask, sourceOf } = market()
  const source = sourceOf('婚纱旅拍')
  world.clock.advance(source.endTime + 1 - world.now())
  const saveUntil = (endTime: number) => {
    const record = showSource(world, findSource(world, source.code))
    const { info } = editRequests({ ...sourceValues(record), endTime: new Date(endTime) }, record)
    return ask(
      supplyCalls,
      'updateProductInfo',
      info as object,
      findEnterprise(world, source.storeCode).userId,
    )
  }
  await expect(saveUntil(source.endTime)).rejects.toThrow('截止时间必须大于当前时间')
  expect(source.status).toBe(EXPIRED)
  await saveUntil(world.now() + DAY)
  expect(findSource(world, source.code).status).toBe(ON_SHELF)
})

test('the plaza shows public sources on the shelf, and private ones to a branch only', async () => {
  const { ask } = market()
  const plaza = async (query: object, user: string) =>
    (await ask(goodsCalls, 'productPage', { isChannel: 1, pageLimit: 99, ...query }, user)).list
  const all = await plaza({}, OWNER)
  expect(all.length).toBeGreaterThan(20)
  expect(new Set(all.map(one => one.storeCode)).size).toBeGreaterThanOrEqual(5)
  expect(all.filter(one => one.hidden || one.draft || one.status !== 1)).toEqual([])
  const findsLocked = async (agentCode: string, user: string) =>
    (await plaza({ storeCode: 'M1004', hidden: -1, agentCode }, user)).some(one => one.hidden)
  expect([
    await findsLocked('M1005', '2005'),
    await findsLocked('M1003', '2003'),
    await findsLocked('M1005', '2003'),
  ]).toEqual([true, false, false])
})

test('one-click agency applies for new sources that allow it, for a draft once it is shelved', async () => {
  const { world, ask } = market()
  const before = openAgenciesOf(world, 'M1002').length
  const waiting = () =>
    openAgenciesOf(world, 'M1002')
      .slice(before)
      .map(one => one.status)
  const create = (autoAgent: number, draft = 0) => {
    const skus = [{ price: 100, suggestedPrice: 200, stock: 1, productSpecs: [{ specCode: 'default' }] }]
    const request = {
      ...TEXTS,
      name: '梨',
      storeCode: 'M1001',
      typeCode: 'virtual',
      sourceType: 'agent',
      categoryCodes: [0],
    }
    return ask(supplyCalls, 'productNew', { ...request, skus, autoAgent, draft }, OWNER)
  }
  await ask(agencyCalls, 'productAgentAllSave', { agentCode: 'M1002', storeCode: 'M1001' }, '2002')
  await create(1)
  await create(0)
  const draft = await create(1, 1)
  expect(waiting()).toEqual([1])
  await ask(sourceCalls, 'setProductStatus', { productCode: draft!.code, status: 1 }, OWNER)
  expect(waiting()).toEqual([1, 1])
  await ask(agencyCalls, 'productAgentRejectAll', { agentCode: 'M1002', storeCode: 'M1001' }, OWNER)
  await create(1)
  expect(openAgenciesOf(world, 'M1002').filter(one => one.storeCode === 'M1001')).toEqual([])
})

test.each(['updateProductAgentToSelf', 'productsSelectCancel'] as const)(
  '%s is for those who manage the sources, and ends the agencies',
  async name => {
    const { world, ask, sourceOf } = market()
    const { code } = sourceOf('黄桃果干')
    const request = { productCode: code, productCodes: [code] } as object
    await expect(ask(supplyCalls, name, request, '2002')).rejects.toThrow('没有权限')
    await ask(supplyCalls, name, request, '1006')
    expect(openAgenciesOf(world, 'M1002').some(one => one.productCode === code)).toBe(false)
  },
)
