import { roomDescription, visitorCount } from './liveRoomFacts'

test.each([
  [undefined, '0'],
  [999, '999'],
  [1000, '1.0k'],
  [1250, '1.3k'],
  [12_340, '12.3k'],
])('%s visitors show as %s', (count, text) => {
  expect(visitorCount(count)).toBe(text)
})

test('a description stands in one line, and "未设置" for none', () => {
  expect(['现摘\n现发', '未设置', null].map(roomDescription)).toEqual(['现摘现发', '', ''])
})
