import { addressCalls } from '../../app/core/calls/addresses'
import { newsCalls } from '../../app/core/calls/news'
import { MINUTE } from '../../app/core/utils/dates'
import { publishCalls } from '../../app/goods/publish/calls'
import { goodsRequest } from '../../app/goods/publish/rules/goodsRequest'
import { emptyValues } from '../../app/goods/publish/rules/goodsValues'
import { goodsStore } from '../goods/store'
import { news } from '../news/store'
import { demoWorld } from './testing'

const BUYER = '1001'
const OWNER = '1002'

const address = {
  linkman: '林晓岚',
  phone: '13800000001',
  address: '文三路1号',
  provinceCode: '330000',
  isDefault: 0,
}

const addresses = () => {
  const demo = demoWorld()
  const save = (change = {}) => demo.ask(addressCalls, 'saveAddress', { ...address, ...change }, BUYER)
  const list = async () => (await demo.ask(addressCalls, 'addressList', {}, BUYER))!
  const added = async () => (await list()).filter(one => one.address.startsWith('文三路1号')).length
  return { ...demo, save, list, added }
}

test('a repeated request creates nothing twice, and a deliberate one does', async () => {
  const { world, ask, save, list, added } = addresses()
  await save()
  await save()
  expect(await added()).toBe(1)
  await save({ address: '文三路1号后门' })
  expect(await added()).toBe(2)
  world.clock.advance(MINUTE)
  await save({ address: '文三路1号后门' })
  expect(await added()).toBe(3)

  const [newest] = (await list()).filter(one => one.address === '文三路1号后门')
  await ask(addressCalls, 'deleteAddress', { id: newest.id }, BUYER)
  await save({ address: '文三路1号后门' })
  expect(await added()).toBe(3)
})

test('another request in between does not hide that the first one has arrived', async () => {
  const { save, added } = addresses()
  await save()
  await save({ address: '文三路1号后门' })
  await save()
  expect(await added()).toBe(2)
})

test('what has been changed since counts as another thing', async () => {
  const { save, list, added } = addresses()
  await save()
  const made = (await list()).find(one => one.address === address.address)!
  await save({ id: made.id, address: '文三路1号北门' })
  await save()
  expect(await added()).toBe(2)
})

test('goods and posts are there once, and both answers lead to them', async () => {
  const { world, ask } = demoWorld()
  const values = {
    ...emptyValues('logistics', { tagCode: 'fruit' }),
    title: '桃',
    pictureList: ['a.jpg'],
    detailPictureList: ['b.jpg'],
    single: { price: '10', stock: '5' },
  }
  const goods = goodsStore(world).events.size
  const publish = (now: number) =>
    ask(
      publishCalls,
      'newSkuOriginalEvent',
      goodsRequest(values, { play: 'original', storeCode: 'M1001', draft: 0 }, now),
      OWNER,
    )
  // The second attempt falls into another minute.
  expect(await publish(Date.now())).toEqual(await publish(Date.now() + MINUTE))
  expect(goodsStore(world).events.size).toBe(goods + 1)

  const posts = news(world).length
  const post = {
    json: JSON.stringify([{ type: 'text', value: '开市了' }]),
    description: '开市了',
    type: '1',
  }
  const write = () => ask(newsCalls, 'bizUserMerchantNewAdd', post, OWNER)
  expect((await write())!.id).toBe((await write())!.id)
  expect(news(world).length).toBe(posts + 1)
})
