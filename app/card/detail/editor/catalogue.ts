import type { CardStyleRecord } from '../../../core/calls/cardHolder'
import { CLERK_TYPE } from '../../../core/cards/templates'
import { addressesIn, recordIn } from '../cardFacts'
import { backgroundsOf } from './backgrounds'
import type { Skins } from './cardForm'

const GREETING_SKINS = ['bgmUrl', 'bgskin', 'boxUrl', 'clerkskin', 'imgUrl', 'pendant']

/** The templates in the platform's catalogue. A kind that cannot be read has none. */
export const readCatalogue = (records: CardStyleRecord[] | null) => {
  const listsOf = (styleValue: string) => {
    const lists = recordIn(records?.find(record => record.styleValue === styleValue)?.jsonUrl?.[0])
    return (name: string) => addressesIn(lists[name]) ?? []
  }
  const [festival, business, video] = ['festival', 'business_lucency', 'video'].map(listsOf)
  return {
    happyArray: festival('imgUrl').slice(0, 10),
    selectHappyArray: Array.from(
      { length: 10 },
      (_, place): Skins =>
        Object.fromEntries(GREETING_SKINS.map(name => [name, festival(name)[place] ?? ''])),
    ),
    selectDefaultArray: Object.fromEntries(
      CLERK_TYPE.map((id, place): [string, Skins] => [
        id,
        { bgSkin: business('bgskin')[place], clerkSkin: business('clerkskin')[place] },
      ]),
    ),
    vckbglist: video('bgskin').map(url => ({ url })),
    bckbglist: backgroundsOf(festival('bgskin')),
    imgUrllist: backgroundsOf(festival('imgUrl')),
  }
}
