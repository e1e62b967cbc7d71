import { pinCalls } from '../../app/core/calls/pins'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { unseal } from '../core/keys'
import { refuse } from '../core/refusal'
import { Tries } from '../core/Tries'
import { piece, type World } from '../core/world'
import type { Person } from '../people/people'

const tries = piece(() => new Tries())

/** Counts what does not prove that somebody knows his pay password. Too many wrong tries lock it for a while. */
const judge = (world: World, person: Person, isRight: () => boolean): boolean =>
  tries(world).judge(world, person.id, isRight, [
    '支付密码错误次数过多，请3小时后再试，或点“忘记密码”重设',
    'pin.locked',
  ])

/** Tells whether a pay password is right. */
export const isRightPin = (world: World, person: Person, sealedPin?: string): boolean =>
  judge(world, person, () => Boolean(person.pin) && unseal(sealedPin) === person.pin)

/** Sets a pay password; the wrong tries of the former one do not count against it. */
export const choosePin = (world: World, person: Person, pin: string): void => {
  person.pin = pin
  tries(world).forget(person.id)
}

const CHECK_LASTS = 5 * 60_000

/** Refuses a session that has not just entered the pay password. Each check allows one request. */
export const spendPinCheck = ({ world, session }: Context): void => {
  const checkedAt = session?.pinCheckedAt
  if (!session || !checkedAt || world.now() - checkedAt > CHECK_LASTS)
    return refuse('请先验证支付密码', 'pin.unchecked')
  session.pinCheckedAt = undefined
}

export const pinEndpoints = answers(pinCalls, {
  checkPin({ pin }, context) {
    const right = isRightPin(context.world, context.user, pin)
    context.session!.pinCheckedAt = right ? context.world.now() : undefined
    if (!right) context.message = '支付密码错误'
    return right
  },

  setPin({ oldPin, newPin }, context) {
    const { world, user, session } = context
    const pin = unseal(newPin)
    if (!/^\d{6}$/.test(pin)) return refuse('支付密码必须是6位数字', 'pin.invalid')
    const old = oldPin ? unseal(oldPin) : ''
    const change = `${old} ${pin}`
    // Whoever has lost the answer sends the same again, and the old password is no longer right.
    const isRepeated = () => user.pin === pin && session?.pinChange === change
    if (user.pin && !judge(world, user, () => old === user.pin || isRepeated())) {
      context.message = '原支付密码错误'
      return false
    }
    choosePin(world, user, pin)
    session!.pinChange = change
    context.message = '支付密码设置成功'
    return true
  },

  personalWalletCheckBeforeTrading(_, context) {
    if (!context.user.pin) return refuse('请先设置支付密码', 'check_pin_error')
    context.resultCode = 'personal.wallet.checkBeforeTrading.success'
    return null
  },
})
