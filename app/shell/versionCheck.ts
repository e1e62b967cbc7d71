import { DOWNLOAD, VERSION } from '../core/config'
import { AppUtils } from '../core/native/appUtils'
import { load, save } from '../core/state'

/** Milliseconds between two checks while the app comes and goes. */
const PAUSE = 300_000

const check = async () => {
  await save('checkVersionTime', Date.now())
  // Nothing is downloaded or installed by itself: a newer version is offered on the configured page.
  AppUtils.checkVersion(VERSION, DOWNLOAD, false)
}

/** The first return to the foreground only arms the check. */
export const makeVersionCheck = () => {
  let armed = false
  return {
    start: check,
    async foreground() {
      const due = armed
      armed = true
      if (!due) return
      const last = await load('checkVersionTime')
      if (!last || Date.now() - last > PAUSE) await check()
    },
  }
}
