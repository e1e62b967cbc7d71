import { truncatedString } from '../../app/core/utils/texts'
import type { ThingType } from '../../app/customerData/types'
import { cards } from '../cards/cards'
import type { World } from '../core/world'
import { enterprises, shortNameOf } from '../enterprises/enterprises'
import { goodsStore } from '../goods/store'
import { news } from '../news/store'
import type { VisitKind } from './visits'

export interface Thing {
  type: ThingType
  title: string
  merchantCode: string
}

/** What was visited or shared. Whose it is comes from the platform's records, never from a caller's report. */
export const thingOf = (
  world: World,
  { kind, thingId }: { kind: VisitKind; thingId: string },
): Thing | undefined => {
  if (kind === 'goods') {
    const goods = goodsStore(world).events.get(thingId)
    return goods && { type: 'order', title: goods.title, merchantCode: goods.storeCode }
  }
  if (kind === 'clerk') {
    const card = cards(world).get(thingId)
    return card && { type: kind, title: `${card.name}的名片`, merchantCode: card.merchantCode }
  }
  if (kind === 'news') {
    const post = news(world).find(one => one.id === thingId)
    return (
      post && { type: kind, title: truncatedString(post.description, 30), merchantCode: post.merchantCode }
    )
  }
  const merchant = enterprises(world).get(thingId)
  if (!merchant) return undefined
  const name = shortNameOf(merchant)
  return { type: kind, title: kind === 'live' ? `${name}的直播间` : name, merchantCode: thingId }
}

/** The visits or shares whose thing belongs to the enterprise. */
export const ofEnterprise = <T extends { kind: VisitKind; thingId: string }>(
  world: World,
  all: T[],
  merchantCode: string,
): (T & Thing)[] =>
  all.flatMap(one => {
    const thing = thingOf(world, one)
    return thing?.merchantCode === merchantCode ? { ...one, ...thing } : []
  })
