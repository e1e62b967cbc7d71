import type { Answer } from '../call'
import { SERVICES } from '../config'
import { sendFile as send } from '../native/sendFile'
import { taken } from '../native/taken'
import { storage } from '../storage'
import { objectKey } from './objectKey'
import { type UploadResult, uploadFile, uploadFiles, uploadHttp } from './upload'

jest.mock('../native/sendFile', () => ({ sendFile: jest.fn() }))
jest.mock('../native/taken', () => ({ taken: { keep: jest.fn() } }))
const sendFile = jest.mocked(send)

const mockAwake = new Set<string>()
jest.mock('expo-keep-awake', () => ({
  activateKeepAwakeAsync: async (tag: string) => void mockAwake.add(tag),
  deactivateKeepAwake: async (tag: string) => void mockAwake.delete(tag),
}))

const CREDENTIALS = {
  accessKeyId: 'id',
  accessKeySecret: 'secret',
  securityToken: 'token',
  region: 'oss-cn-demo',
  bucket: 'bucket',
  domain: 'https://objects.example.com',
}

/** What the services answer, by the end of their path. Without a status there is no network. */
let services: Record<string, { status: number; data: unknown }>
let asked: string[]
let now = Date.now()

beforeEach(() => {
  // Later than all credentials of the test before.
  now += 10_000_000
  jest.useFakeTimers({ now, doNotFake: ['queueMicrotask', 'nextTick'] })
  services = { credentials: { status: 200, data: CREDENTIALS }, check: { status: 200, data: 1 } }
  asked = []
  jest.mocked(taken.keep).mockClear()
  sendFile.mockReset().mockResolvedValue({ status: 200, body: '' })
  global.fetch = jest.fn(async (url: string) => {
    const name = new URL(url).pathname.split('/').pop()!
    asked.push(name)
    const { status, data } = services[name]
    if (!status) throw new Error('Network request failed')
    return { status, json: async () => ({ resultCode: name, message: name, data }) } as Response
  }) as any
})
afterEach(() => jest.useRealTimers())

/** Waits for an upload, also through the pauses before its further tries. */
const ended = async <T>(upload: Promise<T>) => {
  await jest.advanceTimersByTimeAsync(10_000)
  return upload
}

const code = ({ status, resultCode, message }: Answer<unknown>) => [status, resultCode, message]

test('the key tells folder, time and ending, whoever uploads', () => {
  const now = new Date(2025, 0, 9, 8, 7, 6)
  const random = '[A-Za-z0-9]{6}'
  expect(objectKey('/data/com.x.app/a.jpg', 'merchant/sku', now)).toMatch(
    new RegExp(`^upload/merchant/sku/2025/01/09/08/07/06/${random}_${random}\\.jpg$`),
  )
  expect(objectKey('/data/com.x.app/img', '/a//', now)).toMatch(/^upload\/a\/2025\/.*\.tmp$/)
})

test('an accepted picture answers its address, and the local file is remembered for it', async () => {
  const success = jest.fn()
  const answer = await uploadFile('/cache/a.JPG', 'merchant/sku', success)
  expect(code(answer)).toEqual([200, 'aliyun.oss.upload.success', '上传成功'])
  const { oss, url, uploadPath } = answer.data as UploadResult
  expect(oss).toMatch(/^https:\/\/objects\.example\.com\/upload\/merchant\/sku\/.*\.JPG$/)
  expect([url, uploadPath, storage.getLocal(oss)]).toEqual([oss, 'merchant/sku', '/cache/a.JPG'])
  expect(success).toHaveBeenCalledTimes(1)
})

test.each([
  [
    'a refused picture',
    '/a.png',
    { check: { status: 200, data: 2 } },
    'image.upload.restrict.error',
    '图片违规，禁止上传',
  ],
  ['a check that fails', '/a.png', { check: { status: 500, data: null } }, 'upload.error', '上传错误'],
  [
    'no credentials in the answer',
    '/a.png',
    { credentials: { status: 200, data: null } },
    'aliyun.oss.upload.error',
    '上传错误',
  ],
  [
    'no answer for the credentials',
    '/a.png',
    { credentials: { status: 500, data: null } },
    'credentials',
    'credentials',
  ],
])('%s', async (_, path, answers, resultCode, message) => {
  Object.assign(services, answers)
  const failure = jest.fn()
  const answer = await ended(uploadFile(path, null, null, failure))
  expect(code(answer)).toEqual([500, resultCode, message])
  expect(failure).toHaveBeenCalledWith(500, resultCode, message, null)
})

test('a video is not checked', async () => {
  services.check.data = 2
  expect((await uploadFile('/a.mp4')).success).toBe(true)
  expect(asked).toEqual(['credentials'])
})

test('credentials serve until they are 800 seconds old, or an upload fails', async () => {
  await uploadFile('/a.mp4')
  jest.advanceTimersByTime(799_999)
  await uploadFile('/a.mp4')
  expect(asked).toHaveLength(1)
  jest.advanceTimersByTime(1)
  await uploadFile('/a.mp4')
  expect(asked).toHaveLength(2)
  sendFile.mockResolvedValueOnce({ status: 403, body: '' })
  expect((await ended(uploadFile('/a.mp4'))).success).toBe(true)
  expect(asked).toHaveLength(3)
})

test('a file whose line breaks is sent again, and the phone stays awake for it', async () => {
  const awake: number[] = []
  sendFile.mockImplementation(async () => {
    awake.push(mockAwake.size)
    if (awake.length < 3) throw new Error('Software caused connection abort')
    return { status: 200, body: '' }
  })
  expect((await ended(uploadFile('/a.mp4'))).success).toBe(true)
  expect([awake, mockAwake.size]).toEqual([[1, 1, 1], 0])
  expect(asked).toEqual(['credentials', 'credentials', 'credentials'])
})

test('a photo whose check gets no answer is checked again, and goes to the album when all tries fail', async () => {
  services.check = { status: 0, data: null }
  const first = uploadFile('/a.jpg')
  await jest.advanceTimersByTimeAsync(1000)
  services.check = { status: 200, data: 1 }
  expect((await ended(first)).success).toBe(true)
  expect([sendFile.mock.calls.length, jest.mocked(taken.keep).mock.calls]).toEqual([1, []])
  services.check = { status: 0, data: null }
  expect(code(await ended(uploadFile('/b.jpg')))).toEqual([500, 'upload.error', '上传错误'])
  expect(jest.mocked(taken.keep).mock.calls).toEqual([['/b.jpg']])
})

test('a try that stands still for a minute has failed, and one that gets on has not', async () => {
  sendFile.mockImplementation(
    (_uri, _address, { signal, onProgress }) =>
      new Promise((_, fail) => {
        signal!.addEventListener('abort', () => fail(new Error('aborted')))
        setTimeout(() => onProgress!(1, 2), 50_000)
      }),
  )
  const answer = uploadFile('/a.mp4')
  await jest.advanceTimersByTimeAsync(109_000)
  expect(sendFile).toHaveBeenCalledTimes(1)
  await jest.advanceTimersByTimeAsync(3000)
  expect(sendFile).toHaveBeenCalledTimes(2)
  await jest.advanceTimersByTimeAsync(240_000)
  expect(code(await answer)).toEqual([500, 'aliyun.oss.upload.error', '上传错误'])
})

test('several files go one after another, and the first failure ends it', async () => {
  const { data } = await uploadFiles(['/a.mp4', '/b.mov'], 'x')
  expect(data.map(({ oss }: UploadResult) => oss.slice(-4))).toEqual(['.mp4', '.mov'])
  sendFile.mockReset().mockRejectedValue(new Error('no answer'))
  expect((await ended(uploadFiles(['/a.mp4', '/b.mp4']))).success).toBe(false)
  expect(new Set(sendFile.mock.calls.map(([path]) => path))).toEqual(new Set(['/a.mp4']))
})

test.each([
  [
    'a stored file',
    { status: 200, body: '{"data":{"url":"https://a.com/a.mp4"}}' },
    200,
    'http.upload.success',
    '上传成功',
  ],
  ['no address', { status: 200, body: '{"data":{}}' }, 500, 'http.upload.error', '上传错误'],
  ['a refusal', { status: 400, body: '{"resultCode":"no","message":"不行"}' }, 400, 'no', '不行'],
])('through the services: %s', async (_, response, ...expected) => {
  sendFile.mockResolvedValue(response)
  expect(code(await uploadHttp(`${SERVICES}/remote/upload`, '/a.mp4', { from: 'test' }))).toEqual(expected)
  expect(sendFile.mock.calls[0][1]).toBe(`${SERVICES}/remote/upload?from=test`)
})
