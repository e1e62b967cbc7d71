import { Steering } from './control'

test.each(['idNumber', 'bankCard', 'payerCardNo', 'payerBankCardNo', 'password'])(
  'the received requests do not tell %s',
  name => {
    const steering = new Steering()
    steering.note({ verb: 'POST', path: '/pay', params: { [name]: '6217001003456000001', amount: '100' } })
    expect(steering.received[0].params).toEqual({ [name]: '…', amount: '100' })
  },
)
