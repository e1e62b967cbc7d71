import { succeeded } from '../../core/answer'
import { Screen } from '../../core/hooks/useScreen'
import { httpClient } from '../../core/httpClient'
import type { NewsRecord } from '../../core/types/news'
import { PostForm, type PostFormKind } from './PostForm'

const post = {
  id: '1',
  type: 'old',
  typeName: '旧',
  json: '[{"type":"text","value":"开园了"}]',
} as NewsRecord

test.each([
  ['moved to a type of which this form does not know', {}, { type: 'new', typeName: '新' }],
  ['moved, which this form does as well', { selectedType: 'other' }, { type: 'other', typeName: '另' }],
])('a post that somebody else has %s', async (_, change, sent) => {
  const moved = { ...post, type: 'new', typeName: '新' }
  jest
    .spyOn(httpClient, 'get')
    .mockImplementation(async url => succeeded(url.endsWith('/info') ? moved : [], '', '') as never)
  const send = jest.fn<ReturnType<PostFormKind['send']>, Parameters<PostFormKind['send']>>(() => null)
  const form = new PostForm(new Screen(), { title: '', submit: '', done: '', send }, { data: post })
  const types = [post, { type: 'other', typeName: '另' }]
  form.set({ types: types as never })
  form.change(change)
  await form.submit()
  expect(send.mock.lastCall?.[0]).toMatchObject({ ...sent, description: '开园了' })
})
