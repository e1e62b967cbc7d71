import { listen } from '../events'
import { checkAmount, checkYuan, fen2yuan, g2kg, getMaxPriceFen, kg2g, yuan2fen } from './money'

let message: string | undefined
beforeEach(() => {
  message = undefined
})
listen('toast', shown => {
  message = shown.message
})

test.each([
  [0, '0.00'],
  [1250, '12.50'],
  [1, '0.01'],
  [-2000, '-20.00'],
  ['4200', '42.00'],
  [undefined, '0.00'],
])('%s fen read %s, in an edit field too', (fen, text) => {
  expect([fen2yuan(fen), fen2yuan(fen, true)]).toEqual([text, text])
})

test('every amount and weight reads back as it was written', () => {
  for (let value = 0; value < 30_000; value++) {
    if (yuan2fen(fen2yuan(value, true)) !== value || kg2g(g2kg(value)) !== value)
      throw new Error(`${value} changes`)
  }
  expect(yuan2fen(fen2yuan(getMaxPriceFen()))).toBe(getMaxPriceFen())
})

test.each([
  [' 12.50 ', true, 12.5, undefined],
  ['0', false, 0, undefined],
  ['0.00', true, null, '金额不能为0！'],
  ['-3', true, null, '金额不能为负数！'],
  ['', false, null, '请填写正确的金额！'],
  ['012', true, null, '请填写正确的金额！'],
  ['1.234', true, null, '请填写正确的金额！'],
  ['1e3', true, null, '请填写正确的金额！'],
])('checkYuan of "%s" (not 0: %s) answers %s', (text, notZero, yuan, shown) => {
  expect(checkYuan(text, notZero)).toBe(yuan)
  expect(message).toBe(shown)
})

test.each([
  ['0.5', true, true, undefined],
  ['10.05', true, true, undefined],
  ['012', true, true, '金额格式不对'],
  ['1.234', true, true, '金额格式不对'],
  ['12.', true, true, '金额格式不对'],
  ['', true, true, '金额不能为空'],
  [undefined, true, false, undefined],
  ['0', true, true, '金额不能为0'],
  [0, false, true, undefined],
  ['0.00', true, true, '金额不能为0'],
])('checkAmount of "%s" (not 0: %s, not empty: %s) says %s', (text, notZero, notEmpty, shown) => {
  expect(checkAmount(text, notZero, notEmpty)).toBe(shown === undefined)
  expect(message).toBe(shown)
})
