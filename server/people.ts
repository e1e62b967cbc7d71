import type { User } from '../app/core/types/user'
import { piece } from './world'

/** A person with an account. `user` is what the client sees; the rest stays here. */
export interface Person {
  id: string
  phone: string
  password: string
  /** Pay password; empty while none is set. */
  pin: string
  user: User
}

interface Demo {
  id: string
  phone: string
  nickname: string
  about: string
  more?: Partial<User>
}

/** The demo accounts. Their password is `123456`. */
export const demoPeople: Demo[] = [
  { id: '1001', phone: '13800000001', nickname: '林晓岚', about: '普通消费者' },
]

const PASSWORD = '123456'

const person = ({ id, phone, nickname, more }: Demo): Person => ({
  id,
  phone,
  password: PASSWORD,
  pin: PASSWORD,
  user: { id, phone, nickname, username: phone, headimg: '', code: `U${id}`, merchants: [], ...more },
})

export const people = piece(() => new Map(demoPeople.map(demo => [demo.id, person(demo)])))
