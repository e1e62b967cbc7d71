import { truncatedString } from '../../app/core/utils/texts'
import { livingCard, livingCards } from '../cards/cards'
import type { World } from '../core/world'
import { enterprises, shortNameOf } from '../enterprises/enterprises'
import { goodsStore } from '../goods/store'
import type { MessageOptions } from '../messages/compose'
import { news } from '../news/store'
import { people } from '../people/people'
import { tell } from '../push/tell'
import type { Visit } from './visits'

type Sighting = Pick<Visit, 'kind' | 'visitorId' | 'thingId'>

interface Viewed {
  type: string
  noun: string
  name?: string
  merchantCode?: string
  /** Who is told, if it is not the enterprise's owner. */
  holderId?: string
  ids?: Record<string, string>
}

/** Whose thing it is comes from the platform's records, not from the visitor's report. */
const findViewed = (world: World, { kind, thingId }: Sighting): Viewed | undefined => {
  if (kind === 'merchant') return { type: 'view_merchant', noun: '企业主页', merchantCode: thingId }
  if (kind === 'live') return { type: 'view_live', noun: '直播间', merchantCode: thingId }
  if (kind === 'goods') {
    const goods = goodsStore(world).events.get(thingId)
    const ids = { eventCode: thingId }
    return (
      goods && { type: 'view_product', noun: '商品', name: goods.title, merchantCode: goods.storeCode, ids }
    )
  }
  if (kind === 'news') {
    const post = news(world).find(one => one.id === thingId)
    const name = post && truncatedString(post.description, 20)
    return (
      post && {
        type: 'view_news',
        noun: '动态',
        name,
        merchantCode: post.merchantCode,
        ids: { newsId: thingId },
      }
    )
  }
  const card = livingCard(world, thingId)
  if (!card) return undefined
  const { name, merchantCode, userId: holderId } = card
  return { type: 'view_clerk', noun: '名片', name, merchantCode, holderId, ids: { clerkId: thingId } }
}

/** The message about a visit, with its receiver. Nobody is told of a look at his own things. */
export const visitorMessage = (world: World, visit: Sighting, client = 'app') => {
  const viewed = findViewed(world, visit)
  const merchant = enterprises(world).get(viewed?.merchantCode ?? '')
  const userId = viewed?.holderId ?? merchant?.userId
  const visitor = people(world).get(visit.visitorId)
  if (!viewed || !userId || !visitor || userId === visitor.id) return null

  const { nickname, headimg, phone } = visitor.user
  const card = livingCards(world).find(one => one.userId === userId && one.merchantCode === merchant?.code)
  const data = {
    name: nickname,
    headimg,
    phone,
    client,
    userId: visitor.id,
    customerId: visitor.id,
    merchantCode: merchant?.code,
    userType: userId === merchant?.userId ? 'merchant' : 'clerk',
    // Banners about visits are queued by card; the user's id serves an owner who has none.
    clerkId: card?.id ?? userId,
    ...viewed.ids,
    content_before: `${nickname}查看了你的${viewed.noun}`,
    content_middle: `「${viewed.name || (merchant && shortNameOf(merchant))}」`,
    content_after: '，快去打个招呼吧',
  }
  const options: MessageOptions = {
    msgType: 'msg.type.collect',
    box: 'visitor',
    role: userId === merchant?.userId ? 'owner' : 'partner',
    title: '你有访客来啦!',
    content: data.content_before + data.content_middle,
    details: { data },
  }
  return { userId, type: viewed.type, options }
}

export const tellOfVisit = (world: World, visit: Sighting): void => {
  const message = visitorMessage(world, visit)
  if (message) tell(world, message.userId, message.type, {}, message.options)
}
