import { wechatStandInCalls } from '../app/core/calls/wechat'
import { answers } from './answers'
import type { Control } from './control'
import { piece } from './world'

/** The WeChat app of this phone. */
export const wechat = piece(() => ({
  installed: true,
  opened: [] as { userName?: string; path?: string }[],
}))

export const wechatEndpoints = answers(wechatStandInCalls, {
  installed: (_, { world }) => wechat(world).installed,
  launchMiniProgram(target, { world }) {
    wechat(world).opened.push(target)
    return { errCode: 0 }
  },
})

export const wechatControls: Record<string, Control> = {
  /** {installed} */
  wechat({ installed }, world) {
    wechat(world).installed = installed
  },
}
