import type { Favourite } from '../../core/calls/favourites'
import { videoShotImg } from '../../core/utils/mediaAddress'
import { getFileUrls, overDueByInfoStatus, shareInputsOf } from './favoriteUtils'

const favourite = (typeName: string, info?: object) => ({ typeName, info, storeImg: 'logo.png' }) as Favourite

test.each([
  ['event', { status: 1, productStatus: 1, merchantStatus: 1 }, true],
  ['event', { status: 1, productStatus: 1, merchantStatus: 3 }, false],
  ['company', { status: 1, hidden: 0 }, true],
  ['company', { status: 1, hidden: 1 }, false],
  ['news', { status: '1' }, false],
  ['news', undefined, false],
  ['other', { status: 2 }, true],
])('a favourite of %s with %j is valid: %s', (kind, info, isValid) => {
  expect(overDueByInfoStatus(favourite(kind, info))).toBe(isValid)
})

test('a post shares its last picture, else its enterprise’s', () => {
  const film = 'https://x.example/b.mp4'
  const json = JSON.stringify([
    { type: 'text', value: '你好' },
    { type: 'image', value: 'a.png' },
    { type: 'video', value: film },
    { type: 'image', value: film, image: 'c.png' },
    { type: 'web', value: { image: 'lost.png' } },
    { type: 'web', value: { value: 'https://x.example', image: 'd.png' } },
  ])
  const files = ['file.png']
  expect(getFileUrls(json, files)).toEqual(['file.png', 'a.png', videoShotImg(film), 'c.png', 'd.png'])
  expect(files).toHaveLength(1)
  const pictures = [{ json }, {}].map(info => shareInputsOf(favourite('news', info), null).imgUrl)
  expect(pictures).toEqual(['d.png', 'logo.png'])
})
