import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'

const LIFE = 10 * 60_000

/** When a phone was proved, by the login that asked for it. */
const proofs = piece(() => new Map<string, number>())

export const provePhone = (world: World, login: string, phone: string): void => {
  proofs(world).set(`${login} ${phone}`, world.now())
}

/** A proof is good for one login. */
export const takeProof = (world: World, login: string, phone: string): void => {
  const place = `${login} ${phone}`
  const time = proofs(world).get(place)
  proofs(world).delete(place)
  if (!time || world.now() - time > LIFE) refuse('请先验证手机号', 'phone.unproved')
}
