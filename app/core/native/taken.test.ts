import { waitFor } from '@testing-library/react-native'
import { launchCameraAsync } from 'expo-image-picker'
import { rescueLostPhotos } from '../../shell/lostPhotos'
import { listen } from '../events'
import { album } from './album'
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
  }
  class Directory {
    exists = true
    list = () => mockFolder
  }
  return { File, Directory, Paths: { cache: {} } }
})

const camera = jest.mocked(launchCameraAsync)
const save = jest.mocked(album.save)
const saved = () => save.mock.calls.map(([uri]) => uri)
const take = (...kinds: ('images' | 'videos')[]) => pictures.take({ kinds, count: 1, quality: 100 })
const answer = (type: string, uri: string) =>
  camera.mockResolvedValue({ canceled: false, assets: [{ uri, type, width: 1, height: 1 }] } as never)

beforeEach(() => {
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

test('a camera that has answered leaves nothing to rescue', async () => {
  const { File } = jest.requireMock('expo-file-system')
  camera.mockResolvedValue({ canceled: true, assets: null })
  await take('images')
  mockFolder.push(new File('copy', 9, Date.now()))
  expect([await taken.rescue(), saved()]).toEqual([false, []])
})
