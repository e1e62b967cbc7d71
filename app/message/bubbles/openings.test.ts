import { Linking } from 'react-native'
import { succeeded } from '../../core/answer'
import { PAGES } from '../../core/config'
import { listen } from '../../core/events'
import { httpClient } from '../../core/httpClient'
import type { NavView } from '../../core/types/navigation'
import { shareMessageBody } from '../shareMessage'
import {
  openEnterprise,
  openGoods,
  openLesson,
  openLinkIn,
  openLive,
  openPost,
  openSharedLink,
} from './openings'

const room = { merchantCode: 'M1', merchantUserId: '2' }

test.each([
  [{ type: 'shopProduct', data: { code: 'E1' } }, openGoods, { userCode: 'U7' }],
  [{ type: 'merchant', data: { code: 'M1' } }, openEnterprise, { userCode: 'U7' }],
  [{ type: 'dynamic', data: { id: '3', userCode: 'U2' } }, openPost, { userCode: 'U7' }],
  [
    { type: 'pullLive', data: { ...room, channelCode: 'M2' }, extraData: room, clerkCode: 'U5' },
    openLive,
    { data: { userCode: 'U7' }, shareData: { clerk_code: 'U5', channelCode: 'M2' } },
  ],
])('what was shared in a chat opens with its sharer: %j', async (share, open, options) => {
  global.fetch = jest.fn(async () => ({
    status: 200,
    json: async () => ({ status: 200, data: null }),
  })) as any
  const opened = new Promise<NavView>(done => listen('NavView', done))
  open(shareMessageBody({ ...share, userCode: 'U7' }))
  expect((await opened).options).toMatchObject(options)
})

test('a live room opens under the enterprise of its owner, whichever the message names', async () => {
  jest.spyOn(httpClient, 'get').mockResolvedValueOnce(succeeded({ merchantCode: 'M2' }, '', '') as never)
  const opened = new Promise<NavView>(done => listen('NavView', done))
  openLive(room)
  expect((await opened).options).toMatchObject({ userId: '2', code: 'M2', data: { merchantCode: 'M2' } })
})

const FOREIGN = 'https://shop.example/pay'

test.each([
  ['a link in a text', openLinkIn, `看这里 ${FOREIGN} 很好`, FOREIGN],
  ['one that is not encrypted', openLinkIn, '或 http://a.com/x，都行', 'http://a.com/x'],
  ['a shared link', openSharedLink, { url: FOREIGN, title: '安全中心' }, FOREIGN],
  ['a lesson', openLesson, { id: '1', jumpUrl: FOREIGN, title: '安全中心' }, FOREIGN],
])('%s that leads to a stranger opens in the phone’s browser', async (_, open, content, url) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockRejectedValueOnce(new Error('no browser'))
  const told = new Promise(done => listen('toast', done))
  open(content as never)
  expect(openURL).toHaveBeenCalledWith(url)
  expect(await told).toMatchObject({ message: '无法打开链接' })
})

test.each([
  ['a link to an own page', openSharedLink, { url: `${PAGES}/about.html` }, 'HtmlContent'],
  ['a lesson of the platform', openLesson, { id: '1' }, 'MineLearningHtml'],
])('%s opens in the client', async (_, open, content, name) => {
  const opened = new Promise<NavView>(done => listen('NavView', done))
  open({ ...content, title: '安全中心' })
  expect(await opened).toMatchObject({ name, options: { content: { title: '安全中心' } } })
})
