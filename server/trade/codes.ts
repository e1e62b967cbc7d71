import { piece, type World } from '../core/world'

const last = piece(() => ({ code: 260_100_000_000 }))

/** The next code of 12 digits. Orders, their lines and cart lines never share one. */
export const nextCode = (world: World): string => {
  const counter = last(world)
  counter.code += 1
  return String(counter.code)
}
