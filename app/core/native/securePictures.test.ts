import { securePictures } from './securePictures'

test('a picture that has not come over plain http is asked for over https, early or late', () => {
  const picture = (naturalWidth: number) => ({
    tagName: 'IMG',
    src: 'http://a.example/1.png',
    complete: true,
    naturalWidth,
  })
  const [shown, lost, lostLater] = [picture(9), picture(0), picture(0)]
  let tell = (_: object) => {}
  const addEventListener = (_: string, listener: typeof tell) => {
    tell = listener
  }
  new Function('document', securePictures)({ images: [shown, lost], addEventListener })
  tell({ target: lostLater })
  expect([shown, lost, lostLater].map(({ src }) => src.split(':')[0])).toEqual(['http', 'https', 'https'])
})
