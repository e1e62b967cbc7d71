import { closeDialog, dialogs } from '../../core/dialog'
import { listen } from '../../core/events'
import { permissions } from '../../core/native/permissions'
import { pictures } from '../../core/native/pictures'
import type { PickedMedia } from '../../core/native/types'
import { isUploading } from '../../core/runningUploads'
import { type MediaOrder, pickAndUpload } from './pickAndUpload'

jest.mock('../../core/native/pictures', () => ({ pictures: { choose: jest.fn(), take: jest.fn() } }))

const photo = (uri: string, width = 900): PickedMedia => ({ uri, width, height: 900, size: 1000 })
const video = (uri: string, duration: number): PickedMedia => ({
  uri,
  width: 1,
  height: 1,
  size: 1,
  duration,
})

const toasts: string[] = []
listen('toast', ({ message }) => toasts.push(message))
const uploads = jest.fn((paths: string[], _folder, success) => {
  success(
    200,
    '',
    '',
    paths.map(path => ({ oss: '', url: `https://a.com${path}` })),
  )
})
const prepared = jest.fn()

beforeEach(() => {
  toasts.length = 0
  uploads.mockClear()
  prepared.mockClear()
  global.fetch = jest.fn(async (url: string) => {
    prepared(new URL(url).searchParams.get('url'))
    return { status: 200, json: async () => ({}) }
  }) as any
})

/** Answers the dialog that is open, as its host does. */
const press = (label: string) => {
  const [dialog] = dialogs()
  closeDialog(dialog)
  dialog.buttons.find(button => button.label === label)!.onPress?.()
}

const upload = (files: PickedMedia[], order: object = {}) => {
  jest.mocked(pictures.choose).mockImplementation(async ({ onChosen }) => {
    onChosen!()
    return files
  })
  const result = pickAndUpload({ count: 9, uploads, ...order })
  press('从手机相册选择')
  return result
}

test('the addresses come with the local files, and each video is prepared for playing', async () => {
  const files = [photo('/a.jpg'), video('/b.mp4', 9000), { ...photo('/c.pdf', 1) }]
  const { addresses, paths } = (await upload(files))!
  expect(addresses).toEqual(['https://a.com/a.jpg', 'https://a.com/b.mp4', 'https://a.com/c.pdf'])
  expect(paths).toEqual(['/a.jpg', '/b.mp4', '/c.pdf'])
  expect(prepared.mock.calls).toEqual([['https://a.com/b.mp4']])
})

test('the first refused video ends the look through the files', async () => {
  await upload([photo('/a.jpg'), video('/b.mp4', 3000), photo('/c.jpg')])
  expect(uploads.mock.calls[0][0]).toEqual(['/a.jpg'])
  expect(toasts).toEqual(['视频长度需大于5秒'])
})

test('refused pictures are named in a notice, and the rest uploads', async () => {
  await upload([photo('/a.jpg', 100), photo('/b.jpg')])
  expect(uploads.mock.calls[0][0]).toEqual(['/b.jpg'])
  expect(dialogs()[0].description).toBe('您有1张图片像素宽度小于500，已取消上传该图片，请修改后重新上传!')
  press('确定')
})

test.each([
  ['图片违规，禁止上传', '图片违规，禁止上传'],
  ['', '编辑错误'],
])('a failure with the message "%s" shows "%s"', async (message, shown) => {
  const refuse: MediaOrder['uploads'] = (_paths, _folder, _success, failure) =>
    failure(500, '', message, null)
  expect(await upload([photo('/a.jpg')], { uploads: refuse })).toBeNull()
  expect(toasts).toEqual([shown])
})

test('without the permission for the camera, the album still opens', async () => {
  jest.spyOn(permissions, 'ask').mockResolvedValue(['camera'])
  jest.mocked(pictures.choose).mockResolvedValue([photo('/a.jpg')])
  const result = pickAndUpload({ mediaType: 'image', count: 2, uploads })
  press('拍照')
  await new Promise(setImmediate)
  expect(dialogs()[0].title).toBe('相机权限被禁止')
  press('取消')
  expect((await result)!.paths).toEqual(['/a.jpg'])
  expect(pictures.take).not.toHaveBeenCalled()
})

test('leaving without a choice uploads nothing, says nothing, and lets the form go on', async () => {
  expect(await upload([])).toBeNull()
  expect([uploads.mock.calls, toasts, isUploading()]).toEqual([[], [], false])
})

/** An uploader that fails for the paths that `failures` names. */
const uploadBut =
  (failures: Record<string, [code: string, message: string]>): MediaOrder['upload'] =>
  (path, _folder, success, failure) =>
    failures[path]
      ? failure(500, ...failures[path], null)
      : success(200, '', '', { oss: '', url: `https://a.com${path}`, size: 0, uploadPath: '' })

test.each([
  [
    'one that is refused',
    { '/b.jpg': ['refused', '图片违规，禁止上传'] },
    ['/a.jpg', '/c.jpg'],
    '1个文件未能上传：图片违规，禁止上传',
  ],
  [
    'a network that is gone',
    { '/b.jpg': ['http.error', '网络请求失败'] },
    ['/a.jpg'],
    '2个文件未能上传：网络请求失败',
  ],
] as const)('%s keeps what has been uploaded', async (_, failures, kept, told) => {
  const files = ['/a.jpg', '/b.jpg', '/c.jpg'].map(uri => photo(uri))
  const uploaded = await upload(files, { uploads: undefined, upload: uploadBut(failures as any) })
  expect([uploaded!.paths, toasts]).toEqual([kept, [told]])
})

test('the form waits from the choice on, and not for somebody who still chooses', async () => {
  let choose = (_files: PickedMedia[] | null) => {}
  jest.mocked(pictures.choose).mockImplementation(async ({ onChosen }) => {
    const files = await new Promise<PickedMedia[] | null>(done => {
      choose = done
    })
    if (files) onChosen!()
    return files
  })
  const seen: boolean[] = []
  const look = async () => {
    await new Promise(setImmediate)
    seen.push(isUploading())
  }
  let answer = () => {}
  const slow: MediaOrder['upload'] = (path, _folder, success) => {
    answer = () => success(200, '', '', { oss: '', url: path, size: 0, uploadPath: '' })
  }
  const result = pickAndUpload({ upload: slow })
  press('从手机相册选择')
  await look()
  choose([photo('/a.jpg')])
  await look()
  answer()
  await result
  await look()
  expect(seen).toEqual([false, true, false])
})
