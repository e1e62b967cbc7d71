import { Linking } from 'react-native'
import { openLiveFile } from '../../liveplay/files/openLiveFile'
import { newsItemOpenView, openPostLink } from '../../merchantNews/newItem/openNews'
import { openFile } from '../../pages/mainMine/library/openFile'
import { FILE_TYPE } from '../calls/library'
import { PAGES } from '../config'
import { dialogs } from '../dialog'
import { listen } from '../events'
import type { NewsRecord } from '../types/news'

const file = (url: string, typeId: string = FILE_TYPE.link) => ({
  id: 1,
  title: '全景',
  fileSize: 1,
  modifiedTime: 0,
  typeId,
  url,
})

/** What an enterprise may add to its posts, its library and its live room. */
const ADDED: [string, (url: string) => void][] = [
  ['a link in a post', openPostLink],
  [
    'a post that stands for a page',
    url => newsItemOpenView({ action: 'h5', params: JSON.stringify({ url }) } as NewsRecord),
  ],
  ['a file', url => openFile(file(url))],
  ['a file in a live room', url => openLiveFile(file(url), () => {})],
]

const opened: (string | undefined)[] = []
const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
beforeEach(() => {
  opened.length = 0
  openURL.mockClear()
})
listen('NavView', ({ name }) => void opened.push(name))

test.each(ADDED)(
  '%s opens in the client if it is the platform’s, and else in the phone’s browser',
  (_, open) => {
    open(`${PAGES}/pages/about.html`)
    expect([opened, openURL.mock.calls]).toEqual([['HtmlContent'], []])
    open('https://shop.example/films')
    // In a live room a question comes first.
    dialogs()[0]?.buttons?.at(-1)?.onPress?.()
    expect([opened, openURL.mock.calls]).toEqual([['HtmlContent'], [['https://shop.example/films']]])
  },
)

test('a document opens in the client, wherever it is stored', () => {
  openFile(file('https://store.example/a.pdf', FILE_TYPE.document))
  expect([opened, openURL.mock.calls]).toEqual([['HtmlContent'], []])
})
