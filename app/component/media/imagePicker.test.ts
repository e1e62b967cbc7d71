import { launchImageLibraryAsync } from 'expo-image-picker'
import { files } from '../../core/native/files'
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

test('a picture has the size of its file, and not of the original in the album', async () => {
  const asset = { uri: 'file:///a.jpg', type: 'image', width: 4032, height: 3024, fileSize: 12e6 }
  jest.mocked(launchImageLibraryAsync).mockResolvedValueOnce({ assets: [asset] } as never)
  jest.spyOn(files, 'size').mockResolvedValue(3e6)
  const picked = await new Promise(done => imagePicker.showImagePicker({}, (_, items) => done(items)))
  expect(picked).toEqual([expect.objectContaining({ size: 3e6 })])
})
