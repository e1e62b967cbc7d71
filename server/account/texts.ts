import { piece, type World } from '../core/world'

export interface TextMessage {
  phone: string
  text: string
  /** The code in it, if it brings one. */
  code?: string
  time: number
}

const MOST = 200

/** Text messages that phones have received, the newest first. */
export const textMessages = piece<TextMessage[]>(() => [])

export const sendText = (world: World, message: Omit<TextMessage, 'time'>): void => {
  const all = textMessages(world)
  all.unshift({ ...message, time: world.now() })
  all.length = Math.min(all.length, MOST)
}
