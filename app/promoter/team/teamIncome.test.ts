import { forgetTraces } from '../../core/account/forgetTraces'
import { sessionNumber } from '../../core/session'
import { d } from '../../core/state'
import type { User } from '../../core/types/user'
import { keepToldIncome, unseenTeamIncome } from './teamIncome'

test('a new login announces no income of which the user was told before', async () => {
  const seenBy = async (id: string) => {
    d.user = { id } as User
    d.msgCenter_unread_minePromoterTeamSumIncomeNew = 500
    return unseenTeamIncome()
  }
  expect(await seenBy('7')).toBe(500)
  await keepToldIncome(500)
  await forgetTraces(sessionNumber(), [])
  expect(await seenBy('7')).toBe(0)
  expect(await seenBy('8')).toBe(500)
})
