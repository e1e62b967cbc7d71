import { wechatStandInCalls } from '../../app/core/calls/wechat'
import { answers } from '../core/answers'
import type { Control } from '../core/control'
import { recordIn } from '../core/received'
import { refuse } from '../core/refusal'
import { token } from '../core/token'
import { piece, type World } from '../core/world'
import { people } from '../people/people'
import { portrait } from '../pictures/address'

export interface WechatUser {
  unionId: string
  openId: string
  nickname: string
  headimg: string
}

const LIFE = 5 * 60_000

const userOf = (unionId: string, nickname: string, headimg: string): WechatUser => ({
  unionId,
  openId: `open-${unionId}`,
  nickname,
  headimg,
})

const seeded = (world: World) =>
  [...people(world).values()].flatMap(({ wechat: id, user }) =>
    id ? [userOf(id, user.nickname, user.headimg)] : [],
  )

/** The WeChat app of this phone. */
export const wechat = piece(world => ({
  installed: true,
  users: seeded(world),
  /** Authorisation codes that nobody has used yet. */
  codes: new Map<string, { user: WechatUser; time: number }>(),
  opened: [] as { userName?: string; path?: string }[],
  /** What was shared, and whether into a chat or to Moments. */
  shared: [] as { scene: string; message: unknown }[],
}))

/** Whom a code stands for. It is good once, and not for long. */
export const takeWechatCode = (world: World, code = ''): WechatUser => {
  const { codes } = wechat(world)
  const known = codes.get(code)
  codes.delete(code)
  if (!known || world.now() - known.time > LIFE)
    return refuse('微信授权已失效，请重试', 'wechat.code.invalid')
  return known.user
}

/** Somebody who uses this app for the first time. */
const newUser = (world: World) => {
  const user = userOf(`wechat-${token(6)}`, '微信用户', portrait('bust-in-silhouette'))
  wechat(world).users.push(user)
  return user
}

export const wechatEndpoints = answers(wechatStandInCalls, {
  installed: (_, { world }) => wechat(world).installed,

  accounts: (_, { world }) =>
    wechat(world).users.map(({ unionId, nickname, headimg }) => ({ unionId, nickname, headimg })),

  authorise({ unionId }, { world }) {
    const user = wechat(world).users.find(one => one.unionId === unionId) ?? newUser(world)
    const code = token()
    wechat(world).codes.set(code, { user, time: world.now() })
    return { code }
  },

  launchMiniProgram(target, { world }) {
    wechat(world).opened.push(target)
    return { errCode: 0 }
  },
  share({ scene = '', message }, { world }) {
    wechat(world).shared.push({ scene, message: recordIn(message) })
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
