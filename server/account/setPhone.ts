import type { World } from '../core/world'
import { changePhone, type Person } from '../people/people'
import { deals } from '../trade/deals'
import { contactIdOf } from '../trade/newOrder'

/** Gives an account another phone number, or none. Whoever calls its holder from an order gets the new one too. */
export const setPhone = (world: World, person: Person, phone: string): void => {
  const former = person.user.phone
  changePhone(person, phone)
  for (const { order } of deals(world).values()) {
    const isOwnContact = order.addressType !== 'user' && order.phone === former
    if (isOwnContact && contactIdOf(order) === person.id) order.phone = phone
    if (order.user.id === person.id) order.user.phone = phone
    if (order.onshelfStore.userId === person.id) order.onshelfStore.userPhone = phone
  }
}
