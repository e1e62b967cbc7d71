import { firstShare, isShareable, shareOfMessage } from './learningShare'

const enterprise = { merchantCode: 'M1', userId: '7', cover: '/a.png' }
const first = firstShare({ id: 1, icon: 'a.png', toMerchantIndex: JSON.stringify(enterprise) }, '第一篇')
const message = (item: object) =>
  JSON.stringify({ title: '第二篇', toMerchantIndex: JSON.stringify(enterprise), ...item })

test('a message makes its item the shared one', () => {
  expect(first).toMatchObject({ id: 1, title: '第一篇', ...enterprise, canGoBack: false })
  const next = shareOfMessage(message({ id: 2, media: 'video' }), first)!
  expect(next).toMatchObject({ title: '第二篇', shareWxMin: true, canGoBack: true })
  expect(isShareable(next.url)).toBe(true)
  expect(shareOfMessage(message({ id: 1 }), first)!.canGoBack).toBe(false)
  expect(shareOfMessage(message({ id: 2, media: 'editor', isWeb: 1 }), first)!.shareWxMin).toBe(false)
})

test.each(['', 'hello', '[', '7', 'null', message({ toMerchantIndex: '{' })])('%p changes nothing', text => {
  expect(shareOfMessage(text, first)).toBeNull()
})

test('values of another type are dropped', () => {
  const share = shareOfMessage(message({ id: {}, title: ['x'], icon: { uri: 'x' } }), first)!
  expect(share).toMatchObject({ id: undefined, title: '', icon: '', url: undefined })
})
