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

const take = (orientation?: number) => {
  const takePictureAsync = async () => ({ uri: 'file:///taken.jpg', exif: { Orientation: orientation } })
  return capturedFile({ takePictureAsync } as never, 90)
}

beforeEach(() => {
  Object.assign(mockPhoto, { width: 4000, height: 3000, turns: [], isReadable: true })
  jest.spyOn(files, 'size').mockResolvedValue(1)
  jest.spyOn(files, 'discard').mockClear().mockReturnValue()
})

test.each<[string, number | undefined, [number, number], number[]]>([
  ['upright', 6, [3000, 4000], []],
  ['upright, whose camera is built in the other way round', 8, [3000, 4000], []],
  ['upright, which turns photos itself', 1, [3000, 4000], []],
  ['tilted to the left', 1, [4000, 3000], [90]],
  ['tilted to the right', 3, [4000, 3000], [270]],
  ['that tells no orientation', undefined, [4000, 3000], []],
])('the photo of a phone %s stands as its screen', async (_, orientation, [width, height], turns) => {
  Object.assign(mockPhoto, { width, height })
  expect([await take(orientation), mockPhoto.turns]).toEqual(['file:///edited.jpg', turns])
})

test('a photo that cannot be turned is used as it was taken', async () => {
  mockPhoto.isReadable = false
  expect(await take(1)).toBe('file:///taken.jpg')
  expect(files.discard).not.toHaveBeenCalled()
})
