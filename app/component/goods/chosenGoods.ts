/** Chooses something or takes it back; the last chosen stands last. Null when as many as allowed are chosen. */
export const toggleChosen = <T extends { code: string }>(
  chosen: readonly T[],
  one: T,
  most: number,
): T[] | null => {
  const others = chosen.filter(({ code }) => code !== one.code)
  if (others.length < chosen.length) return others
  return chosen.length < most ? [...chosen, one] : null
}
