import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { addressCalls } from '../app/core/calls/addresses'
import type { ShippingAddressRecord } from '../app/core/types/address'
import { BY_PIECE, BY_WEIGHT } from '../app/core/types/freight'
import { livingCards } from '../server/cards/cards'
import { findTemplate } from '../server/freight/templates'
import { cardsOf } from '../server/gateway/bankCards'
import { showSource } from '../server/goods/show'
import { findGoods, findSource } from '../server/goods/store'
import { findNews, showNews } from '../server/news/store'
import { people } from '../server/people/people'
import { callService } from './callService'
import { onScreen, openView, routesOf, signedIn, toastShown, top, until, world } from './person'
import { button, field, fill, text } from './steps'

interface Form {
  route: string
  params?: () => object
  /** The first one saves this, then the second one, whose form is older, that. */
  changes: [(page: Page) => Promise<unknown>, (page: Page) => Promise<unknown>]
  save?: (page: Page) => Promise<unknown>
  /** What is stored of both changes. */
  stored: () => unknown[] | Promise<unknown[]>
  expected: unknown[]
}

const placeholder = (words: string, value: string) => (page: Page) =>
  top(page).getByPlaceholder(words).fill(value)

const price = (label: string, value: string) => async (page: Page) => {
  await button(page, /修改价格和|^规格及库存/)
    .first()
    .click()
  await fill(page, { [label]: value })
  await button(page, '确认修改').click()
}

const linkGoods = (place: number) => async (page: Page) => {
  await text(page, '选择商品').click()
  await onScreen(page, 'NewsGoodsSelect')
  await top(page).getByRole('checkbox').nth(place).click()
  await text(page, '确定').click()
  await onScreen(page, 'MerchantNewsEdit')
}

const withPassword = async (page: Page) => {
  await text(page, '确认绑定').click()
  await page.locator('input[type=password]').fill('123456')
}

/** Two people open each form together, and save one after the other. */
const saveInTurn = async (pages: [Page, Page], forms: Form[]) => {
  for (const { route, params, changes, save, stored, expected } of forms) {
    for (const page of pages) await openView(page, route, params?.())
    for (const [i, page] of pages.entries()) {
      await changes[i](page)
      await (save ?? (one => text(one, '保存').last().click()))(page)
      await until(async () => !(await routesOf(page)).includes(route), `${route} to close`)
    }
    assert.deepEqual(await stored(), expected, route)
  }
}

test('two people who edit the same record of an enterprise keep what the other has saved', async () => {
  const pages = [
    await signedIn('1002', { business: true }),
    await signedIn('1002', { business: true }),
  ] as const
  const goods = () => findGoods(world(), 'E10001')
  const source = () => findSource(world(), 'P10001')
  const template = () => findTemplate(world(), 'F1002')
  const post = () => findNews(world(), '601', people(world()).get('1002'))
  const card = () => livingCards(world()).find(one => one.userId === '1002' && one.merchantCode === 'M1001')!
  await saveInTurn(
    [...pages],
    [
      {
        route: 'ActivityEdit',
        params: () => ({ data: { code: 'E10001' }, isSelfSell: true }),
        changes: [price('零售价', '35'), page => field(page, '标题').fill('赣南脐橙 新鲜到货')],
        stored: () => [goods().onshelfSkus[0].price, goods().title],
        expected: [3500, '赣南脐橙 新鲜到货'],
      },
      {
        route: 'ProductEdit',
        params: () => ({ productData: showSource(world(), source()) }),
        changes: [page => field(page, '标题').fill('脐橙'), price('库存', '777')],
        stored: () => [source().name, source().skus[0].stock],
        expected: ['脐橙', 777],
      },
      {
        route: 'UpdateFreight',
        params: () => ({ data: template(), isupdate: true }),
        changes: [page => field(page, '浙江首费').fill('18'), placeholder('请输入详细地址', '仓库2号门')],
        stored: () => [
          template().payAreaList.find(area => area.provinceName === '浙江')!.basicPrice,
          template().sourceAddress,
        ],
        expected: [1800, '仓库2号门'],
      },
      {
        route: 'UpdateFreight',
        params: () => ({ data: template(), isupdate: true }),
        changes: [page => button(page, '删除浙江').click(), page => field(page, '江苏首费').fill('20')],
        stored: () =>
          ['浙江', '江苏'].map(
            name => template().payAreaList.find(area => area.provinceName === name)?.basicPrice,
          ),
        expected: [undefined, 2000],
      },
      {
        route: 'MerchantNewsEdit',
        params: () => ({ data: showNews(world(), post(), null) }),
        changes: [linkGoods(2), linkGoods(3)],
        stored: () => [post().eventCodes?.length],
        expected: [2],
      },
      {
        route: 'MerchantNewsEdit',
        params: () => ({ data: showNews(world(), post(), null) }),
        changes: [
          placeholder('说说企业的新鲜事...', '开园了'),
          page => top(page).getByRole('switch').first().click(),
        ],
        stored: () => [post().description, post().clerk],
        expected: ['开园了', post().clerk ? 0 : 1],
      },
      {
        route: 'MerchantClertEdit',
        params: () => ({ data: { id: card().id } }),
        changes: [placeholder('请输入个性签名', '诚信为本'), page => field(page, '手机').fill('13911112222')],
        stored: () => [card().signature, card().phone],
        expected: ['诚信为本', '13911112222'],
      },
    ],
  )
})

test('whoever would change a freight template back to its former unit is told so first', async () => {
  const pages = [
    await signedIn('1002', { business: true }),
    await signedIn('1002', { business: true }),
  ] as const
  const template = () => findTemplate(world(), 'F1002')
  for (const page of pages) await openView(page, 'UpdateFreight', { data: template(), isupdate: true })
  const save = (page: Page) => text(page, '保存').click()
  const closed = (page: Page) => until(async () => !(await routesOf(page)).includes('UpdateFreight'))
  await text(pages[0], '按件数计费').click()
  await save(pages[0])
  await closed(pages[0])

  await field(pages[1], '江苏首费').fill('20')
  await save(pages[1])
  await toastShown(pages[1], '该模板已改为按件数计费，再次保存将改回按重量计费')
  assert.equal(template().chargeType, BY_PIECE)
  await text(pages[1], '保存').click()
  await closed(pages[1])
  assert.equal(template().chargeType, BY_WEIGHT)
})

test('on two phones a person corrects his address, bank card and profile', async () => {
  const pages = [await signedIn('1001'), await signedIn('1001')] as const
  const addresses = async (): Promise<ShippingAddressRecord[]> =>
    (await callService(pages[0], addressCalls.addressList)).data!
  const [loaded] = await addresses()
  const card = () => cardsOf(world(), '1001')[0]
  const user = () => people(world()).get('1001')!.user
  await saveInTurn(
    [...pages],
    [
      {
        route: 'BankCardNewPersonal',
        params: () => ({ data: card() }),
        changes: [
          placeholder('请输入银行卡卡号', '6217001003456000001'),
          placeholder('请输入银行预留手机号', '13911112222'),
        ],
        save: withPassword,
        stored: () => [card().bankCard, card().bank, card().phone],
        expected: ['6217001003456000001', '中国建设银行', '13911112222'],
      },
      {
        route: 'MineProfile',
        changes: [
          placeholder('编辑个人简介', '爱喝茶的人'),
          async page => {
            await button(page, /^性别/).click()
            await text(page, '男').last().click()
          },
        ],
        stored: () => [user().intro, user().sex],
        expected: ['爱喝茶的人', 'male'],
      },
      {
        route: 'ShippingAddressEdit',
        params: () => ({ address: loaded }),
        changes: [placeholder('详细地址', '文三路9号'), placeholder('收货人', '林小岚')],
        stored: async () => {
          const { address, linkman } = (await addresses()).find(({ id }) => id === loaded.id)!
          return [address, linkman]
        },
        expected: ['文三路9号', '林小岚'],
      },
    ],
  )
})
