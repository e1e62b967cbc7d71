import { cardText, netAmount, payeeOf, withdrawalObstacle } from './withdrawalRules'

test.each([
  [undefined, 'order', 2, 'nothing'],
  [{ totalAmount: 0, packageAmount: 900, idCardOk: true }, 'order', 2, 'nothing'],
  [{ totalAmount: 900, packageAmount: 499, idCardOk: true }, 'order', 2, 'tooLittle'],
  [{ totalAmount: 900, packageAmount: 500, idCardOk: true }, 'order', 2, null],
  [{ totalAmount: 900, packageAmount: 500 }, 'order', 2, 'identity'],
  [{ totalAmount: 900, packageAmount: 500 }, 'merchant', 1, 'identity'],
  [{ totalAmount: 900, packageAmount: 500 }, 'merchant', 2, null],
] as const)('%j in mode %s with a licence of status %i meets %s', (sum, mode, status, obstacle) => {
  expect(withdrawalObstacle(sum, payeeOf(mode, { status }))).toBe(obstacle)
})

test('the blanks of a typed card number do not count', () => {
  expect(cardText({ bank: '招商银行', bankCard: '6225 8801 2345 1 234 ' })).toBe('招商银行(1234)')
})

test('fee and tax come off the amount', () => {
  expect(netAmount({ packageAmount: 10_000, serviceAmount: 300, taxAmount: 250 })).toBe(9450)
  expect(netAmount({ serviceAmount: 200 })).toBe(0)
})
