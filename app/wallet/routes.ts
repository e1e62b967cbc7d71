import { route } from '../shell/route'
import type { PayPasswordSetParams } from './PayPasswordSet'

export const walletRoutes = {
  PayPasswordSet: route<PayPasswordSetParams>(() => import('./PayPasswordSet')),
}
