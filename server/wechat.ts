import { wechatStandInCalls } from '../app/core/calls/wechat'
import { answers } from './answers'
import type { Control } from './control'
import { piece } from './world'

/** The WeChat app of this phone. */
export const wechat = piece(() => ({
  installed: true,
  opened: [] as { userName?: string; path?: string }[],
  /** What was shared, and whether into a chat or to Moments. */
  shared: [] as { scene: string; message: unknown }[],
}))

export const wechatEndpoints = answers(wechatStandInCalls, {
  installed: (_, { world }) => wechat(world).installed,
  launchMiniProgram(target, { world }) {
    wechat(world).opened.push(target)
    return { errCode: 0 }
  },
  share({ scene = '', message = '' }, { world }) {
    wechat(world).shared.push({ scene, message: JSON.parse(message) })
    return null
  },
})

export const wechatControls: Record<string, Control> = {
  /** {installed} */
  wechat({ installed }, world) {
    wechat(world).installed = installed
  },
  /** What was shared with WeChat. */
  wechatShares: (_, world) => wechat(world).shared,
}
