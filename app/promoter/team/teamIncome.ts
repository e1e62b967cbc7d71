import { d, load } from '../../core/state'

/** The team's income in fen, if the user has not been told this amount yet; else 0. */
export const unseenTeamIncome = async (): Promise<number> => {
  const told = await load('msgCenter_unread_minePromoterTeamSumIncomeLocal')
  const income = d.msgCenter_unread_minePromoterTeamSumIncomeNew ?? 0
  return income === told ? 0 : income
}
