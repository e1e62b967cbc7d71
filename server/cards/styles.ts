import type { CardStyleRecord } from '../../app/core/calls/cardHolder'
import { CLERK_TYPE, type TemplateId } from '../../app/core/cards/templates'
import { words } from '../core/table'

/** One for each template, in the order of `CLERK_TYPE`. */
const ORNAMENTS = words(
  'fountain-pen herb red-paper-lantern cherry-blossom party-popper sparkles christmas-tree crown briefcase gem-stone trophy satellite-antenna snow-capped-mountain amphora sun-behind-cloud',
)

export const skinsOf = (styleId: TemplateId) => {
  const place = CLERK_TYPE.indexOf(styleId)
  const picture = (kind: string) => `/pictures/${kind}/${ORNAMENTS[place]}/${place}.png`
  return { styleId, clerkskinUrl: picture('cardSkin'), bgskinUrl: picture('cardGround') }
}

/** The cover and the pendant of each greeting set. */
const GREETINGS = [
  'red-envelope red-paper-lantern',
  'bouquet ribbon',
  'moon-cake crescent-moon',
  'christmas-tree bell',
  'jack-o-lantern maple-leaf',
  'birthday-cake crown',
  'sailboat sun',
  'sheaf-of-rice sunflower',
  'trophy graduation-cap',
  'teacup-without-handle herb',
]

const ornament = (icon: string) => `/pictures/ornament/${icon}/0.png`

export const greetingSets = GREETINGS.map(words).map(([cover, pendant], place) => ({
  imgUrl: ornament(cover),
  bgmUrl: '/objects/demo/greeting.mp3',
  bgskin: `/pictures/greetingGround/${cover}.${pendant}/${place}.png`,
  boxUrl: ornament('wrapped-gift'),
  clerkskin: `/pictures/cardSkin/${cover}/0.png`,
  pendant: ornament(pendant),
}))

/** Turns records into one JSON text of lists. */
const columns = (rows: Record<string, string>[]) => [
  JSON.stringify(Object.fromEntries(Object.keys(rows[0]).map(key => [key, rows.map(row => row[key])]))),
]

export const styleCatalogue = (): CardStyleRecord[] => {
  const business = columns(
    CLERK_TYPE.map(skinsOf).map(one => ({ bgskin: one.bgskinUrl, clerkskin: one.clerkskinUrl })),
  )
  return [
    { styleValue: 'business', jsonUrl: business },
    { styleValue: 'business_lucency', jsonUrl: business },
    { styleValue: 'festival', jsonUrl: columns(greetingSets) },
    { styleValue: 'video', jsonUrl: columns(greetingSets.slice(0, 6).map(({ bgskin }) => ({ bgskin }))) },
  ]
}
