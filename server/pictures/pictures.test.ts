/*
 * Checks the way from an address to a finished PNG with the real renderer processes. The first
 * test gathers the icons that the demo world's records mention and draws them through
 * `findPicture`; the second calls `render` directly to see how failures and simultaneous requests
 * are handled.
 */
import { goodsCalls } from '../../app/core/calls/goods'
import { demoWorld } from '../core/testing'
import { enterprises } from '../enterprises/enterprises'
import { people } from '../people/people'
import { detailPhoto, shopPhoto } from './address'
import { kinds } from './kinds'
import { findPicture, WIDTHS } from './page'
import { render } from './render'

/**
 * A PNG holds its width in the four bytes from 16. An SVG served in its place is a string, gives
 * null and so counts as a failure.
 */
const widthOfPng = (png: unknown) => (Buffer.isBuffer(png) ? png.readUInt32BE(16) : null)

const demoIcons = async () => {
  const { world, ask } = demoWorld()
  const goods = await ask(goodsCalls, 'eventFastPage', { pageLimit: 1000 })
  const records = JSON.stringify([goods, ...people(world).values(), ...enterprises(world).values()])
  const found = [...records.matchAll(/\/pictures\/\w+\/([\w.-]+)\//g)].flatMap(([, names]) =>
    names.split('.'),
  )
  return [...new Set(found)].sort()
}

test('every icon of the demo world is drawn at every width', async () => {
  const icons = await demoIcons()
  expect(icons.length).toBeGreaterThan(100)
  // A shop front shows four icons.
  const fronts = icons.flatMap((_, at) => (at % 4 ? [] : shopPhoto(icons.slice(at, at + 4))))
  const paths = [...fronts, detailPhoto(['peach', 'wrapped-gift'])]
  // A success yields an empty list, which `flat` removes, so a failing run shows just the
  // addresses and widths concerned.
  const failures = paths.flatMap(path =>
    WIDTHS.map(async width => {
      const picture = await findPicture(path, width)
      return widthOfPng(picture?.body) === width ? [] : `${path} at ${width}`
    }),
  )
  expect((await Promise.all(failures)).flat()).toEqual([])
}, 180_000)

test('a drawing that ends the renderer costs only itself, and one under way is shared', async () => {
  const sound = kinds.detail(['peach', 'wrapped-gift'], 0)!
  // Depends on the text that `mended` writes in the icons. If that changes, nothing is replaced,
  // the drawing succeeds and the expected null does not come.
  const fatal = sound.replaceAll('in2="moved" operator="out"', 'in2="moved" operator="arithmetic" k2="1"')
  expect(await Promise.all([render(fatal, 600), render('no drawing', 600)])).toEqual([null, null])
  const [one, other] = await Promise.all([render(sound, 600), render(sound, 600)])
  // `toBe` asks for the very same buffer: the second call must join the first, not draw again.
  expect(widthOfPng(one)).toBe(600)
  expect(other).toBe(one)
})
