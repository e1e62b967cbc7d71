import type { IncomingMessage } from 'node:http'
import { HEADER, signatureOf } from '../../app/core/signing'
import { HOUR } from '../../app/core/utils/dates'
import { people } from '../people/people'
import { authenticate, type Session, sessions } from './sessions'
import { demoWorld } from './testing'

test.each([
  ['the right time', 0, 'key', ''],
  ['a clock that is an hour slow', -HOUR, 'key', '手机时间不准确，请校准手机时间后再试'],
  ['a clock that is an hour fast', HOUR, 'key', '手机时间不准确，请校准手机时间后再试'],
  ['another secret', -HOUR, 'other', '请求签名错误'],
])('a request with %s is answered accordingly', (_, offset, key, refusal) => {
  const { world } = demoWorld()
  const person = people(world).get('1001')!
  const session: Session = {
    principal: '1001:a',
    safety: 's',
    digestKey: 'key',
    ssdid: '',
    person,
    expired: false,
  }
  sessions(world).set(session.principal, session)
  const time = Date.now() + offset
  const headers = {
    [HEADER.principal]: session.principal,
    [HEADER.safety]: session.safety,
    [HEADER.time]: String(time),
    [HEADER.nonce]: 'n',
    [HEADER.digest]: signatureOf({ verb: 'GET', path: '/cart', body: '', time, nonce: 'n' }, key),
  }
  const ask = () =>
    authenticate(world, { method: 'GET', url: '/cart', headers } as never as IncomingMessage, '')
  if (refusal) expect(ask).toThrow(refusal)
  else expect(ask()).toBe(session)
})
