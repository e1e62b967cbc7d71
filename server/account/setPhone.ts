import type { World } from '../core/world'
import { changePhone, type Person } from '../people/people'
import { deals } from '../trade/deals'

/** Gives an account another phone number, or none. Whoever calls its holder from an order gets the new one too. */
export const setPhone = (world: World, person: Person, phone: string): void => {
  changePhone(person, phone)
  for (const { order } of deals(world).values()) {
    if (order.user.id === person.id) order.user.phone = phone
    if (order.onshelfStore.userId === person.id) order.onshelfStore.userPhone = phone
  }
}
