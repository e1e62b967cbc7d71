import AsyncStorage from '@react-native-async-storage/async-storage'
import { listen } from '../events'
import { album } from '../native/album'
import { files } from '../native/files'
import { permissions } from '../native/permissions'
import { baseName, downLoadSingleFile } from './document'
import { getAllKeys, getAllValue } from './fileRecords'
import { downLoadFileSaveCameraRoll } from './saveToAlbum'

jest.mock('../native/files', () => ({
  files: { download: jest.fn(), handOver: jest.fn(), unlink: jest.fn() },
}))
jest.mock('../native/album', () => ({ album: { save: jest.fn() } }))
jest.mock('../native/permissions', () => ({ permissions: { ask: jest.fn() } }))

const download = jest.mocked(files.download)
const toasts: string[] = []
listen('toast', ({ message }) => toasts.push(message))

beforeEach(() => {
  toasts.length = 0
  download.mockReset().mockResolvedValue({ status: 200, uri: 'file:///x' })
  jest.mocked(files.handOver).mockResolvedValue()
  jest.mocked(album.save).mockReset().mockResolvedValue()
  jest.mocked(permissions.ask).mockResolvedValue([])
})

const PICTURE = 'https://a.com/a.jpeg?x=.png'
const refuse = () => Promise.reject(new Error('refused'))

test.each([
  ['a picture', PICTURE, () => {}, 200, '成功保存至相册'],
  ['a missing picture', PICTURE, () => download.mockResolvedValue({ status: 404, uri: '' }), 404, '保存失败'],
  ['a download that breaks off', PICTURE, () => download.mockImplementation(refuse), -1, '保存失败'],
  [
    'an album that refuses',
    PICTURE,
    () => jest.mocked(album.save).mockImplementation(refuse),
    -2,
    '保存失败',
  ],
  ['a document', 'https://a.com/a.pdf', () => {}, -1, '不能保存非图片或视频格式文件到相册'],
  ['no address', '', () => {}, -1, undefined],
  ['no permission', PICTURE, () => jest.mocked(permissions.ask).mockResolvedValue(['album']), -1, undefined],
])('saving %s calls back once', async (_, address, prepare, code, message) => {
  prepare()
  const callback = jest.fn()
  await downLoadFileSaveCameraRoll(address, callback)
  expect(callback.mock.calls).toEqual([[code]])
  expect(toasts).toEqual(message ? [message] : [])
})

test('no second copy of a saved picture stays in the cache', async () => {
  jest.mocked(files.unlink).mockClear()
  await downLoadFileSaveCameraRoll(PICTURE)
  expect(files.unlink).toHaveBeenCalledWith(...download.mock.calls[0].slice(1))
})

test('the album file is named by chance and by what the address names first', async () => {
  await downLoadFileSaveCameraRoll('https://a.com/a.JPEG?x=1')
  expect(download.mock.calls[0][2]).toMatch(/^[A-Za-z0-9]{16}\.jpeg$/)
})

test.each([
  ['a.docx', 'a.docx'],
  ['../../etc/passwd', 'passwd'],
  ['..\\..\\a', 'a'],
  ['..', ''],
  ['a/', ''],
])('a file named %s stays in its folder as "%s"', (name, safe) => expect(baseName(name)).toBe(safe))

test('a document is recorded apart from what the client keeps', async () => {
  await AsyncStorage.setItem('user', 'kept')
  const callback = jest.fn()
  await expect(downLoadSingleFile('https://a.com/a', '../user', callback)).resolves.toBe(0)
  expect(callback).toHaveBeenCalledWith(200)
  expect(await getAllValue(await getAllKeys())).toEqual({ user: 'https://a.com/a' })
  expect(await AsyncStorage.getItem('user')).toBe('kept')
  download.mockResolvedValue({ status: 404, uri: '' })
  await expect(downLoadSingleFile('https://a.com/b', 'b')).rejects.toBe(404)
  await expect(downLoadSingleFile('https://a.com/b', '..')).rejects.toBe(-1)
})

test('a document opens also on a phone whose store is full', async () => {
  jest.spyOn(AsyncStorage, 'setItem').mockRejectedValueOnce(new Error('database or disk is full'))
  await expect(downLoadSingleFile('https://a.com/a', 'a.pdf')).resolves.toBe(0)
  expect(files.handOver).toHaveBeenCalledWith('file:///x', 'a.pdf')
})

test('a second tap while a document loads neither loads nor opens it again, and a later one does', async () => {
  jest.mocked(files.handOver).mockClear()
  const tap = () => downLoadSingleFile('https://a.com/a', 'a.pdf')
  await Promise.all([tap(), tap()])
  expect([download.mock.calls.length, jest.mocked(files.handOver).mock.calls.length]).toEqual([1, 1])
  await tap()
  expect(jest.mocked(files.handOver).mock.calls).toHaveLength(2)
})
