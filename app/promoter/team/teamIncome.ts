import { d, load, save } from '../../core/state'

const userId = () => d.user?.id ?? ''

/** The team's income in fen, if the user has not been told this amount yet; else 0. */
export const unseenTeamIncome = async (): Promise<number> => {
  // A logout deletes the first of these two fields.
  const told =
    (await load('msgCenter_unread_minePromoterTeamSumIncomeLocal')) ||
    (await load('toldTeamIncomes'))?.[userId()]
  const income = d.msgCenter_unread_minePromoterTeamSumIncomeNew ?? 0
  return income === told ? 0 : income
}

export const keepToldIncome = async (income: number): Promise<void> => {
  await save('msgCenter_unread_minePromoterTeamSumIncomeLocal', income)
  await save('toldTeamIncomes', { ...(await load('toldTeamIncomes')), [userId()]: income })
}
