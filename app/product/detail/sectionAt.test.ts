import { sectionAt } from './sectionAt'

test.each([
  ['the goods', 699, 0],
  ['the details', 700, 1],
  ['the notes', 1501, 2],
  ['the end of the page', 1160, 2],
])('the section of %s', (_, y, section) => {
  expect(sectionAt({ y, window: 800, content: 2000, tops: [700, 1500] })).toBe(section)
})
