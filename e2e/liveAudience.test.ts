import assert from 'node:assert/strict'
import { test } from 'node:test'
import { closeEnterprise } from '../server/enterprises/closing'
import { findEnterprise } from '../server/enterprises/enterprises'
import { goodsOnSale } from '../server/goods/query'
import { sendCommand } from '../server/live/commands'
import { findRoom, openRooms } from '../server/live/rooms'
import { joinRoom } from '../server/messenger/chatRooms'
import { ledger } from '../server/wallet/ledger'
import { enterRoom, hostInRoom, pictureIs, tap } from './liveRooms'
import {
  control,
  onScreen,
  openView,
  person,
  picture,
  pressEscape,
  signedIn,
  takesTaps,
  toastShown,
  top,
  until,
  world,
} from './person'

test('after a swipe a gift goes to the room on the screen', async () => {
  const rooms = openRooms(world())
  const place = rooms.findIndex((room, i) => !room.isPrivate && rooms[i + 1]?.isPrivate === 0)
  const [a, b] = rooms.slice(place)
  const viewer = await signedIn('1001')
  await enterRoom(viewer, a.owner, a.merchantCode)
  await takesTaps(viewer)
  await viewer.mouse.move(300, 480)
  await viewer.mouse.down()
  await viewer.mouse.move(300, 150, { steps: 6 })
  await viewer.mouse.up()
  await top(viewer).getByText(b.description).waitFor()
  await viewer.getByText('正在为您跳转...').first().waitFor({ state: 'detached' })

  await tap(viewer, '送红包')
  await top(viewer).getByText('￥6.60').click()
  await picture(viewer, 'gifts', { atOnce: true })
  await tap(viewer, '赠送')
  await viewer.getByText('支付', { exact: true }).click()
  await toastShown(viewer, '支付成功!')
  await top(viewer).getByText('送了6.6元红包').waitFor()
  const bills = ledger(world())
    .slice(-2)
    .map(({ userId, type, amount }) => [userId, type, amount])
  assert.deepEqual(bills, [
    ['1001', 'type_pay', 660],
    [b.owner, 'type_income', 660],
  ])
  assert.equal(world().line.countInRoom(a.id), 0)
})

test('a room that its host made private opens for the right password only, without a second question', async () => {
  const [host, viewer] = await Promise.all([hostInRoom('2002'), signedIn('1001')])
  await tap(host, '更多')
  await tap(host, '设置')
  await onScreen(host, 'LiveRoomPasswordSet')
  await top(host).getByRole('switch').last().click()
  await host.getByPlaceholder('请输入3~6位密码').fill('2468')
  await tap(host, '确定')
  await top(host).getByText('修改').waitFor()
  await host.context().close()
  await control('liveElsewhere', { roomId: '9004', on: true })

  await openView(viewer, 'LiveTagList')
  await top(viewer).getByText('杭州龙坞茶业有限公司').click()
  const field = viewer.getByPlaceholder('请输入3~6位密码')
  await field.fill('1111')
  await tap(viewer, '确定')
  await toastShown(viewer, '密码错误，请重新输入')
  await field.fill('2468')
  await until(async () => {
    if (await field.isVisible())
      await field
        .press('Tab')
        .then(() => tap(viewer, '确定'))
        .catch(() => {})
    return top(viewer)
      .getByText(/人观看/)
      .isVisible()
  }, 'the room')
  await pictureIs(viewer, 'moving')
  assert.equal(await field.count(), 0)
})

test('a viewer reads the panels, and comments fly when he turns the room', async () => {
  const viewer = await signedIn('2003')
  await enterRoom(viewer, '2002', 'M1002')
  await tap(viewer, '商品')
  await top(viewer).getByText('更换企业').waitFor()
  await top(viewer).getByText('狮峰龙井').waitFor()
  await picture(viewer, 'viewer-goods', { atOnce: true })
  await tap(viewer, '发到聊天')
  await top(viewer).getByText('[商品]').waitFor()

  await control('say', { from: '1001', to: '9004', type: 'redPer', text: '520元' })
  for (let n = 1; n <= 70; n++) await control('say', { from: '1001', to: '9004', text: `第${n}条` })
  await top(viewer).getByText('第70条').waitFor()
  assert.equal(await viewer.getByTestId('live-chat-row').count(), 50)
  await tap(viewer, '聊天室')
  for (let pulls = 0; pulls < 4; pulls++) {
    await until(async () => {
      await top(viewer)
        .getByText('查看更早的消息')
        .click({ timeout: 1000 })
        .catch(() => {})
      return top(viewer)
        .getByText(pulls < 3 ? `第${41 - pulls * 15}条` : '[商品]')
        .first()
        .isVisible()
    }, 'an older page')
  }
  assert.equal(await viewer.getByText('520元').count(), 0)
  await picture(viewer, 'viewer-chat', { atOnce: true })
  await tap(viewer, '关闭面板')

  const pushed = goodsOnSale(world(), { storeCode: 'M1002', keyword: '狮峰龙井' })[0]
  sendCommand(world(), findRoom(world(), '9004'), 'merchandise', { code: pushed.code, title: pushed.title })
  await top(viewer).getByText('讲解中').click()
  await onScreen(viewer, 'MerchantProduct')
  // The viewer's own shop sells it too, for a price of its own.
  await top(viewer).getByText('428').first().waitFor()
  await pressEscape(viewer)
  await tap(viewer, '关闭商品')

  await tap(viewer, '全屏')
  await viewer.getByTestId('live-chat-row').first().waitFor({ state: 'detached' })
  for (let n = 7101; n <= 7112; n++) joinRoom(world(), '9004', String(n))
  await control('say', { from: '1001', to: '9004', text: '飞过去' })
  await top(viewer).getByText('飞过去').waitFor({ state: 'attached' })
  await tap(viewer, '商品')
  await top(viewer).getByText('狮峰龙井').waitFor()
  await picture(viewer, 'viewer-turned', { atOnce: true })
})

test('a viewer who follows the enterprise on its home sees that on every screen below', async () => {
  const viewer = await signedIn('1001')
  await openView(viewer, 'GuideRealEstate', { userId: '2002', code: 'M1002' })
  await top(viewer).getByText('正在直播中，快来看看吧').click()
  await top(viewer)
    .getByText(/人观看/)
    .click()
  await onScreen(viewer, 'LiveForDetails')
  await top(viewer).getByRole('button', { name: '收藏', exact: true }).waitFor()
  await top(viewer).getByText('杭州龙坞茶业有限公司').first().click()
  await onScreen(viewer, 'GuideRealEstate')
  await tap(viewer, '关注')
  await toastShown(viewer, '关注成功')
  for (const followed of ['已收藏', '店铺', '已关注']) {
    await pressEscape(viewer)
    await top(viewer).getByRole('button', { name: followed, exact: true }).waitFor()
  }
})

test('a member leaves the room of an enterprise that closes, and finds his refunded balance among his bills', async () => {
  const [member, guest] = await Promise.all([signedIn('1008'), person()])
  for (const viewer of [member, guest]) await enterRoom(viewer)
  closeEnterprise(world(), findEnterprise(world(), 'M1001'))
  await toastShown(member, '聊天室已解散')
  await top(guest).getByText('直播已结束').first().waitFor()
  await picture(guest, 'room-of-a-closed-enterprise')

  await openView(member, 'WalletBillList')
  await top(member).getByText('杭州青禾鲜果贸易有限公司会员余额退款').click()
  await onScreen(member, 'WalletSettlementCardHistory')
  await top(member).getByText('¥50.00').waitFor()
  await top(member).getByText('会员余额退回', { exact: true }).first().waitFor()
  await picture(member, 'returned-balance')
})
