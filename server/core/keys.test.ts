import { aesDecrypt, aesEncrypt, rsaEncrypt } from '../../app/core/cipher'
import { seal, serverKey, unseal } from './keys'

test('what the client seals, the platform reads, and the other way round', () => {
  const key = 'k1k2k3k4k5k6k7k8'
  expect(unseal(rsaEncrypt('密码 pass', serverKey))).toBe('密码 pass')
  const bytes = new TextEncoder().encode(key)
  expect(aesDecrypt(seal('secret', key), bytes)).toBe('secret')
  expect(aesDecrypt(aesEncrypt('secret', bytes), bytes)).toBe('secret')
  expect(aesDecrypt(seal('secret', key), new TextEncoder().encode('another key 1234'))).toBe('')
})
