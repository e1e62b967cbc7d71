import { sectionAt, titleBarLook } from './titleBarLook'

test('the title bar is full after two thirds of the width, also of a live room on its side', () => {
  expect(titleBarLook(0, 375)).toEqual({ opacity: 0, iconColor: '#ffffff', backgroundColor: '#ffffff00' })
  expect(titleBarLook(125, 375)).toMatchObject({ opacity: 128 / 255, backgroundColor: '#ffffff80' })
  expect(titleBarLook(541, 812)).toMatchObject({ opacity: 1, iconColor: '#ffffff' })
  expect(titleBarLook(542, 812)).toMatchObject({ opacity: 1, iconColor: '#323232' })
  expect(titleBarLook(-80, 375).opacity).toBe(0)
})

test.each([
  ['the goods', 699, 0],
  ['the details', 700, 1],
  ['the notes', 1501, 2],
  ['the end of the page', 1160, 2],
])('the section of %s', (_, y, section) => {
  expect(sectionAt({ y, window: 800, content: 2000, tops: [700, 1500] })).toBe(section)
})
