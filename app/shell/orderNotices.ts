import { emit } from '../core/events'
import { d, save } from '../core/state'
import type { OrderPush } from '../core/types/pushes'

/** How long the notice of an order stays. */
const LIFE = 3000

const seen = new Set<string>()

const isSoundOff = () =>
  d.scenes.at(-1)?.routeName === 'LivePushRoomView' &&
  d.LivePushRoomSoundSettingList.some(({ name, value }) => name === '订单音效' && value === 0)

/** Keeps the notice of an order that changed; answers whether the seller should hear it. */
export const noticeOrder = (push?: OrderPush | null): boolean => {
  if (!push?.orderCode || (push._patch && seen.has(push._patch))) return false
  if (push._patch) seen.add(push._patch)
  save('merchantOrderNotice', {
    ...d.merchantOrderNotice,
    [push.orderCode]: { e: push, time: Date.now() + LIFE },
  })
  emit('taskMerchantManage')
  return push.operation === 'pay' && push.role === 'store' && !isSoundOff()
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
