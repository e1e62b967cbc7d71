/*
 * Serves the signed-in user's own paper cards: paged listing, adding, editing, deleting, counting
 * by phone and scanning a picture. The cards lie in one array per user in the world, and the
 * handlers reach them through `ownCards`, so another user's card is simply not found. Adding and
 * editing both build their values with `written`. Scanning stores nothing and only hands the
 * decoded picture to `recognise`.
 */
import {
  PAPER_FIELDS,
  type PaperCard,
  type PaperFields,
  paperCardCalls,
} from '../../app/core/calls/paperCards'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { once } from '../core/once'
import { pageOf } from '../core/paging'
import { listIn } from '../core/received'
import { refuse } from '../core/refusal'
import { piece } from '../core/world'
import { portrait } from '../pictures/address'
import { recognise } from './recognition'

/** Each person's paper cards, oldest first. */
const paperCards = piece(world => {
  const demo: PaperCard = {
    id: '1',
    type: 'shooting',
    creatTime: world.now() - 86_400_000,
    name: '高远',
    headimg: portrait('man-office-worker-light'),
    phone: '13655556666',
    email: '',
    wx: 'gaoyuan',
    company: '杭州冰川冷链有限公司',
    position: '运营经理',
    addr: '杭州市余杭区良渚路18号',
  }
  // `lastId` is one counter for all users and starts at the demo card's id, so the first card
  // added gets '2'.
  return { lastId: 1, byUser: new Map([['1002', [demo]]]) }
})

const ownCards = ({ world, user }: Context): PaperCard[] => {
  const { byUser } = paperCards(world)
  // The new array is stored before it is returned; otherwise the `push` in `add` would go to a
  // list that nobody keeps.
  if (!byUser.has(user.id)) byUser.set(user.id, [])
  return byUser.get(user.id)!
}

const findOwn = (context: Context, id?: string) =>
  ownCards(context).find(card => card.id === id) ?? refuse('临时名片不存在', 'form.unknown')

const written = (sent: Partial<PaperFields>, former?: PaperFields): PaperFields => {
  // A field that is left out keeps its former value, while an empty string counts as sent and
  // clears it.
  const fields = Object.fromEntries(
    PAPER_FIELDS.map(name => [name, sent[name] ?? former?.[name] ?? '']),
  ) as PaperFields
  return fields.name && fields.phone ? fields : refuse('姓名和手机号不能为空')
}

export const paperCardEndpoints = answers(paperCardCalls, {
  // Cards are appended as they are made, so the stored array is already ascending. `toReversed`
  // copies it and leaves that order intact.
  queryAllByLimit: (query, context) =>
    pageOf(query.orderBy === 'asc' ? ownCards(context) : ownCards(context).toReversed(), query),

  add: once(
    world => [...paperCards(world).byUser.values()].flat(),
    (sent, context) => {
      const own = ownCards(context)
      // `written` runs before the counter moves, so a refused card uses up no id.
      const card = {
        ...written(sent),
        id: String(++paperCards(context.world).lastId),
        type: 'shooting',
        creatTime: context.world.now(),
      }
      own.push(card)
      return card
    },
  ),

  edit(sent, context) {
    const card = findOwn(context, sent.id)
    context.message = '修改成功'
    return Object.assign(card, written(sent, card))
  },

  deleteByIds({ ids }, context) {
    // Every id is looked up before the list is replaced, so one unknown id refuses the whole
    // request and no card is lost.
    const gone = (listIn(ids) ?? []).map(id => findOwn(context, id))
    paperCards(context.world).byUser.set(
      context.user.id,
      ownCards(context).filter(card => !gone.includes(card)),
    )
    return true
  },

  checkCount: ({ phone }, context) => ownCards(context).filter(card => card.phone === phone).length,

  scanClerkPromis: ({ image = '' }, { user: _signedIn }) => recognise(Buffer.from(image, 'base64')),
})
