import { fitBlessing } from './fitBlessing'

const THIRTY = '祝您和您的家人在新的一年里身体健康，万事如意，阖家幸福，财源'

test.each([
  ['新茶贺新岁，万事皆回甘', 18],
  ['春风送暖\n万事如意', 18],
  ['祝您和家人在新的一年里身体健康，万事如意', 18],
  ['Happy New Year to all of you!!', 18],
  [THIRTY, 13],
  ['春回大地千山秀\n日照神州万木荣\n万象更新', 18],
  ['新年好\n祝您和您的家人在新的一年里身体健康，万事如意', 15],
])('a greeting fits into two lines of its card: %s', (blessing, fontSize) => {
  const fitted = fitBlessing(blessing, 210)
  expect(fitted.fontSize).toBe(fontSize)
  expect(fitted.text.split('\n').length).toBeLessThanOrEqual(2)
})
