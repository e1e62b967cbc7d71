import { succeeded } from './answer'
import { httpClient } from './httpClient'
import { addressProvinceCityArea } from './places'
import { d, load } from './state'
import { storage } from './storage'

const province = { name: '浙江', code: '00011', txCode: '330000' }

test('areas are written anew only when they have changed', async () => {
  const answer = jest.spyOn(httpClient, 'get')
  const write = jest.spyOn(storage, 'setItem')
  const ask = async (...areas: object[]) => {
    answer.mockResolvedValue(succeeded(areas, '', '') as never)
    await addressProvinceCityArea()
    return write.mock.calls.length
  }
  expect(await ask(province)).toBe(1)
  expect(await ask(province)).toBe(1)
  expect(await ask({ ...province, txCode: '330001' })).toBe(2)
  d.shippingAddress01 = null
  expect(Object.keys((await load('shippingAddress01'))?.txMapAddress ?? {})).toEqual(['330001'])
})
