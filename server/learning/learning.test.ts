import { documentCalls } from '../../app/core/calls/documents'
import { demoWorld } from '../core/testing'
import { people } from '../people/people'
import { showUser } from '../people/userRecord'

test.each(['audio', 'video'])('the session tells who gets the %s lesson for promoters', async type => {
  const { world, ask } = demoWorld()
  const users = [...people(world).values()].map(person => showUser(world, person))
  const lessons = async (role: string, userId?: string) =>
    (await ask(documentCalls, 'promoter_biz_doc_page_filter', { role, type }, userId)).count
  const promoter = users.find(user => user.promoter === 1)!
  const other = users.find(user => user.promoter !== 1)!
  expect(await lessons('promoter')).toBe(11)
  expect(await lessons('promoter', other.id)).toBe(11)
  expect(await lessons('all', promoter.id)).toBe(12)
})
