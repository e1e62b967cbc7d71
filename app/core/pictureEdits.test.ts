import { fitForPlatform, intoFrame, within } from './pictureEdits'

const square = { width: 1080, height: 1080 }

test.each([
  ['small enough', within(square), [1000, 800], null],
  ['too wide', within(square), [2160, 1000], { width: 1080 }],
  ['too high', within({ width: 1920, height: 1080 }), [1080, 2160], { width: 540 }],
  ['already square', intoFrame(square), [900, 900], null],
  ['square but large', intoFrame(square), [4000, 4000], { width: 1080 }],
  ['wide', intoFrame(square), [800, 600], { crop: { originX: 100, originY: 0, width: 600, height: 600 } }],
  [
    'high and large',
    intoFrame({ width: 1920, height: 960 }),
    [3840, 4000],
    { crop: { originX: 0, originY: 1040, width: 3840, height: 1920 }, width: 1920 },
  ],
  ['a photo of 24 megapixels', fitForPlatform, [5712, 4284], { width: 4096 }],
  ['a long picture of goods', fitForPlatform, [1080, 12000], null],
])('%s', (_, edit, [width, height], expected) => expect(edit({ width, height })).toEqual(expected))
