import { BUYER, demoCart } from '../../../e2e/routes/demoRecords'
import type { Samples } from '../../../e2e/routes/samples'
import { cartGroups } from './cartGroups'
import { lineKey } from './cartLine'
import { checkoutOf } from './checkout'
import type { cartRoutes } from './routes'

export default {
  user: BUYER,
  mode: 'SHOPPING',
  routes: {
    ShoppingCartSubmit: {
      params: demo => {
        const lines = demoCart(demo)
        return { data: checkoutOf(cartGroups(lines), new Set(lines.map(lineKey)))! }
      },
    },
  },
} satisfies Samples<typeof cartRoutes>
