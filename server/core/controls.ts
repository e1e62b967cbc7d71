import { ALL_KINDS } from './clock'
import type { Control } from './control'
import { refuse } from './refusal'
import { sessions } from './sessions'

/** The orders of the control door that belong to no feature. */
export const platformControls: Record<string, Control> = {
  reset(_, world, steering) {
    steering.clear()
    world.reset()
    world.line.setWeather({})
  },
  /** {path, delay?, status?, resultCode?, message?, data?, times?} */
  next: (order, _world, steering) => steering.order(order),
  /** {on?, optional?, isNull?}: `optional` names the fields that are left out, or null, by the paths of the calls. */
  otherForms({ on = true, ...form }, _world, steering) {
    steering.otherForm = on ? form : null
  },
  received: (_, _world, steering) => steering.received,
  /** {milliseconds} */
  clock({ milliseconds }, world) {
    if (!Number.isFinite(milliseconds)) refuse('milliseconds is missing')
    world.clock.advance(milliseconds)
  },
  /** {kind?, held?} */
  hold: ({ kind = ALL_KINDS, held = true }, world) => world.clock.hold(kind, held),
  /** {userId} */
  expire({ userId }, world) {
    for (const session of sessions(world).values()) {
      if (session.person.id === userId) session.expired = true
    }
  },
}
