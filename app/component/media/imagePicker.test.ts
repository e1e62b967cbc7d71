import { launchImageLibraryAsync } from 'expo-image-picker'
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
