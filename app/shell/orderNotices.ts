import { emit } from '../core/events'
import { d, save } from '../core/state'
import type { OrderPush } from '../core/types/pushes'

/** How long the notice of an order stays. */
const LIFE = 3000

const seen = new Set<string>()

/** Keeps the notice of an order that changed. */
export const noticeOrder = (push?: OrderPush | null): void => {
  if (!push?.orderCode || (push._patch && seen.has(push._patch))) return
  if (push._patch) seen.add(push._patch)
  save('merchantOrderNotice', {
    ...d.merchantOrderNotice,
    [push.orderCode]: { e: push, time: Date.now() + LIFE },
  })
  emit('taskMerchantManage')
}

/** Drops the first notice that has had its time. */
export const expireNotice = (): void => {
  if (!d.user) return
  const { ...notices } = d.merchantOrderNotice
  const code = Object.keys(notices).find(key => notices[key].time < Date.now())
  if (!code) return
  delete notices[code]
  save('merchantOrderNotice', notices)
}
