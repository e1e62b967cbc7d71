import type { IncomingMessage } from 'node:http'
import type { Person } from '../people/people'
import { Refusal } from './refusal'
import type { Session } from './sessions'
import type { World } from './world'

/** What a handler knows of its request. */
export class Context {
  /** What a success says beside its data. */
  resultCode = 'success'
  message = ''

  constructor(
    readonly world: World,
    readonly request: IncomingMessage,
    readonly session: Session | null,
  ) {}

  /** Who asks, or null. For services that guests may use. */
  get visitor(): Person | null {
    return this.session?.person ?? null
  }

  /** Who asks. Reading it makes the service one for signed-in people. */
  get user(): Person {
    if (!this.session) throw new Refusal(401, 'auth.login.required', '请先登录')
    return this.session.person
  }

  /** Address of this platform as the caller sees it. */
  get origin(): string {
    return `http://${this.request.headers.host}`
  }

  /** Address of the web pages: the caller's machine knows itself by two names, and pages have the other one. */
  get pages(): string {
    return this.origin.replace(/localhost|127\.0\.0\.1/, name =>
      name === 'localhost' ? '127.0.0.1' : 'localhost',
    )
  }
}
