import { addressOf } from './platformAddress'

test.each([
  ['http://192.168.1.20:8600', 'http://192.168.1.20:8600', 'ws://192.168.1.20:9091/'],
  ['https://shop.example/', 'https://shop.example', 'wss://shop.example:9091/'],
])('pushes and pages follow the platform to %s', (host, origin, push) => {
  expect(addressOf(host)).toEqual({ origin, push, pages: origin })
})
