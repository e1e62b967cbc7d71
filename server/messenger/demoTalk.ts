/** What the people of the demo world have said to each other. */

import type { ImMessageEnvelope } from '../../app/core/types/im'
import { MINUTE } from '../../app/core/utils/dates'
import { cards, showCard } from '../cards/cards'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { showGoods } from '../goods/show'
import { findGoods } from '../goods/store'
import { groups } from '../groups/store'
import { liveRooms } from '../live/rooms'
import { news } from '../news/store'
import { people } from '../people/people'
import { goodsPhoto } from '../pictures/address'
import { file, inboxes, type Message, newMessageId } from './inboxes'
import { messageOf, redEnvelopes } from './redEnvelopes'

/**
 * These two hold the long chat, which has one message of every kind and ends with the unread ones.
 */
const BUYER = '1001'
const SELLER = '1002'
const SHOP = 'M1001'
const LONG_CHAT = 120
const UNREAD = 3

/** The buyer and the seller take turns. */
const SMALL_TALK = [
  '老板，这周有什么当季的水果？',
  '水蜜桃和阳光玫瑰都到了，早上刚摘的。',
  '桃子是脆的还是软的？',
  '到手是脆的，常温放两天就软了。',
  '今天下单什么时候能到？',
  '杭州市区明天上午就到，全程冷链。',
  '上次那箱家里人都说甜 😊',
  '谢谢支持！有坏果随时找我。',
]
/**
 * There must be as many of these as UNREAD says, or the long chat misses its length and the wrong
 * messages count as unread.
 */
const LAST_WORDS = ['您的桃子已经打包好了', '今天下午发出，明早送到', '收到后记得先通风，别急着放冰箱']
/**
 * By the sender's id; each line is the whole of that person's chat with the SELLER.
 */
const CUSTOMERS = {
  '1005': '周总，这周的试吃装还有吗？',
  '1006': '华东区的月报我晚上发您',
  '1008': '会员余额可以买礼盒吗？',
  '2002': '新茶到了，给你留了两罐',
  '2003': '下周的芒果还是老价格吧？',
  '3001': '社区团明天截单，一共 46 份',
  '3002': '海报我已经转发啦',
  '3004': '茶会定在周六下午',
  '3006': '可以开发票吗？',
  '3012': '宝宝能吃的果泥有推荐吗？',
}
/**
 * Spoken by a group's members in turn, so in a group of fewer than four somebody speaks twice.
 */
const GROUP_TALK = [
  '大家早上好 😀',
  '本周的活动安排已经发出来了，记得看一下',
  '收到，我这边没问题',
  '辛苦各位，有事随时在群里说',
]

/** One message of every kind that a single chat knows, beside text. */
const everyKind = (world: World): ImMessageEnvelope[] => {
  const goods = showGoods(world, findGoods(world, 'E10001'), null)
  const { code, title, minPrice, product, merchant, typeCodeName } = goods
  const shop = findEnterprise(world, SHOP)
  const card = showCard(world, [...cards(world).values()].find(one => one.userId === SELLER)!)
  const room = [...liveRooms(world).values()][0]
  const post = news(world).find(one => one.merchantCode === SHOP)
  const cover = goodsPhoto(['peach'], 0)
  const lesson = {
    id: '1',
    title: '三步做好社群运营',
    icon: goodsPhoto(['books'], 0),
    media: 'editor',
    reading: 1280,
  }
  // Everything but plain text and media travels as a JSON string in `text`, beside its type.
  const json = (type: string, record: object) => ({ type, text: JSON.stringify(record) })
  // `shareType` stands both on the envelope, as its type, and inside the JSON. The record is
  // spread last, so it may bring its own `imgUrl`.
  const share = (shareType: string, type: string, record: object) =>
    json(shareType, { shareType, type, imgUrl: cover, ...record })
  return [
    share('shareMerchant', 'merchant', {
      titleString: shop.name,
      name: shop.name,
      intro: shop.intro,
      headimg: shop.headimg,
      code: SHOP,
      userId: SELLER,
    }),
    share('shareCard', 'clerk', { titleString: `${card.name}的名片`, data: card }),
    share('shareLive', 'pullLive', {
      chatRoomName: room.description,
      chatRoomBgUrl: room.bgUrl,
      chatroomId: room.id,
      merchantCode: room.merchantCode,
      merchantUserId: room.owner,
    }),
    share('shareDynamic', 'dynamic', {
      id: post?.id,
      description: post?.description,
      merchantCode: SHOP,
      merchantName: shop.name,
    }),
    share('shareLearn', 'learning_voice', lesson),
    json('learn', lesson),
    json('shareUrl', { title: '水蜜桃的保存方法', cover }),
    share('shareGoods', 'shopProduct', {
      titleString: title,
      shareTextMessage: '这款回购的人最多',
      code,
      eventCode: code,
      title,
      minPrice,
      product,
      merchant,
      typeCodeName,
    }),
    json('goods', goods),
    json('Card', card),
    { type: 'videos', text: '/objects/demo/fruit.mp4' },
    { type: 'image', text: goodsPhoto(['peach'], 1) },
    { type: 'audio', text: '/objects/demo/voice.mp3', duration: 3 },
  ]
}

/**
 * The id is missing because it is given only after sorting. `isUnread` merely guides the filing
 * and is taken off before the message is stored.
 */
type Draft = Omit<Message, 'id'> & { isUnread?: boolean }

const demoTalk = (world: World): Draft[] => {
  const text = (line: string) => ({ type: 'text', text: line })
  // Builds a message from the sender's present name and picture, dated back by `minutesAgo`.
  // Whether `to` is a known group decides `chatType` and `groupId`, so callers need not say which
  // it is.
  const said = (from: string, to: string, minutesAgo: number, content: ImMessageEnvelope): Draft => {
    const { nickname: userName, headimg } = people(world).get(from)!.user
    const time = world.now() - minutesAgo * MINUTE
    const groupId = groups(world).has(to) ? to : undefined
    return {
      from,
      to,
      chatType: groupId ? 1 : 0,
      time,
      envelope: { from, userName, headimg, groupId, timestamp: time, ...content },
    }
  }

  const kinds = everyKind(world)
  // Fills up whatever the other parts leave of the 120: with 13 kinds and 3 unread messages, 104
  // lines of small talk.
  const chatter = Array.from({ length: LONG_CHAT - kinds.length - UNREAD }, (_, i) =>
    text(SMALL_TALK[i % SMALL_TALK.length]),
  )
  const long = [...chatter, ...kinds, ...LAST_WORDS.map(text)].map((content, i) => {
    // Counts from the end, so the newest message has 1. That one is 10 + 1 = 11 minutes old and
    // the eighth 18; the ninth begins an older talk, at 10 + 9 + 420 = 439 minutes.
    const fromEnd = LONG_CHAT - i
    const isUnread = fromEnd <= UNREAD
    // Even places belong to the BUYER, which fits SMALL_TALK, where he has every other line from
    // the first on. The unread ones all come from the SELLER, so they wait for the BUYER.
    const [from, to] = isUnread || i % 2 ? [SELLER, BUYER] : [BUYER, SELLER]
    // Eight messages make one talk, and the talks lie seven hours apart.
    return { ...said(from, to, 10 + fromEnd + Math.floor((fromEnd - 1) / 8) * 420, content), isUnread }
  })
  const short = Object.entries(CUSTOMERS).map(([from, line], i) =>
    said(from, SELLER, 45 + i * 190, text(line)),
  )
  // Each further group spoke ninety minutes earlier. Subtracting `i` keeps the lines in order, one
  // minute apart: 400, 399, 398 and 397 minutes ago in the first.
  const inGroups = [...groups(world).values()].flatMap(({ groupId, affiliations }, place) =>
    GROUP_TALK.map((line, i) =>
      said(affiliations[i % affiliations.length], groupId, 400 + place * 90 - i, text(line)),
    ),
  )
  // The chat message bears the envelope's own creation time, so that the talk and the envelope
  // agree.
  const envelopes = [...redEnvelopes(world).values()].map((envelope): Draft => {
    const { from, groupId: to, createdTime: time } = envelope
    return { from, to, chatType: 1, time, envelope: messageOf(world, envelope), isExt: true }
  })
  return [...long, ...short, ...inGroups, ...envelopes]
}

inboxes.alsoSeed((_, world) => {
  // Sorted oldest first across all chats, so that ids are given out and messages filed in the
  // order of time.
  for (const { isUnread, ...draft } of demoTalk(world).sort((a, b) => a.time - b.time)) {
    const message = { ...draft, id: newMessageId() }
    const holders = message.chatType
      ? groups(world).get(message.to)!.affiliations
      : [message.from, message.to]
    // All holders get the same message under one id. The last argument is false only for the
    // BUYER's copies of the SELLER's last words; the sender's own copies never count as unread.
    for (const userId of holders) file(world, userId, message, !isUnread || userId === message.from)
  }
})
