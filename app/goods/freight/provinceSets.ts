import type { FreightArea, FreightPrice } from '../../core/types/freight'

export type RuleField = keyof FreightPrice

/** The rule of a province as it is typed: pieces or kilograms, and yuan. */
export type PaidRow = FreightArea & Record<RuleField, string>

/** A province stands in at most one of the sets. One that stands in none is not delivered to either. */
export interface ProvinceSets {
  free: FreightArea[]
  paid: PaidRow[]
  /** Provinces without delivery. */
  notpay: FreightArea[]
}

export const NO_PROVINCES: ProvinceSets = { free: [], paid: [], notpay: [] }

export const areaOf = ({ provinceCode, provinceName }: FreightArea): FreightArea => ({
  provinceCode,
  provinceName,
})

export const holds = (areas: FreightArea[], { provinceName }: FreightArea): boolean =>
  areas.some(one => one.provinceName === provinceName)

const emptyRow = (area: FreightArea): PaidRow => ({
  ...areaOf(area),
  proBasicNum: '',
  basicPrice: '',
  increaseNum: '',
  increasePrice: '',
  freePostageNum: '0',
})

/** Puts a province at the end of one set, and takes it out of the others. */
export const moveTo = (sets: ProvinceSets, area: FreightArea, target: keyof ProvinceSets): ProvinceSets => {
  if (holds(sets[target], area)) return sets
  const without = <T extends FreightArea>(areas: T[]) =>
    holds(areas, area) ? areas.filter(one => one.provinceName !== area.provinceName) : areas
  const rest = {
    free: without(sets.free),
    paid: without(sets.paid),
    notpay: without(sets.notpay),
  }
  return { ...rest, [target]: [...rest[target], target === 'paid' ? emptyRow(area) : areaOf(area)] }
}

/** A tap in the grid: a free province becomes a paid one, any other a free one. */
export const toggleFree = (sets: ProvinceSets, area: FreightArea): ProvinceSets =>
  moveTo(sets, area, holds(sets.free, area) ? 'paid' : 'free')

/** Every province becomes a free one. */
export const freeAll = (provinces: FreightArea[]): ProvinceSets => ({ ...NO_PROVINCES, free: provinces })

/** The free provinces become paid ones, and all others free. Earlier rules are dropped. */
export const invertFree = ({ free }: ProvinceSets, provinces: FreightArea[]): ProvinceSets => ({
  free: provinces.filter(area => !holds(free, area)),
  paid: provinces.filter(area => holds(free, area)).map(emptyRow),
  notpay: [],
})

/** The other rows stay the same objects, so that they are not drawn again. */
export const withRule = (
  sets: ProvinceSets,
  area: FreightArea,
  field: RuleField,
  text: string,
): ProvinceSets => ({
  ...sets,
  paid: sets.paid.map(row => (row.provinceName === area.provinceName ? { ...row, [field]: text } : row)),
})
