import { launchImageLibraryAsync } from 'expo-image-picker'
import { listen } from '../events'
import { UPLOADING } from '../runningUploads'
import { files } from './files'
import { pictures } from './pictures'
import type { PickOrder } from './types'

jest.mock('expo-image-picker', () => ({ launchImageLibraryAsync: jest.fn() }))
jest.mock('./files', () => ({ files: { size: async () => 1000, discard: jest.fn() } }))

/** The decoded pictures that nobody has released yet, the most there were at a time, and the saved forms. */
const mockMemory = { held: 0, most: 0, saved: [] as string[] }
jest.mock('expo-image-manipulator', () => {
  const hold = (member: object) => {
    mockMemory.most = Math.max(mockMemory.most, ++mockMemory.held)
    return { ...member, release: () => void mockMemory.held-- }
  }
  const saveAsync = async ({ format }: { format: string }) => {
    mockMemory.saved.push(format)
    return { uri: `file:///edited.${format}`, width: 1, height: 1 }
  }
  return {
    SaveFormat: { PNG: 'png', JPEG: 'jpeg', WEBP: 'webp' },
    ImageManipulator: {
      manipulate: () =>
        hold({
          crop() {},
          resize() {},
          renderAsync: async () => hold({ width: 8160, height: 6120, saveAsync }),
        }),
    },
  }
})

const choose = (assets: object[], order: Partial<PickOrder> = {}) => {
  mockMemory.saved = []
  jest.mocked(files.discard).mockClear()
  jest.mocked(launchImageLibraryAsync).mockResolvedValue({ canceled: false, assets } as never)
  return pictures.choose({ kinds: ['images'], count: 9, quality: 90, ...order })
}

const photo = (form: string, side = 900) => ({
  uri: `file:///a.${form}`,
  type: 'image',
  width: side,
  height: side,
  mimeType: `image/${form}`,
})

test('who taps on a second field while a film is copied for the first is told why no album opens', async () => {
  const told: string[] = []
  const stop = listen('toast', ({ message }) => told.push(message))
  const left = { canceled: true, assets: null } as const
  let copied = (_: typeof left) => {}
  const order: PickOrder = { kinds: ['videos'], count: 1, quality: 90 }
  jest.mocked(launchImageLibraryAsync).mockReturnValueOnce(new Promise(done => (copied = done)))
  const first = pictures.choose(order)
  jest.mocked(launchImageLibraryAsync).mockResolvedValue(left)
  await pictures.choose(order)
  copied(left)
  await first
  await pictures.choose(order)
  stop()
  expect(told).toEqual([UPLOADING])
})

test('a form waits for a video that the picker still copies', async () => {
  const onChosen = jest.fn()
  jest.mocked(launchImageLibraryAsync).mockReturnValue(new Promise(() => {}))
  pictures.choose({ kinds: ['videos'], count: 1, quality: 90, onChosen })
  expect(onChosen).toHaveBeenCalledTimes(1)
})

test('large photos are decoded one after another, and released', async () => {
  await choose(Array.from({ length: 9 }, () => photo('jpeg', 6120)))
  const one = mockMemory.most
  expect([mockMemory.held, mockMemory.saved.length, one]).toEqual([0, 9, 3])
  expect(files.discard).toHaveBeenCalledTimes(9)
})

test.each<[string, Partial<PickOrder>, string | undefined]>([
  ['jpeg', {}, 'jpeg'],
  ['heic', { quality: 100 }, 'jpeg'],
  ['jpeg', { quality: 100 }, undefined],
  ['gif', {}, 'png'],
  ['png', {}, undefined],
  ['webp', {}, undefined],
  ['webp', { frame: { width: 500, height: 500 } }, 'webp'],
])('a %s, picked with %j, is packed as %s, which keeps what is transparent', async (form, order, packed) => {
  const picked = await choose([photo(form)], order)
  expect(mockMemory.saved).toEqual(packed ? [packed] : [])
  expect(picked![0].uri).toBe(packed ? `file:///edited.${packed}` : `file:///a.${form}`)
  expect(jest.mocked(launchImageLibraryAsync).mock.lastCall![0]).toMatchObject({ quality: 1 })
})
