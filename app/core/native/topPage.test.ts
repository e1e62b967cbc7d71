import { topPage } from './topPage'

const PAGE = 'https://pages.example.com/article?id=1'
const { script, read } = topPage('word')

/** What a web view hears when a page speaks in whose window the script has run, and run again. */
const heardFrom = (view: object) => {
  const heard: string[] = []
  const page = { ReactNativeWebView: { ...view, postMessage: (text: string) => heard.push(text) } }
  const run = new Function('window', script)
  run(page)
  run(page)
  page.ReactNativeWebView.postMessage('{"id":1}')
  return heard[0]
}

test('an older web view hears the top page, and no origin from the frames inside it', () => {
  expect(read(heardFrom({}), PAGE)).toEqual({ text: '{"id":1}', origin: PAGE })
  expect(read('{"id":1}', PAGE)).toEqual({ text: '{"id":1}', origin: '' })
})

test('a web view that tells origins is believed', () => {
  const sender = 'https://frame.example.com'
  expect(read(heardFrom({ addEventListener() {} }), sender)).toEqual({ text: '{"id":1}', origin: sender })
})
