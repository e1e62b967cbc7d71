import { readWords, withWordFirst, withWordLast } from './searchWords'
import { storage } from './storage'

test.each([
  [withWordLast, 'B', 'ABC'],
  [withWordLast, 'b', 'ABCb'],
  [withWordLast, '', 'ABC'],
  [withWordFirst, 'B', 'BAC'],
  [withWordFirst, 'D', 'DABC'],
])('%p with %p', (add, word, after) => expect(add([...'ABC'], word)).toEqual([...after]))

test.each(['{', '{"a":1}', '[1]'])('the stored text %s is no history', async text => {
  await new Promise(resolve => storage.setItem('words', text, resolve))
  expect(await readWords('words')).toEqual([])
})
