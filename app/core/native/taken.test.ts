import { waitFor } from '@testing-library/react-native'
import { launchCameraAsync } from 'expo-image-picker'
import { imagePicker } from '../../component/media/imagePicker'
import { rescueLostPhotos } from '../../shell/lostPhotos'
import { closeDialog, dialogs } from '../dialog'
import { listen } from '../events'
import { DAY } from '../utils/dates'
import { album } from './album'
import { files } from './files'
import { pictures } from './pictures'
import { taken } from './taken'

jest.mock('expo-image-picker', () => ({ launchCameraAsync: jest.fn() }))
jest.mock('./album', () => ({ album: { save: jest.fn() } }))
jest.mock('./permissions', () => ({ permissions: { ask: async () => [] } }))

/** What lies in the folder of the camera. */
const mockFolder: object[] = []
jest.mock('expo-file-system', () => {
  class File {
    constructor(...[uri, size, modificationTime]: unknown[]) {
      Object.assign(this, { uri, size, modificationTime })
    }
    delete() {
      mockFolder.splice(mockFolder.indexOf(this), 1)
    }
  }
  class Directory {
    exists = true
    list = () => [...mockFolder]
  }
  const Paths = {
    cache: {},
    get availableDiskSpace() {
      return mockFreeSpace()
    },
  }
  return { File, Directory, Paths }
})
const mockFreeSpace = jest.fn(() => 9e9)

const camera = jest.mocked(launchCameraAsync)
const save = jest.mocked(album.save)
const saved = () => save.mock.calls.map(([uri]) => uri)
const take = (...kinds: ('images' | 'videos')[]) => pictures.take({ kinds, count: 1, quality: 100 })
const answer = (type: string, uri: string) =>
  camera.mockResolvedValue({ canceled: false, assets: [{ uri, type, width: 1, height: 1 }] } as never)

beforeEach(() => {
  mockFolder.length = 0
  camera.mockReset()
  save.mockReset().mockResolvedValue()
})

test('a film goes to the album at once, and a photo when it could not be uploaded', async () => {
  answer('video', 'file:///film.mp4')
  await take('videos')
  answer('image', 'file:///photo.jpeg')
  await take('images')
  await waitFor(() => expect(saved()).toEqual(['file:///film.mp4']))
  for (const uri of ['film.mp4', 'photo.jpeg', 'photo.jpeg', 'chosen.jpeg'])
    await taken.keep(`file:///${uri}`)
  expect(saved()).toEqual(['file:///film.mp4', 'file:///photo.jpeg'])
})

test('a film that did not fit leaves no half copy behind', async () => {
  const { File } = jest.requireMock('expo-file-system')
  const discard = jest.spyOn(files, 'discard').mockReturnValue()
  mockFolder.push(new File('chosen before', 9, Date.now() - 60_000))
  camera.mockImplementation(async () => {
    mockFolder.push(new File('half', 9, Date.now()))
    throw new Error('write failed: ENOSPC (No space left on device)')
  })
  await expect(take('videos')).rejects.toThrow('ENOSPC')
  expect(discard.mock.calls).toEqual([['half']])
})

test('what the camera took while Android ended the client goes to the album at the next start, once', async () => {
  const { File } = jest.requireMock('expo-file-system')
  camera.mockReturnValue(new Promise(() => {}))
  take('images')
  await waitFor(() => expect(camera).toHaveBeenCalled())
  const now = Date.now()
  mockFolder.push(new File('old', 9, now - 60_000), new File('taken', 9, now), new File('unused', 0, now))
  const told = jest.fn()
  listen('toast', told)
  await rescueLostPhotos()
  await rescueLostPhotos()
  expect([saved(), told.mock.calls.length]).toEqual([['taken'], 1])
})

test('a start deletes copies of pictures and films that are older than a week', async () => {
  const { File } = jest.requireMock('expo-file-system')
  const now = Date.now()
  mockFolder.push(new File('film', 9, now - 8 * DAY), new File('fresh', 9, now - 6 * DAY))
  await rescueLostPhotos()
  expect(mockFolder).toMatchObject([{ uri: 'fresh' }])
})

test('a camera that has answered leaves nothing to rescue', async () => {
  const { File } = jest.requireMock('expo-file-system')
  camera.mockResolvedValue({ canceled: true, assets: null })
  await take('images')
  mockFolder.push(new File('copy', 9, Date.now()))
  expect([await taken.rescue(), saved()]).toEqual([false, []])
})

test.each<[string, () => number, boolean]>([
  ['a nearly full phone', () => 100e6, true],
  ['an empty phone', () => 9e9, false],
  ['a phone that does not know', () => 0, false],
  [
    'a phone that does not tell',
    () => {
      throw new Error('no such folder')
    },
    false,
  ],
])(
  'who films with %s gets the camera, after a warning if the film may be lost',
  async (_, free, isWarned) => {
    mockFreeSpace.mockImplementation(free)
    camera.mockResolvedValue({ canceled: true, assets: null })
    const press = async (label: string) => {
      await waitFor(() => expect(dialogs()).toHaveLength(1))
      const [dialog] = dialogs()
      closeDialog(dialog)
      dialog.buttons.find(button => button.label === label)?.onPress?.()
    }
    const answered = new Promise(done => imagePicker.showVideoPicker({ isCamera: true }, done))
    await press('拍视频')
    if (isWarned) await press('继续拍摄')
    await answered
    expect(camera).toHaveBeenCalledTimes(1)
  },
)
