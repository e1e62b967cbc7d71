import { Steering } from './control'

test.each(['idNumber', 'bankCard', 'payerCardNo', 'payerBankCardNo', 'password'])(
  'the received requests do not tell %s',
  name => {
    const steering = new Steering()
    steering.note({ verb: 'POST', path: '/pay', params: { [name]: '6217001003456000001', amount: '100' } })
    expect(steering.received[0].params).toEqual({ [name]: '…', amount: '100' })
  },
)

test('of the received requests the latest are kept, and no long texts', () => {
  const steering = new Steering()
  for (let number = 0; number < 3000; number++)
    steering.note({
      verb: 'POST',
      path: String(number),
      params: { text: '长'.repeat(number === 2999 ? 30_000 : 9) },
    })
  expect(steering.received).toHaveLength(2000)
  expect(steering.received.at(-1)).toEqual({ verb: 'POST', path: '2999', params: {} })
})
