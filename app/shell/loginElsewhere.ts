import { logout } from '../core/account/logout'
import { ask } from '../core/dialog'
import { emit } from '../core/events'
import {
  hasLivePermission,
  MERCHANT_STATUS_AUDIT,
  MERCHANT_STATUS_PASTDUE,
  MERCHANT_STATUS_PSAA,
} from '../core/merchantTypes'
import { openViewAuto } from '../core/routing/open'
import { d } from '../core/state'

const MAY_BE_LIVE = [MERCHANT_STATUS_AUDIT, MERCHANT_STATUS_PASTDUE, MERCHANT_STATUS_PSAA]

const isNews = (ssdid?: string, time = 0) =>
  Boolean(ssdid && d.user) && !d.showLoginOther && ssdid !== d.ssdid && (!d.loginTime || time > d.loginTime)

const stopOwnLive = () => {
  const { merchantType, merchantCode, merchantTypeStatus } = d.user!
  if (merchantCode && hasLivePermission(merchantType) && MAY_BE_LIVE.includes(Number(merchantTypeStatus))) {
    import('../liveplay/liveHelpers').then(
      ({ liveToStop }) => liveToStop(merchantCode),
      () => {},
    )
  }
}

/** The account signed in on another device: this one signs out, goes home and says why. */
export const announceLoginElsewhere = ({
  ssdid,
  time,
}: {
  ssdid?: string
  time?: { time: number }
}): void => {
  if (!isNews(ssdid, time?.time)) return
  stopOwnLive()
  d.showLoginOther = true
  logout(() => {
    emit('Logout')
    d.showLoginOther = false
    ask({
      title: '下线通知',
      description: '您的账号已在其他设备登录。如非本人操作，请尽快修改密码。',
      buttons: [{ label: '知道了' }, { label: '重新登录', onPress: () => openViewAuto('Login') }],
    })
  })
}
