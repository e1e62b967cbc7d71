import { failed, succeeded } from '../../core/answer'
import { Screen } from '../../core/hooks/useScreen'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import { couponOf, Recharge } from './Recharge'

const coupon = { code: 'C1', recommendUse: 1 }

test.each([
  ['lost once', failed(500, 'http.error', ''), false, 'C1'],
  ['refused', failed(400, 'coupon.error', ''), true, undefined],
  ['there', succeeded([coupon], '', ''), true, 'C1'],
])('a charge waits for the coupon that adds to it: its answer is %s', async (_, first, isKnown, code) => {
  d.user = { id: '1' } as never
  const asked = jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded([coupon], '', '') as never)
  asked.mockClear().mockResolvedValueOnce(first as never)
  const recharge = new Recharge({ latest: async answer => answer } as Screen, 'M1')
  expect(await recharge.ensureCoupon()).toBe(isKnown)
  expect(await recharge.ensureCoupon()).toBe(true)
  expect(couponOf(recharge.state)?.code).toBe(code)
  expect(asked).toHaveBeenCalledTimes(isKnown ? 1 : 2)
})

test('the keyboard that closes after the tap on the button does not take its answer away', async () => {
  d.user = { id: '1' } as never
  d.scenes = [{ key: 'k' } as never]
  const asked = jest.spyOn(httpClient, 'get').mockReturnValue(new Promise(() => {}))
  asked.mockResolvedValueOnce(succeeded([coupon], '', '') as never)
  const recharge = new Recharge(new Screen('k'), 'M1')
  const isKnown = recharge.ensureCoupon()
  recharge.finishTyping()
  expect(await isKnown).toBe(true)
})

test('a late recommendation does not replace what the member has chosen himself', async () => {
  d.user = { id: '1' } as never
  let recommend = () => {}
  jest.spyOn(httpClient, 'get').mockReturnValueOnce(
    new Promise(answer => {
      recommend = () => answer(succeeded([coupon], '', '') as never)
    }),
  )
  const recharge = new Recharge({ latest: async answer => answer } as Screen, 'M1')
  const asked = recharge.recommendCoupon()
  recharge.chooseCoupon(undefined, 5000)
  recommend()
  await asked
  expect(couponOf(recharge.state)).toBeNull()
})
