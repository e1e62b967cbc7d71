import { templateCalls } from '../../app/core/calls/templates'
import { cards } from '../cards/cards'
import { demoWorld } from '../core/testing'

const OWNER = '1002'

test('a signature that is typed again after another one is in use again, and a repeated request adds none', async () => {
  const { world, ask } = demoWorld()
  const clerkId = [...cards(world).values()].find(card => card.userId === OWNER)!.id
  const add = (content: string) =>
    ask(templateCalls, 'clerk_template_add', { content, clerkId, type: 'public' }, OWNER)
  const inUse = async () => (await ask(templateCalls, 'getLastSignContext', { clerkId }, OWNER))?.content
  const other = await add('诚信经营')
  const first = await add('以茶会友')
  expect(await add('以茶会友')).toBe(first)
  await ask(templateCalls, 'updateModifiedTimeSignContextSort', { id: other, clerkId }, OWNER)
  expect(await inUse()).toBe('诚信经营')
  await add('以茶会友')
  expect(await inUse()).toBe('以茶会友')
})
