import type { AdvertRecord } from '../../core/calls/feeds'

/** A colour of the ground behind an advert, and the colours of a gradient, or "" without one. */
export type AdvertColours = [colour: string, gradient: string[] | '']

/** Red, green, blue and perhaps alpha in hexadecimal digits; nothing else is passed on. */
const isColour = (text?: string | null): text is string => /^#([\da-f]{6}|[\da-f]{8})$/i.test(text ?? '')

const colourOf = ({ color1 }: Partial<AdvertRecord>, usual: string) => (isColour(color1) ? color1 : usual)

/** The colours when a list arrives: those of its first advert. A gradient needs two colours beside a ground. */
export const firstColours = (advert: Partial<AdvertRecord>, usual: string): AdvertColours => {
  const gradient = advert.color2?.split(',') ?? []
  return [colourOf(advert, usual), advert.color1 && gradient.length >= 2 ? gradient : '']
}

/** The colours of an advert when the user turns to it. */
export const pageColours = (advert: Partial<AdvertRecord>, usual: string): AdvertColours => [
  colourOf(advert, usual),
  advert.color2 ? advert.color2.split(',') : '',
]
