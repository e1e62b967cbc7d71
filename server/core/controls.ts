import { certificationControls } from '../account/certifications'
import { textControls } from '../account/inbox'
import { payControls } from '../gateway/channels'
import { pushControls } from '../push/controls'
import { wechatControls } from '../wechat/standIn'
import type { Control, Steering } from './control'
import { refuse } from './refusal'
import { sessions } from './sessions'

/** Operations of the control door, by name. */
export const makeControls = (steering: Steering): Record<string, Control> => ({
  ...wechatControls,
  ...certificationControls,
  ...pushControls,
  ...textControls,
  ...payControls,
  reset(_, world) {
    steering.clear()
    world.reset()
    world.line.setWeather({})
  },
  /** {path, delay?, status?, resultCode?, message?, data?, times?} */
  next: order => steering.order(order),
  received: () => steering.received,
  /** {milliseconds} */
  clock({ milliseconds }, world) {
    if (!Number.isFinite(milliseconds)) refuse('milliseconds is missing')
    world.shift += milliseconds
  },
  /** {userId} */
  expire({ userId }, world) {
    for (const session of sessions(world).values()) {
      if (session.person.id === userId) session.expired = true
    }
  },
})
