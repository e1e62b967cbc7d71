import { capturedFile } from './capturedFile'
import { files } from './files'

/** The photo as `expo-image-manipulator` reads it, turned by its EXIF data. */
const mockPhoto = { width: 0, height: 0, turns: [] as number[], isReadable: true }
jest.mock('expo-image-manipulator', () => {
  const release = () => undefined
  const saveAsync = async () => ({ uri: 'file:///edited.jpg', width: 1, height: 1 })
  const renderAsync = async () => {
    if (!mockPhoto.isReadable) throw new Error('out of memory')
    return { ...mockPhoto, saveAsync, release }
  }
  const rotate = (degrees: number) => void mockPhoto.turns.push(degrees)
  return { SaveFormat: {}, ImageManipulator: { manipulate: () => ({ renderAsync, rotate, release }) } }
})

const take = (orientation?: number, isFramed = true) => {
  const takePictureAsync = async () => ({ uri: 'file:///taken.jpg', exif: { Orientation: orientation } })
  return capturedFile({ takePictureAsync } as never, 90, isFramed)
}

beforeEach(() => {
  Object.assign(mockPhoto, { width: 4000, height: 3000, turns: [], isReadable: true })
  jest.spyOn(files, 'size').mockResolvedValue(1)
  jest.spyOn(files, 'discard').mockClear().mockReturnValue()
})

const UPRIGHT = [3000, 4000]
const LYING = [4000, 3000]
test.each<[string, number | undefined, number[], number[]]>([
  ['upright', 6, UPRIGHT, []],
  ['upright, which turns photos itself', 1, UPRIGHT, []],
  ['tilted to the left', 1, LYING, [90]],
  ['tilted to the right', 3, LYING, [270]],
  ['with its top down', 8, UPRIGHT, [180]],
  ['that tells no orientation', undefined, LYING, []],
])('the photo of a phone %s stands as the frame on its screen', async (_, orientation, size, turns) => {
  Object.assign(mockPhoto, { width: size[0], height: size[1] })
  expect([await take(orientation), mockPhoto.turns]).toEqual(['file:///edited.jpg', turns])
})

test('without a frame the photo stands as the phone was held', async () => {
  expect([await take(1, false), mockPhoto.turns]).toEqual(['file:///edited.jpg', []])
})

test('a photo that cannot be turned is used as it was taken', async () => {
  mockPhoto.isReadable = false
  expect(await take(1)).toBe('file:///taken.jpg')
  expect(files.discard).not.toHaveBeenCalled()
})
