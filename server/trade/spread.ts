/**
 * Spreads an amount over shares by their weight: whole numbers that add up to it. No share gets more than
 * its weight unless the amount is more than all of them.
 */
export const spread = (amount: number, weights: number[]): number[] => {
  const all = weights.reduce((sum, weight) => sum + weight, 0)
  if (!all) return weights.map((_, index) => (index ? 0 : amount))
  let before = 0
  let given = 0
  return weights.map(weight => {
    before += weight
    const share = Math.floor((amount * before) / all) - given
    given += share
    return share
  })
}
