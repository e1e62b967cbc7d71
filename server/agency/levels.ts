import type { PayParams } from '../../app/core/calls/payCalls'
import { AGENT_LEVEL_ERROR } from '../../app/core/types/agency'
import type { Received } from '../core/answers'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { findLiving, isLiving } from '../enterprises/enterprises'
import { type Charge, closeFormer, payOrderOf } from '../gateway/payOrders'
import { requireStockRight } from '../goods/access'
import type { Person } from '../people/people'
import { billedPayMode, book } from '../wallet/ledger'
import { openAgenciesOf } from './store'

/** Fen that `RAISE` more brands cost. */
export const LEVEL_FEE = 9900
const RAISE = 5
const USUAL_CAP = 5

const caps = piece(() => new Map([['M1018', 1]]))

/** How many brands an enterprise may be an agent of. */
export const capOf = (world: World, merchantCode: string): number =>
  caps(world).get(merchantCode) ?? USUAL_CAP

/** Refuses one brand more than the cap allows. Waiting applications count. */
export const requireRoom = (world: World, agentCode: string, brandCode: string): void => {
  const brands = new Set(openAgenciesOf(world, agentCode).map(one => one.storeCode))
  const cap = capOf(world, agentCode)
  if (!brands.has(brandCode) && brands.size >= cap)
    refuse(`当前等级最多可代理${cap}个品牌厂家`, AGENT_LEVEL_ERROR)
}

export const agentLevelCharge = (
  world: World,
  person: Person,
  { storeCode = '', amount }: Received<PayParams<'agentLevel'>>,
): Charge => {
  requireStockRight(world, person, storeCode)
  const shop = findLiving(world, storeCode)
  if (amount !== undefined && Number(amount) !== LEVEL_FEE)
    refuse('支付金额有变动，请重新确认', 'amount.changed')
  const subjects = [`agentLevel ${storeCode}`]
  closeFormer(world, person.id, subjects)
  const charge: Charge = {
    title: '增加代理上限',
    subjects,
    amount: LEVEL_FEE,
    balance: 0,
    settle(payMode) {
      if (!isLiving(shop)) return false
      caps(world).set(storeCode, capOf(world, storeCode) + RAISE)
      book(world, {
        userId: person.id,
        merchantCode: storeCode,
        type: 'type_pay',
        relationType: 'relation_type_merchant_pay',
        relationCode: payOrderOf(world, one => one.charge === charge)!.orderNo,
        amount: LEVEL_FEE,
        summary: charge.title,
        picture: shop.headimg,
        payMode: billedPayMode(payMode),
      })
      return true
    },
    abandon() {},
  }
  return charge
}
