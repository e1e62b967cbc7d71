import { execFile } from 'node:child_process'
import jsqr from 'jsqr'
import type { CardRecognitionResult } from '../../app/core/calls/paperCards'

const SIDE = 1200

const readPixels = (jsqr as unknown as { default?: typeof jsqr }).default ?? jsqr

/** The picture as RGBA on a square; null for what is no picture. */
const pixelsOf = (picture: Buffer) =>
  new Promise<Buffer | null>(done => {
    const square = `scale=${SIDE}:${SIDE}:force_original_aspect_ratio=decrease,pad=${SIDE}:${SIDE}:0:0:white`
    const input = ['-format_whitelist', 'png_pipe,jpeg_pipe,webp_pipe,mjpeg', '-i', 'pipe:0']
    const output = ['-frames:v', '1', '-vf', square, '-f', 'rawvideo', '-pix_fmt', 'rgba', 'pipe:1']
    const options = { encoding: 'buffer', maxBuffer: SIDE * SIDE * 8, timeout: 30_000 } as const
    const child = execFile(
      require('@ffmpeg-installer/ffmpeg').path,
      [...input, ...output],
      options,
      (_, pixels) => done(pixels.length === SIDE * SIDE * 4 ? pixels : null),
    )
    child.stdin?.on('error', () => {}).end(picture)
  })

/** The labels of recognition, by the fields of a vCard. */
export const LABELS = new Map([
  ['FN', '姓名'],
  ['TITLE', '职务/部门'],
  ['TEL;TYPE=CELL', '手机'],
  ['TEL;TYPE=WORK', '电话'],
  ['TEL', '电话'],
  ['ORG', '公司'],
  ['ADR', '地址'],
  ['EMAIL', '电子邮箱'],
  ['URL', '网址'],
])

/** Stands in for text recognition: it reads the vCard code that is printed on the card. */
export const recognise = async (picture: Buffer): Promise<CardRecognitionResult> => {
  const pixels = picture.length > 100 ? await pixelsOf(picture) : null
  const text = pixels && readPixels(new Uint8ClampedArray(pixels), SIDE, SIDE)?.data
  if (!text?.startsWith('BEGIN:VCARD')) return { cardsinfo: [] }
  const items = text.split(/\r?\n/).flatMap(line => {
    const [, field = '', value = ''] = /^([^:]+):(.*)$/.exec(line) ?? []
    const desc = LABELS.get(field.toUpperCase()) ?? LABELS.get(field.split(';')[0])
    return desc ? { desc, content: value.replaceAll(';', '') } : []
  })
  return { cardsinfo: [{ items }] }
}
