import { useEffect, useState } from 'react'
import { cartCalls } from '../../core/calls/cart'
import { emit, listen } from '../../core/events'
import { service } from '../../core/service'
import { isCurrent, sessionNumber } from '../../core/session'
import { d, save } from '../../core/state'
import { cartCountAction, configureStore } from '../../core/store'

const { cart_count } = service(cartCalls)

let isAsked = false
let latest = 0

/** Asks how many goods lie in the cart, and tells every cart button. All buttons that ask at the same time ask once. */
const refresh = async () => {
  if (!d.user || isAsked) return
  isAsked = true
  await null
  isAsked = false
  const mine = ++latest
  const session = sessionNumber()
  const { success, data: count } = await cart_count()
  if (mine !== latest || !success || count === null || count === undefined || !isCurrent(session)) return
  configureStore().dispatch(cartCountAction(count))
  await save('cartCount', count)
  emit('shoppingCartNum', count)
}

/**
 * The number of goods in the user's cart, kept up to date. It is first asked for after `delay` milliseconds; while
 * that is null nobody looks, and it is not asked for.
 */
export const useCartCount = (delay: number | null = 0): number => {
  const [count, setCount] = useState(d.cartCount ?? 0)
  useEffect(() => {
    if (delay === null) return
    const timer = delay ? setTimeout(refresh, delay) : void refresh()
    const listeners = [
      listen('shoppingCartSubmit', refresh),
      listen('onLoginSuccess', refresh),
      listen('reLoadCartNum', refresh),
      listen('shoppingCartNum', setCount),
      listen('Logout', () => setCount(0)),
    ]
    return () => {
      clearTimeout(timer)
      for (const stop of listeners) stop()
    }
  }, [delay])
  return count
}
