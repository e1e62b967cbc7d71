import { DELETED } from '../../app/core/types/source'
import type { MemberEntry } from '../../app/customerData/types'
import { agentCodesOf } from '../agency/store'
import type { Context } from '../core/context'
import type { World } from '../core/world'
import { enterpriseOwnedBy, findEnterprise, shortNameOf } from '../enterprises/enterprises'
import { goodsStore } from '../goods/store'
import { orderCountOf } from '../team/figures'
import { salesAt } from '../team/salesAt'
import { totalOf } from '../wallet/ledger'
import { earningsAt } from './earnings'
import { amountOf } from './figures'
import { denied } from './scope'

/** What other enterprises offer, or have offered, of a brand's goods. */
const offersOf = (world: World, brandCode: string) => {
  const { sources, events } = goodsStore(world)
  return [...events.values()].filter(
    ({ storeCode, productCode }) =>
      storeCode !== brandCode && sources.get(productCode)?.storeCode === brandCode,
  )
}

/** An agent as its brand sees it: with that brand's goods only. */
const agentOf = (world: World, brandCode: string, agentCode: string) => {
  const offers = offersOf(world, brandCode).filter(goods => goods.storeCode === agentCode)
  const codes = new Set(offers.map(goods => goods.code))
  return {
    brandCode,
    store: findEnterprise(world, agentCode),
    offers,
    codes,
    sales: salesAt(world, agentCode).filter(sale => codes.has(sale.eventCode)),
    earnings: earningsAt(world, brandCode).filter(one => one.sellerCode === agentCode),
  }
}

export type Agent = ReturnType<typeof agentOf>

/** A brand's agents, and whoever has sold its goods as one: what they have sold stays in its figures. */
export const agentsOf = (world: World, brandCode: string): Agent[] => {
  const present = agentCodesOf(world, brandCode)
  const codes = new Set([...present, ...offersOf(world, brandCode).map(goods => goods.storeCode)])
  return [...codes]
    .map(code => agentOf(world, brandCode, code))
    .filter(({ store, sales }) => present.includes(store.code) || sales.length > 0)
}

/** The agents of the enterprise that the user owns. */
export const ownAgents = ({ world, user }: Context): Agent[] => {
  const brandCode = enterpriseOwnedBy(world, user.id)?.code
  return brandCode ? agentsOf(world, brandCode) : []
}

export const ownAgent = (context: Context, agentCode?: string): Agent =>
  ownAgents(context).find(({ store }) => store.code === agentCode) ?? denied()

export const placeOfAgent = ({ store }: Agent) =>
  ({ type: 'agent', headImg: store.headimg, addr: store.addr, address: store.addr }) as const

export const agentEntry = (agent: Agent): MemberEntry => {
  const { brandCode, store, offers, sales, earnings } = agent
  return {
    ...placeOfAgent(agent),
    userId: store.userId,
    merchantCode: brandCode,
    slaveMerchant: store.code,
    merchantName: shortNameOf(store),
    phone: store.phone,
    orderCount: orderCountOf(sales),
    amount: amountOf(sales),
    storeIncome: totalOf(earnings),
    agentProductCount: new Set(
      offers.filter(goods => goods.status !== DELETED).map(goods => goods.productCode),
    ).size,
  }
}
