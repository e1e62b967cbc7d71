import { closeDialog, dialogs } from '../../../core/dialog'
import { listen } from '../../../core/events'
import { editPicture } from '../../../core/native/editPicture'
import { files } from '../../../core/native/files'
import { takePaperCard } from './takePaperCard'

jest.mock('../../../core/native/editPicture', () => ({ editPicture: jest.fn() }))
jest.mock('../../../core/routing/openFor', () => ({ openFor: async () => 'file:///photo.jpg' }))

test('of the photo of a printed card a small copy is sent', async () => {
  // A file is read as its own address.
  jest.spyOn(files, 'read').mockImplementation(async uri => uri)
  jest.mocked(editPicture).mockImplementation(async (_, plan) => {
    const { width = 0 } = plan({ width: 4000, height: 3000 }) ?? {}
    return { uri: `file:///${width}.jpg`, width, height: 0 }
  })
  const sent: unknown[] = []
  global.fetch = jest.fn(async (_: string, options?: { body: string }) => {
    if (options) sent.push(options.body)
    return { status: 500, json: async () => ({}) }
  }) as never
  const ended = new Promise(done => listen('toast', done))
  takePaperCard()
  const [dialog] = dialogs()
  closeDialog(dialog)
  dialog.buttons.find(({ label }) => label === '拍照')!.onPress!()
  await ended
  expect(sent).toEqual([expect.stringContaining('1280.jpg')])
})
