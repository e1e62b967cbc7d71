import { album } from '../native/album'
import type { Capturable } from '../native/types'
import { wechat } from '../native/wechat'
import { saveView, sendView } from './viewPictures'

jest.mock('../permissionPrompt', () => ({ testStoragePermissions: async () => true }))
jest.mock('../native/album', () => ({ album: { save: jest.fn(async () => {}) } }))
jest.mock('../native/files', () => ({ files: { discard() {} } }))
jest.mock('../reachWechat', () => ({ reachWechat: async () => true }))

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

test.each([
  ['sent to WeChat', 1],
  ['kept from WeChat once the user has closed it', 0],
])('a poster is %s', async (_, times) => {
  const send = jest.spyOn(wechat, 'shareToSession').mockResolvedValue({ errCode: 0 })
  send.mockClear()
  const poster: { current: Capturable | null } = { current: { capture: async () => 'file:///poster.jpg' } }
  const sending = sendView('session', poster)
  if (!times) poster.current = null
  await sending
  expect(send).toHaveBeenCalledTimes(times)
})
