import { wxMinIdTLYJ } from '../appConstants'
import type { OwnMiniProgram, Share, ShareChannel, ShareOptions } from '../types/share'
import { sharedMessage } from './sharedMessage'

const program: OwnMiniProgram = {
  mpId: 'gh_own',
  appId: 'wx',
  sameSubject: true,
  sameSubjectPaths: { home: 'pages/home' },
}

const message = (channel: ShareChannel, props: Partial<ShareOptions>, own = program, cover = '') => {
  const share = { channel, props: { type: 'merchant', ...props }, program: own, userCode: 'U1' } as Share
  return sharedMessage(share, 'b1', cover)
}

test('a card opens the enterprise’s own mini program only where it may', () => {
  expect(message('Friend', {})).toMatchObject({
    webpageUrl: 'pages/home?batchId=b1',
    standWxMinId: 'gh_own',
  })
  const others = [
    message('Friend', {}, { ...program, sameSubject: false }),
    message('Friend', { type: 'estate' }),
    message('Friend', { wxMinId: 'gh_own' }),
    message('Friend', { type: 'dynamic' }),
  ]
  for (const { webpageUrl, standWxMinId } of others) {
    expect(webpageUrl).toBe('pages/transfer/index?batchId=b1')
    expect(standWxMinId).toBeUndefined()
  }
  expect(others[0].wxMinId).toBe(wxMinIdTLYJ)
})

test('a description has at most 50 characters, and is never empty', () => {
  const text = '一'.repeat(51)
  expect(message('PYQ', { descriptionString: text }).description).toBe(text.slice(0, 50))
  expect(message('PYQ', {}).description).toBe('详情')
})

test('small thumbnails take the portrait, cards the large picture unless one was made', () => {
  const pictures = { imgUrl: 'https://a/large.png', headImg: 'https://a/head.png' }
  expect(message('PYQ', pictures).thumbImage).toMatch(/head\.png.*w_150,h_150/)
  expect(message('Friend', pictures).thumbImage).toMatch(/large\.png.*w_500,h_400/)
  expect(message('Friend', pictures, program, 'file:///cover.png').thumbImage).toBe('file:///cover.png')
  const data = { merchantBgUrls: ['https://a/shop.png'] }
  expect(message('clerkShop', { ...pictures, type: 'clerk', data }).thumbImage).toMatch(/shop\.png/)
})
