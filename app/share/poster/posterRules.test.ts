import { fitted } from './fitted'
import { posterOrder } from './posterOrder'

test('a poster fits into its area without being stretched', () => {
  const area = { width: 300, height: 400 }
  expect(fitted(area, { w: 800, h: 2000 })).toEqual({ width: 160, height: 400 })
  expect(fitted(area, { w: 1000, h: 500 })).toEqual({ width: 300, height: 150 })
  expect(fitted(area, null)).toEqual(area)
})

test('what is switched off, or belongs to a card that is not there, is not ordered', () => {
  const choice = { templateCode: 'T', merchantCode: 'M', userId: '1', showName: true, showPhone: false }
  expect(posterOrder(choice)).toEqual({ templateCode: 'T', merchantCode: 'M' })
  expect(posterOrder({ ...choice, clerkId: '7', onlyGoods: true, eventCodes: 'A,B' })).toEqual({
    templateCode: 'T',
    merchantCode: 'M',
    clerkId: '7',
    showName: true,
    onlyGoods: 'true',
    eventCodes: 'A,B',
  })
  expect(posterOrder({ ...choice, userId: undefined })).toBeNull()
})
