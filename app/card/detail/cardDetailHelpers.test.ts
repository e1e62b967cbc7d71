import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { watchField } from '../../core/state'
import type { ClerkCard } from '../../core/types/card'
import { miniProgramOf } from './cardDetailHelpers'

test("a card does not lead to a colleague's page in their enterprise's mini program", async () => {
  const answer = { status: 200, data: { mpId: 'gh_1', page: 'pages/card?id=7' } }
  global.fetch = jest.fn(async () => ({ status: 200, json: async () => answer })) as any
  const kept = new Promise<void>(done => watchField('wechatRouteStorage', done))
  const [card, colleague] = ['7', '8'].map(id => ({ id, merchantCode: 'M1' }) as ClerkCard)
  await touchRouterWechat('M1', 'clerk', card)
  await kept
  expect(miniProgramOf(card)?.path).toBe('pages/card?id=7')
  expect(miniProgramOf(colleague)).toBeNull()
})
