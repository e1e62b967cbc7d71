import type { OtherForm } from './otherForms'
import type { World } from './world'

/** The control door: tests and developers steer the platform through it, from this machine only. */
export type Control = (body: any, world: World, steering: Steering) => unknown

export interface Received {
  verb: string
  path: string
  params: Record<string, string>
}

interface Trouble {
  path: string
  delay?: number
  status?: number
  resultCode?: string
  message?: string
  data?: unknown
  times: number
}

/** Parameters that prove who somebody is. */
const SECRETS = [
  'idNumber',
  'orgLegalIdNumber',
  'bankCardNumber',
  'bankCard',
  'payerCardNo',
  'payerBankCardNo',
  'password',
  'captcha',
  'idCard',
  'licenseAndBank',
  'token',
  'identityToken',
  'authorizationCode',
]

/** So many requests are remembered. Parameters that are longer than this together are left out. */
const MOST_RECEIVED = 2000
const LONGEST_PARAMS = 20_000

const lengthOf = (params: Received['params']) =>
  Object.entries(params).reduce((sum, [name, value]) => sum + name.length + value.length, 0)

const withoutSecrets = (params: Received['params']) =>
  Object.fromEntries(
    Object.entries(params).map(([name, value]) => [name, SECRETS.includes(name) ? '…' : value]),
  )

/** What the control door has ordered, and what has been received. Outlives a reset of the world. */
export class Steering {
  received: Received[] = []
  /** How answers come where another platform might word them differently. */
  otherForm: OtherForm | null = null
  private troubles: Trouble[] = []

  clear(): void {
    this.otherForm = null
    this.received = []
    this.troubles = []
  }

  note({ params, ...request }: Received): void {
    const isTooLong = lengthOf(params) > LONGEST_PARAMS
    this.received.push({ ...request, params: isTooLong ? {} : withoutSecrets(params) })
    if (this.received.length > MOST_RECEIVED) this.received.shift()
  }

  /** Delays or fails the next calls of a path. */
  order({ times = 1, ...trouble }: Omit<Trouble, 'times'> & { times?: number }): void {
    this.troubles.push({ ...trouble, times })
  }

  next(path: string): Trouble | undefined {
    const trouble = this.troubles.find(t => t.path === path)
    if (trouble && --trouble.times <= 0) this.troubles.splice(this.troubles.indexOf(trouble), 1)
    return trouble
  }
}
