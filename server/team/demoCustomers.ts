import { deals } from '../trade/deals'
import { releaseCustomer } from './customerLinks'

/** Customers of 青禾鲜果 whose binding the owner has released. */
const RELEASED = ['3204', '3211', '3218', '3222']

deals.alsoSeed((_, world) => {
  for (const customerId of RELEASED) releaseCustomer(world, 'M1001', customerId)
})
