import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'

/** A customer and a partner who has led him here or sold to him. A customer is bound to at most one partner of an enterprise. */
export interface CustomerLink {
  merchantCode: string
  customerId: string
  partnerId: string
  isBound: boolean
  createdTime: number
  /** When he was last bound to this partner. */
  boundTime?: number
}

export const customerLinks = piece((): CustomerLink[] => [])

export const boundPartnerOf = (world: World, merchantCode: string, customerId: string): string | undefined =>
  customerLinks(world).find(
    link => link.merchantCode === merchantCode && link.customerId === customerId && link.isBound,
  )?.partnerId

/** Links a customer and a partner without binding. Nobody is linked to himself. */
export const relateCustomer = (
  world: World,
  wanted: Omit<CustomerLink, 'isBound'>,
): CustomerLink | undefined => {
  const { merchantCode, customerId, partnerId } = wanted
  if (customerId === partnerId) return undefined
  const links = customerLinks(world)
  const known = links.find(
    link =>
      link.merchantCode === merchantCode && link.customerId === customerId && link.partnerId === partnerId,
  )
  if (!known) links.push({ ...wanted, isBound: false })
  return known ?? links.at(-1)
}

/** Links a customer and a partner, and binds a customer who is unbound. */
export const linkCustomer = (world: World, wanted: Omit<CustomerLink, 'isBound'>): void => {
  const link = relateCustomer(world, wanted)
  if (link && !boundPartnerOf(world, wanted.merchantCode, wanted.customerId))
    Object.assign(link, { isBound: true, boundTime: wanted.createdTime })
}

/** Ends a customer's binding; his links stay. */
export const releaseCustomer = (world: World, merchantCode: string, customerId: string): void => {
  for (const link of customerLinks(world))
    if (link.merchantCode === merchantCode && link.customerId === customerId) link.isBound = false
}

/** Binds a customer to a partner, in place of any other. */
export const bindCustomer = (world: World, wanted: Omit<CustomerLink, 'isBound'>): void => {
  if (wanted.customerId === wanted.partnerId) refuse('不能绑定自己')
  // A customer who is bound to this partner already keeps the day of that binding.
  if (boundPartnerOf(world, wanted.merchantCode, wanted.customerId) === wanted.partnerId) return
  releaseCustomer(world, wanted.merchantCode, wanted.customerId)
  linkCustomer(world, wanted)
}
