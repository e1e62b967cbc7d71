import { type MessageTemplate, templateCalls } from '../../app/core/calls/templates'
import { cards, findCard } from '../cards/cards'
import { answers } from '../core/answers'
import { isOf } from '../core/filters'
import { once } from '../core/once'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'

interface Stored extends MessageTemplate {
  userId: string
  /** Empty for a quick reply. */
  clerkId: string
  type?: string
}

const LONGEST = 200
const DEMO_REPLIES = [
  '您好，请问有什么可以帮您？',
  '今天下单，明天上午发货，冷链直达。',
  '坏果包赔，拍张照片发给我就可以。',
]

const templates = piece(() => ({
  lastId: DEMO_REPLIES.length,
  all: DEMO_REPLIES.map((content, i): Stored => ({ id: i + 1, content, userId: '1002', clerkId: '' })),
  /** The template that each card uses. */
  inUse: new Map<string, number>(),
}))

const checkCard = (world: World, clerkId: string, userId: string) => {
  if (findCard(world, clerkId).userId !== userId) refuse('只能修改自己的名片')
}

const findOwn = (world: World, id: string | undefined, userId: string) =>
  templates(world).all.find(one => one.id === Number(id) && one.userId === userId) ?? refuse('模板不存在')

const isSignature = ({ type }: Stored) => type === 'public' || type === 'private'

const show = ({ id, content, title }: Stored): MessageTemplate => ({ id, content, ...(title && { title }) })

export const templateEndpoints = answers(templateCalls, {
  templateList: ({ clerkId = '', type }, { world, user }) =>
    templates(world)
      .all.filter(one => one.userId === user.id && one.clerkId === clerkId && isOf(type, one.type))
      .map(show)
      .reverse(),

  clerk_template_add: once(
    world => templates(world).all,
    ({ content = '', clerkId = '', id, title, type }, { world, user }) => {
      if (clerkId) checkCard(world, clerkId, user.id)
      if (!content.trim() || content.length > LONGEST) refuse(`请输入${LONGEST}字以内的内容`)
      if (id) return Object.assign(findOwn(world, id, user.id), { content }).id
      const template = { id: ++templates(world).lastId, content, userId: user.id, clerkId, title, type }
      // The newest signature of a card is the one in use.
      if (isSignature(template)) templates(world).inUse.set(clerkId, template.id)
      templates(world).all.push(template)
      return template.id
    },
    // Whoever types a signature again after he has switched to another one wants it in use.
    (one, world) => !isSignature(one) || templates(world).inUse.get(one.clerkId) === one.id,
  ),

  clerk_template_get: ({ id }, { world, user }) => show(findOwn(world, id, user.id)),

  clerk_template_del({ id }, { world, user }) {
    const { all } = templates(world)
    all.splice(all.indexOf(findOwn(world, id, user.id)), 1)
    return null
  },

  getLastSignContext({ clerkId = '' }, { world }) {
    const { all, inUse } = templates(world)
    const template = all.find(({ id }) => id === inUse.get(clerkId))
    return template ? { content: template.content, selfTableId: template.id } : null
  },

  updateModifiedTimeSignContextSort({ id, clerkId = '' }, { world, user }) {
    checkCard(world, clerkId, user.id)
    templates(world).inUse.set(clerkId, Number(id) === 0 ? 0 : findOwn(world, id, user.id).id)
    return null
  },

  pageClerkListByClerkId: (_, { world, user }) =>
    [...cards(world).values()]
      .filter(card => card.userId === user.id && card.status === 1)
      .map(card => card.id),
})
