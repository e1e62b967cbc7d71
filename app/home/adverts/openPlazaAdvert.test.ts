import { listen } from '../../core/events'
import { d } from '../../core/state'
import { openPlazaAdvert } from './openPlazaAdvert'

const opened: [string | undefined, unknown][] = []
listen('NavView', ({ name, options }) => opened.push([name, options]))

const goods = { eventCode: 'E1', typeCode: 'original' }

test.each([
  [
    'a web page',
    { pageType: 'web', pageUrl: 'https://a.com' },
    ['HtmlContent', { content: { title: 'T', url: 'https://a.com' } }],
  ],
  ['goods', { pageUrl: 'productDetail', pageParam: JSON.stringify(goods) }, ['MerchantProduct', goods]],
  ['goods without a play type', { pageUrl: 'productDetail', pageParam: '{"eventCode":"E1"}' }, undefined],
  ['goods without JSON', { pageUrl: 'productDetail', pageParam: 'E1' }, undefined],
  ['the supply plaza, for a guest', { pageUrl: 'sourcePlaza' }, ['Login', undefined]],
  ['another screen', { pageUrl: 'merchant' }, undefined],
  ['nothing', { pageUrl: '' }, undefined],
])('an advert for %s', (_, advert, expected) => {
  d.user = null
  opened.length = 0
  openPlazaAdvert({ pageType: 'app', title: 'T', ...advert } as any)
  expect(opened[0]).toEqual(expected)
})
