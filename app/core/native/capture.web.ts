import { named } from './editPicture'
import type { Capture } from './types'

/** Pixels a point: a poster stays sharp where the screen is coarse. */
const DENSITY = 3

const inline = async (address: string): Promise<string> => {
  const response = await fetch(address)
  if (!response.ok) throw new Error(`no picture: ${response.status}`)
  const file = await response.blob()
  return new Promise((done, fail) => {
    const reader = new FileReader()
    reader.onload = () => done(String(reader.result))
    reader.onerror = () => fail(reader.error)
    reader.readAsDataURL(file)
  })
}

const styleRules = () =>
  [...document.styleSheets].flatMap(sheet => [...sheet.cssRules].map(rule => rule.cssText)).join('\n')

const BACKGROUNDS = '[style*="background-image: url("]'

/** The `object-fit` of an image that looks like a background of this size. */
const FITS: Record<string, string> = { cover: 'cover', contain: 'contain', '100% 100%': 'fill' }

/** The view as a drawing that stands alone: a browser lets nothing load into it. */
const drawingOf = async (view: HTMLElement, width: number, height: number): Promise<string> => {
  const copy = view.cloneNode(true) as HTMLElement
  const sizes = [...view.querySelectorAll(BACKGROUNDS)].map(box => getComputedStyle(box).backgroundSize)
  copy.lang = document.documentElement.lang
  const size = { width: `${width}px`, height: `${height}px`, flex: 'none' }
  Object.assign(copy.style, { ...size, position: 'static', transform: 'none', margin: '0' })
  for (const picture of copy.querySelectorAll('img')) {
    const content = inline(picture.src)
    picture.src = await (picture.dataset.optional ? content.catch(() => '') : content)
    picture.loading = 'eager'
    // Safari would draw the view without the pictures that it still decodes.
    picture.decoding = 'sync'
  }
  // React Native Web draws a picture as a background, which Safari decodes too late, and puts the same picture beside it
  // as a transparent image.
  for (const [place, box] of [...copy.querySelectorAll<HTMLElement>(BACKGROUNDS)].entries()) {
    const image = box.nextElementSibling as HTMLElement
    box.style.backgroundImage = 'none'
    image.style.opacity = '1'
    image.style.objectFit = FITS[sizes[place]] ?? 'none'
  }
  const style = document.createElement('style')
  style.textContent = styleRules()
  copy.prepend(style)
  const content = new XMLSerializer().serializeToString(copy)
  const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"><foreignObject width="100%" height="100%">${content}</foreignObject></svg>`
  return `data:image/svg+xml;charset=utf-8,${encodeURIComponent(svg)}`
}

export const capture: Capture = async (view, { format, quality, ...size }) => {
  const element = view.current as unknown as HTMLElement
  const { offsetWidth, offsetHeight } = element
  const canvas = document.createElement('canvas')
  canvas.width = size.width ?? offsetWidth * DENSITY
  canvas.height = size.height ?? offsetHeight * DENSITY
  const picture = new Image(offsetWidth, offsetHeight)
  picture.src = await drawingOf(element, offsetWidth, offsetHeight)
  await picture.decode()
  canvas.getContext('2d')!.drawImage(picture, 0, 0, canvas.width, canvas.height)
  const type = format === 'jpg' ? 'image/jpeg' : 'image/png'
  const file = await new Promise<Blob | null>(done => canvas.toBlob(done, type, quality))
  if (!file) throw new Error('nothing to capture')
  return named(URL.createObjectURL(file), `picture.${format}`)
}
