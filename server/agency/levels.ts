import type { PayParams } from '../../app/core/calls/payCalls'
import { AGENT_LEVEL_ERROR } from '../../app/core/types/agency'
import type { EnterpriseType } from '../../app/core/types/enterprise'
import type { Received } from '../core/answers'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { findEnterprise, findLiving, isLiving } from '../enterprises/enterprises'
import { type Charge, closeFormer, payOrderOf } from '../gateway/payOrders'
import { requireStockRight } from '../goods/access'
import type { Person } from '../people/people'
import { billedPayMode, book } from '../wallet/ledger'
import { openAgenciesOf } from './store'

/** Fen that `RAISE` more brands cost. */
export const LEVEL_FEE = 9900
const RAISE = 5

/** How many brands an enterprise of each type may be an agent of. Every upgrade allows more. */
const TYPE_CAPS: Record<EnterpriseType, number> = {
  '365': 5,
  '365store': 10,
  official: 5,
  merchant: 15,
  channel: 20,
  channelPro: 30,
  ultimate: 50,
  mainStore: 50,
  branchStore: 15,
}

/** What enterprises may have beyond the cap of their type. One of the demo world starts at a cap of one brand. */
const raises = piece(() => new Map([['M1018', 1 - TYPE_CAPS.merchant]]))

const raiseOf = (world: World, merchantCode: string) => raises(world).get(merchantCode) ?? 0

/** How many brands an enterprise may be an agent of. */
export const capOf = (world: World, merchantCode: string): number =>
  TYPE_CAPS[findEnterprise(world, merchantCode).merchantType] + raiseOf(world, merchantCode)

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
      raises(world).set(storeCode, raiseOf(world, storeCode) + RAISE)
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
