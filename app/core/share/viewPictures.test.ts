import { album } from '../native/album'
import { saveView } from './viewPictures'

jest.mock('../permissionPrompt', () => ({ testStoragePermissions: async () => true }))
jest.mock('../native/album', () => ({ album: { save: jest.fn(async () => {}) } }))
jest.mock('../native/files', () => ({ files: { discard() {} } }))

test('an impatient second tap does not save a poster twice', async () => {
  let show = (_file: string) => {}
  const capture = () =>
    new Promise<string>(done => {
      show = done
    })
  const poster = { current: { capture } }
  const taps = [saveView(poster), saveView(poster)]
  await new Promise(setImmediate)
  show('file:///poster.jpg')
  await Promise.all(taps)
  expect(album.save).toHaveBeenCalledTimes(1)
})
