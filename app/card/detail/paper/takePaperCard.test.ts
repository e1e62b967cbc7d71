import { closeDialog, dialogs } from '../../../core/dialog'
import { listen } from '../../../core/events'
import { editPicture } from '../../../core/native/editPicture'
import { takePaperCard } from './takePaperCard'

jest.mock('../../../core/native/editPicture', () => ({ editPicture: jest.fn() }))
jest.mock('../../../core/routing/openFor', () => ({ openFor: async () => 'file:///photo.jpg' }))

/** A file is read as its own address. */
class Reader {
  result = ''
  onload = () => {}
  readAsDataURL(file: unknown) {
    this.result = `data:image/jpeg;base64,${file}`
    this.onload()
  }
}

test('of the photo of a printed card a small copy is sent', async () => {
  Object.assign(globalThis, { FileReader: Reader })
  jest.mocked(editPicture).mockImplementation(async (_, plan) => {
    const { width = 0 } = plan({ width: 4000, height: 3000 }) ?? {}
    return { uri: `file:///${width}.jpg`, width, height: 0 }
  })
  const sent: unknown[] = []
  global.fetch = jest.fn(async (address: string, options?: { body: string }) => {
    if (options) sent.push(options.body)
    return { status: 500, json: async () => ({}), blob: async () => address }
  }) as never
  const ended = new Promise(done => listen('toast', done))
  takePaperCard()
  const [dialog] = dialogs()
  closeDialog(dialog)
  dialog.buttons.find(({ label }) => label === '拍照')!.onPress!()
  await ended
  expect(sent).toEqual([expect.stringContaining('1280.jpg')])
})
