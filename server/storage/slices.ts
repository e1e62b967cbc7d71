import { execFile } from 'node:child_process'
import { digestOf, remembered } from '../core/cache'
import { ffmpegPath } from './stills'
import type { StoredObject } from './store'

/** Pictures only, read from the input itself: a list would make ffmpeg open other files of this machine. */
const FORMATS = 'png_pipe,jpeg_pipe,webp_pipe,bmp_pipe,gif'

const cut = (body: Buffer, top: number, height: number) =>
  new Promise<Buffer | null>(done => {
    const filter = `crop=iw:min(${height}\\,ih-${top}):0:${top}`
    const output = ['-frames:v', '1', '-vf', filter, '-q:v', '4', '-f', 'mjpeg', '-']
    const work = execFile(
      ffmpegPath(),
      ['-format_whitelist', FORMATS, '-i', '-', ...output],
      { encoding: 'buffer', maxBuffer: 64 * 1024 * 1024, timeout: 30_000 },
      (error, picture) => done(error ? null : picture),
    )
    work.stdin!.on('error', () => undefined)
    work.stdin!.end(body)
  })

/** A slice over the whole width of a picture, in pixels; the whole picture when it cannot be cut. */
export const cutSlice = async (picture: StoredObject, top: number, height: number): Promise<StoredObject> => {
  const name = `slice-${digestOf(picture.body)}-${top}-${height}`
  const slice = await remembered(name, () => cut(picture.body, top, height))
  return slice ? { type: 'image/jpeg', name: '', body: slice } : picture
}
