import { execFileSync } from 'node:child_process'
import { cutSlice } from './slices'
import { ffmpegPath } from './stills'

test('a slice of a picture is as high as it was asked for, and ends with the picture', async () => {
  const drawing = ['-f', 'lavfi', '-i', 'color=red:s=16x100', '-frames:v', '1']
  const output = ['-c:v', 'png', '-f', 'image2pipe', '-']
  const body = execFileSync(ffmpegPath(), [...drawing, ...output], { stdio: ['ignore', 'pipe', 'ignore'] })
  const heightOf = async (top: number, height: number) => {
    const slice = await cutSlice({ type: 'image/png', name: '', body }, top, height)
    expect(slice.type).toBe('image/jpeg')
    // A JPEG tells its height behind the marker of its frame.
    return slice.body.readUInt16BE(slice.body.indexOf(Buffer.from([0xff, 0xc0])) + 5)
  }
  expect([await heightOf(0, 64), await heightOf(64, 64)]).toEqual([64, 36])
})
