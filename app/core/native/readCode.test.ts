import { scanFromURLAsync } from 'expo-camera'
import { readCode } from './readCode'

jest.mock('expo-camera', () => ({ scanFromURLAsync: jest.fn() }))

test.each([
  [256, 'QR_CODE'],
  [32, 'EAN13'],
])('a code in a picture has the kind %i: %s', async (type, name) => {
  jest.mocked(scanFromURLAsync).mockResolvedValue([{ data: '690', type }] as never)
  expect(await readCode('file:///a.jpg')).toEqual({ data: '690', type: name })
})
