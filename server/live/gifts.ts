import type { PayParams } from '../../app/core/calls/payCalls'
import type { LiveGift } from '../../app/core/types/live'
import { WRONG_PASSWORD } from '../../app/liveplay/calls'
import type { Received } from '../core/answers'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { findLiving, isLiving } from '../enterprises/enterprises'
import { type Charge, closeFormer, payOrderOf } from '../gateway/payOrders'
import { type Person, people } from '../people/people'
import { billedPayMode, book } from '../wallet/ledger'
import { isAdmitted } from './access'
import { sendCommand } from './commands'
import { tellOfGift } from './giftMessages'
import { findRoom } from './rooms'

const YUAN = [0.1, 0.66, 1, 1.88, 5.2, 6.6, 8.8, 9.9, 13.14, 18.8, 28.8, 52, 66, 88, 131.4, 188, 520]

export const GIFTS: LiveGift[] = YUAN.map((yuan, place) => ({
  code: `G${place + 1}`,
  name: `${yuan}元`,
  price: Math.round(yuan * 100),
}))

/** A viewer's gift. The room decides who receives it, whatever `toUserId` says. */
export const giftCharge = (world: World, giver: Person, params: Received<PayParams<'gift'>>): Charge => {
  const room = findRoom(world, params.relationCode)
  const { name, price } = GIFTS.find(({ code }) => code === params.giftCode) ?? refuse('红包不存在')
  const host = people(world).get(room.owner) ?? refuse('用户不存在')
  const shop = findLiving(world, room.merchantCode)
  if (!isAdmitted(room, giver.id)) refuse('请先输入房间密码', WRONG_PASSWORD)
  if (host === giver) refuse('不能给自己送红包')
  if (params.num !== '1' || Number(params.amount ?? price) !== price)
    refuse('支付金额有变动，请重新确认', 'amount.changed')
  const subjects = [`gift ${room.id}`]
  closeFormer(world, giver.id, subjects)

  const charge: Charge = {
    title: `直播间红包 ${name}`,
    subjects,
    amount: price,
    balance: 0,
    settle(payMode) {
      if (!isLiving(shop)) return false
      const bill = {
        relationType: 'relation_type_gift' as const,
        relationCode: payOrderOf(world, one => one.charge === charge)!.orderNo,
        amount: price,
        relation: { fromUserId: giver.id },
      }
      const [from, to] = [giver.user, host.user]
      const paid = { summary: `打赏-给${to.nickname}`, picture: to.headimg, payMode: billedPayMode(payMode) }
      const received = { summary: `打赏-来自${from.nickname}`, picture: from.headimg }
      book(world, { ...bill, ...paid, userId: giver.id, type: 'type_pay' })
      book(world, { ...bill, ...received, userId: host.id, type: 'type_income' })
      tellOfGift(world, { from, to, merchantCode: room.merchantCode, price, payMode })
      sendCommand(world, room, 'gift', {
        fromUserId: giver.id,
        fromUserName: from.nickname,
        fromUserHeadimg: from.headimg,
        giftName: name,
      })
      return true
    },
    abandon() {},
  }
  return charge
}
