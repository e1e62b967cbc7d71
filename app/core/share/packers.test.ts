import { wxMinIdTLYJ } from '../appConstants'
import { d } from '../state'
import type { ShareSubject } from '../types/share'
import { packParamsByClerkShop } from './packParamsByClerkShop'
import { packParamsByFriend } from './packParamsByFriend'
import { packParamsByNavPoster } from './packParamsByNavPoster'
import { packParamsByPyQ } from './packParamsByPyQ'

const byFriend = (props: ShareSubject) =>
  packParamsByFriend({ props, clerk_code: 'U2', wxMinId: 'gh', path: 'pages/a' })

const byLink = (props: ShareSubject) =>
  packParamsByPyQ({ props, clerkCode: 'U2', wxMinId: 'gh', shareQrigin: 'h5', wxRouter: '' })

const poster = (props: ShareSubject) =>
  packParamsByNavPoster({ props: { ...props, clerk_code: 'U2', higherLevelCode: 'U1', wxMinId: 'gh' } })

afterEach(() => {
  d.user = null
})

test('goods name the enterprise of a sharer who has one, else the seller', () => {
  const goods: ShareSubject = { type: 'shopProduct', eventCode: 'E1', merchantCode: 'M1' }
  expect([byFriend(goods).merchantCode, byLink(goods)?.merchantCode]).toEqual(['M1', 'M1'])
  d.user = { id: '7', merchantCode: 'M9' } as any
  expect([byFriend(goods).merchantCode, byLink(goods)?.merchantCode]).toEqual(['M9', 'M9'])
})

test('a card credits its holder, and names its phone cover only when it has one', () => {
  const card = (cover: number): ShareSubject => ({
    type: 'clerk',
    extraData: { id: '70', userCode: 'U5', codeString: 'M1', cover },
  })
  expect(byFriend(card(0))).toMatchObject({ workerId: '70', clerkCode: 'U5', merchantCode: 'M1' })
  expect(byFriend(card(0))).not.toHaveProperty('cover')
  expect(byFriend(card(1)).cover).toBe('phone')
  expect(byLink(card(1))).toMatchObject({ cardId: '70', clerkCode: 'U5', sharePath: 'cardsIndex' })
})

test('the shop of a card takes the user name of the mini program for its application', () => {
  const shop = packParamsByClerkShop({ props: { id: '70', userCode: 'U5', codeString: 'M1' }, wxMinId: 'gh' })
  expect(shop).toMatchObject({ workerId: '70', clerk_code: 'U5', merchantCode: 'M1', wxAppId: wxMinIdTLYJ })
})

test('fields of a temporary card do not replace where it opens', () => {
  const card = byFriend({ type: 'temporaryClerk', data: { name: '云朵', path: 'x', key: 'tempCardDetail' } })
  expect(card).toMatchObject({ name: '云朵', path: 'pages/a', key: 'tempCardDetail' })
})

test.each([
  ['learning_voice', 'voice'],
  ['learning_href', 'href'],
] as const)('%s is an item of the kind %s', (type, kind) => {
  expect(byFriend({ type, data: { id: 3 } })).toMatchObject({ type: kind, pageId: 3, key: 'learning' })
})

test.each(['invite', 'temporaryClerk', 'learning_href'] as const)('%s cannot be a link', type => {
  expect(byLink({ type })).toBeNull()
})

test('every content has its poster', () => {
  const room = { merchantCode: 'M1', channelCode: 'C1', roomId: 'R1' }
  const live = { clerk_code: 'U2', wxMinId: 'gh', ...room }
  expect(poster({ type: 'pushLive', extraData: room })).toEqual({
    name: 'ShareLiveRoomPoster',
    options: live,
  })
  expect(poster({ type: 'pullLive', data: room, extraData: { roomId: 'R1' } }).options).toEqual(live)
  expect(poster({ type: 'layout', data: { code: 'E1' } }).name).toBe('SharePoster')
  expect(poster({ type: 'clerk', extraData: { id: '70' } }).options).toMatchObject({ clerkId: '70' })
  expect(poster({ type: 'dynamic', merchantCode: 'M1' })).toEqual({
    name: 'PosterEditor',
    options: { merchantCode: 'M1', templateType: 'merchantEvent' },
  })
})
