import { useEffect, useState } from 'react'
import { cartCalls } from '../../core/calls/cart'
import { emit, listen } from '../../core/events'
import { service } from '../../core/service'
import { isCurrent, sessionNumber } from '../../core/session'
import { d, save } from '../../core/state'
import { cartCountAction, configureStore } from '../../core/store'

const { cart_count } = service(cartCalls)

/** Asks how many goods lie in the cart, and tells every cart button. */
const refresh = async () => {
  if (!d.user) return
  const session = sessionNumber()
  const { success, data: count } = await cart_count()
  if (!success || count === null || count === undefined || !isCurrent(session)) return
  configureStore().dispatch(cartCountAction(count))
  await save('cartCount', count)
  emit('shoppingCartNum', count)
}

/** The number of goods in the user's cart, kept up to date. */
export const useCartCount = (): number => {
  const [count, setCount] = useState(d.cartCount ?? 0)
  useEffect(() => {
    refresh()
    const listeners = [
      listen('shoppingCartSubmit', refresh),
      listen('onLoginSuccess', refresh),
      listen('reLoadCartNum', refresh),
      listen('shoppingCartNum', setCount),
      listen('Logout', () => setCount(0)),
    ]
    return () => {
      for (const stop of listeners) stop()
    }
  }, [])
  return count
}
