import { launchImageLibraryAsync } from 'expo-image-picker'
import { closeDialog, dialogs } from '../../core/dialog'
import { listen } from '../../core/events'
import { files } from '../../core/native/files'
import { NO_ROOM } from '../../core/storage'
import { imagePicker, type PickerOptions } from './imagePicker'

jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn(async () => ({ assets: null })) }))

test.each<[PickerOptions, boolean | undefined, number[] | undefined]>([
  [{ isCrop: true }, true, undefined],
  [{ isCrop: true, CropW: 1920, CropH: 960 }, true, [1920, 960]],
  [{ CropW: 1920, CropH: 960 }, undefined, undefined],
  [{ isCrop: true, count: 3 }, undefined, undefined],
])("the phone's cropper for %j", async (options, crops, aspect) => {
  await new Promise(done => imagePicker.showImagePicker(options, done))
  const [asked] = jest.mocked(launchImageLibraryAsync).mock.lastCall!
  expect([asked?.allowsEditing, asked?.aspect]).toEqual([crops, aspect])
})

const RESTART = '无法打开相机或相册，请关闭应用后重新打开'
const UNREADABLE = '无法读取所选的文件，请换一个'
test.each([
  ['ERR_USER_REJECTED_PERMISSIONS', 'User rejected permissions', ['存储权限被禁止'], []],
  ['ERR_UNEXPECTED', 'unregistered launcher', [], [RESTART]],
  ['ERR_UNEXPECTED', 'write failed: ENOSPC (No space left on device)', [], [NO_ROOM]],
  ['ERR_FAILED_TO_CREATE_FILE', "Failed to create the file '/cache/a.mp4'", [], [NO_ROOM]],
  ['ERR_FAILED_TO_WRITE_FILE', "Failed to write a file 'file:///cache/a.jpeg'", [], [UNREADABLE]],
])('who cannot choose because of %s, %s, is told', async (code, message, titles, texts) => {
  const toasts: string[] = []
  const stop = listen('toast', one => toasts.push(one.message))
  jest.mocked(launchImageLibraryAsync).mockRejectedValueOnce(Object.assign(new Error(message), { code }))
  await new Promise(done => imagePicker.showImagePicker({}, done))
  expect([dialogs().map(({ title }) => title), toasts]).toEqual([titles, texts])
  dialogs().forEach(closeDialog)
  stop()
})

test('a picture has the size of its file, and not of the original in the album', async () => {
  const asset = { uri: 'file:///a.jpg', type: 'image', width: 4032, height: 3024, fileSize: 12e6 }
  jest.mocked(launchImageLibraryAsync).mockResolvedValueOnce({ assets: [asset] } as never)
  jest.spyOn(files, 'size').mockResolvedValue(3e6)
  const picked = await new Promise(done => imagePicker.showImagePicker({}, (_, items) => done(items)))
  expect(picked).toEqual([expect.objectContaining({ size: 3e6 })])
})
