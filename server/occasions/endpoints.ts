import { JOIN_REPEAT, LONGEST_OCCASION_NAME, occasionCalls } from '../../app/pages/mainClerk/calls'
import {
  addTemporaryCard,
  cards,
  findCard,
  ownCard,
  type StoredCard,
  showCard,
  TEMPORARY,
  VALID,
} from '../cards/cards'
import { collect, holds, requireCollectable } from '../cards/holder'
import { industriesOf } from '../cards/mine'
import { answers } from '../core/answers'
import type { Context } from '../core/context'
import { isOf, says } from '../core/filters'
import { chosenName, chosenTitle } from '../core/names'
import { once } from '../core/once'
import { sliceOf } from '../core/paging'
import { recordsIn } from '../core/received'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { tell } from '../push/tell'
import {
  cardIn,
  findOccasion,
  membersOf,
  occasions,
  occasionsOf,
  type StoredOccasion,
  showOccasion,
} from './store'

const ids = piece(() => ({ last: 100 }))

const relationIdOf = (occasionId: string, userId: string) => `${occasionId}-${userId}`

const checkedName = ({ world, user }: Context, name = '', former?: string) => {
  if (!name) refuse('请填写场合名称')
  return name.length > LONGEST_OCCASION_NAME
    ? refuse(`场合名称最多${LONGEST_OCCASION_NAME}个字`)
    : chosenTitle(world, user.id, name, former)
}

const validOwnCard = ({ world, user }: Context, id?: string): StoredCard => {
  const card = ownCard(world, user, id)
  return card.status === VALID ? card : refuse('该名片暂不可用')
}

const ownOccasion = ({ world, user }: Context, id?: string) => {
  const occasion = findOccasion(world, id)
  return occasion.userId === user.id ? occasion : refuse('只有创建者可以操作该场合', 'permission.denied')
}

/** Their open screens show who takes part. */
const tellMembers = (world: World, occasion: StoredOccasion) => {
  const members = membersOf(world, occasion).map(({ userId }) => userId)
  const change = { groupId: occasion.id, count: members.length }
  for (const userId of new Set([occasion.userId, ...members])) tell(world, userId, 'occasionMembers', change)
}

export const occasionEndpoints = answers(occasionCalls, {
  getJoinOccasionList: (_, { world, user }) =>
    occasionsOf(world, user.id).map(one => ({
      id: relationIdOf(one.id, user.id),
      situation: showOccasion(world, one, user),
    })),

  getOccasionInfo({ groupId }, { world, user }) {
    const occasion = findOccasion(world, groupId)
    const members = membersOf(world, occasion).map(card => showCard(world, card, user))
    return {
      situation: showOccasion(world, occasion, user),
      count: members.length,
      relationId: cardIn(world, occasion, user.id) ? relationIdOf(occasion.id, user.id) : undefined,
      tags: industriesOf(members),
    }
  },

  // The members of a meeting stand in one room, so the order "distance" is that of joining.
  clerk_situation_page_list({ groupId, filter, tagCode, ...paging }, { world, user }) {
    const found = membersOf(world, findOccasion(world, groupId))
      .map(card => showCard(world, card, user))
      .filter(card => isOf(tagCode, card.tagCode) && says(filter, card.name, card.company))
    return sliceOf(found, paging).map(card => ({
      clerk: card,
      clerkId: card.id,
      merchantCode: card.merchantCode,
      userId: card.userId,
      follow: holds(world, user.id, card.id),
    }))
  },

  clerk_situation_add: once(
    world => occasions(world).values(),
    ({ groupName, clerkId }, context) => {
      const { world, user } = context
      const name = checkedName(context, groupName)
      const card = validOwnCard(context, clerkId)
      if (card.merchantCode === TEMPORARY) refuse('临时名片不能创建场合')
      const id = String(++ids(world).last)
      occasions(world).set(id, {
        id,
        userId: user.id,
        groupName: name,
        headimg: card.headimg,
        clerkIds: [card.id],
        createdTime: world.now(),
        modifiedTime: world.now(),
      })
      return id
    },
  ),

  clerk_situation_eidt({ id, groupName }, context) {
    const occasion = ownOccasion(context, id)
    occasion.groupName = checkedName(context, groupName, occasion.groupName)
    occasion.modifiedTime = context.world.now()
    return null
  },

  clerk_situation_delete({ id }, context) {
    occasions(context.world).delete(ownOccasion(context, id).id)
    return null
  },

  clerk_situation_quit({ relationId }, { world, user }) {
    const occasion =
      occasionsOf(world, user.id).find(one => relationIdOf(one.id, user.id) === relationId) ??
      refuse('您不在该场合中')
    if (occasion.userId === user.id) refuse('创建者不能退出场合')
    const card = cardIn(world, occasion, user.id)
    occasion.clerkIds = occasion.clerkIds.filter(id => id !== card?.id)
    tellMembers(world, occasion)
    return null
  },

  addClerkToOccasion({ groupId, clerkId }, context) {
    const { world, user } = context
    const occasion = findOccasion(world, groupId)
    const card = validOwnCard(context, clerkId)
    if (cardIn(world, occasion, user.id)) refuse('重复加入', JOIN_REPEAT)
    occasion.clerkIds.push(card.id)
    tellMembers(world, occasion)
    return null
  },

  clerk_situation_add_foreach({ list }, { world, user }) {
    const wanted = recordsIn<{ clerkId: string }>(list).map(one => findCard(world, one.clerkId))
    for (const card of wanted) requireCollectable(world, user.id, card)
    for (const card of wanted) collect(world, user.id, card)
    return null
  },

  addTemporaryClerk: once(
    world => cards(world).values(),
    ({ name, headimg }, { world, user }) => {
      addTemporaryCard(
        world,
        user.id,
        chosenName(world, user.id, name || refuse('请填写名称')),
        headimg || refuse('请上传名片头像'),
      )
      return null
    },
  ),
})
