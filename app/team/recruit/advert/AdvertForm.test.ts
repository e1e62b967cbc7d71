import { succeeded } from '../../../core/answer'
import { Screen } from '../../../core/hooks/useScreen'
import { httpClient } from '../../../core/httpClient'
import { AdvertForm } from './AdvertForm'

test('a new text leaves the picture that another phone has published meanwhile', async () => {
  const showing = (value: string) => JSON.stringify([{ type: 'image', value }])
  const stored = { id: '7', description: '旧文字', jsonUrl: showing('old.jpg') }
  jest
    .spyOn(httpClient, 'get')
    .mockImplementation((async (path: string) =>
      succeeded(path.endsWith('byMerchant') ? [stored] : { name: '青禾' }, '', '')) as never)
  const post = jest.spyOn(httpClient, 'post').mockResolvedValue(succeeded(null, '', '') as never)
  const form = new AdvertForm(new Screen())
  form.load()
  await new Promise(setImmediate)
  expect(form.state).toMatchObject({ text: '旧文字', picture: 'old.jpg' })
  stored.jsonUrl = showing('new.jpg')
  form.set({ text: '新文字' })
  expect(await form.publish()).toBe(true)
  expect(post.mock.lastCall?.[1]).toMatchObject({ id: '7', description: '新文字', fileUrls: '["new.jpg"]' })
})
