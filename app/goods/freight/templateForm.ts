import {
  BY_PIECE,
  BY_WEIGHT,
  type ChargeType,
  type FreightArea,
  type FreightTemplate,
  type PaidArea,
} from '../../core/types/freight'
import type { AreaNode } from '../../core/types/places'
import { Edits, ListEdits } from '../../core/utils/edits'
import { isFreeRule } from '../../core/utils/freight'
import { fen2yuan, g2kg, kg2g, yuan2fen, yuanRefusal } from '../../core/utils/money'
import { number, plainNumber } from '../../core/utils/numbers'
import type { TemplateRequest } from '../calls'
import { areaOf, holds, NO_PROVINCES, type PaidRow, type ProvinceSets, type RuleField } from './provinceSets'

export const LOW_THRESHOLD = '满件包邮数量不能小于商品数量的总和'

export interface TemplateForm {
  name: string
  chargeType: ChargeType
  /** Province, city and district from which goods are sent. */
  origin: Pick<AreaNode, 'label' | 'value'>[]
  address: string
  sets: ProvinceSets
}

const rowOf = (rule: PaidArea, chargeType: ChargeType): PaidRow => {
  const quantity = (value: number) => (chargeType === BY_WEIGHT ? g2kg(value) : String(value ?? 0))
  const yuan = (fen: number) => (fen ? fen2yuan(fen) : '0')
  return {
    ...areaOf(rule),
    proBasicNum: quantity(rule.proBasicNum),
    basicPrice: yuan(rule.basicPrice),
    increaseNum: quantity(rule.increaseNum),
    increasePrice: yuan(rule.increasePrice),
    freePostageNum: quantity(rule.freePostageNum),
  }
}

const ruleOf = (row: PaidRow, chargeType: ChargeType): PaidArea => {
  const quantity = chargeType === BY_WEIGHT ? kg2g : number
  return {
    ...areaOf(row),
    proBasicNum: quantity(row.proBasicNum),
    basicPrice: yuan2fen(row.basicPrice),
    increaseNum: quantity(row.increaseNum),
    increasePrice: yuan2fen(row.increasePrice),
    freePostageNum: quantity(row.freePostageNum),
  }
}

export const formOf = (template?: FreightTemplate): TemplateForm => {
  if (!template) return { name: '', chargeType: BY_PIECE, origin: [], address: '', sets: NO_PROVINCES }
  const chargeType = template.chargeType || BY_PIECE
  return {
    name: template.name,
    chargeType,
    origin: [
      { label: template.sourceProvinceName, value: template.sourceProvinceCode },
      { label: template.sourceCityName, value: template.sourceCityCode },
      { label: template.sourceAreaName, value: template.sourceAreaCode },
    ].filter(({ value }) => value),
    address: template.sourceAddress ?? '',
    sets: {
      free: template.freeShippAreaList ?? [],
      paid: (template.payAreaList ?? []).map(rule => rowOf(rule, chargeType)),
      notpay: template.notlogisticAreaList ?? [],
    },
  }
}

const SETS = ['free', 'paid', 'notpay'] as const

/** Each province with the set in which it stands. */
const standing = (sets: ProvinceSets) =>
  SETS.flatMap(set => sets[set].map(area => ({ code: area.provinceName, set, area })))

const setsOf = (provinces: ReturnType<typeof standing>): ProvinceSets => {
  const inSet = (wanted: keyof ProvinceSets) =>
    provinces.filter(({ set }) => set === wanted).map(({ area }) => area)
  return { free: inSet('free'), paid: inSet('paid') as PaidRow[], notpay: inSet('notpay') }
}

/** Each province counts by itself: others may have closed another one meanwhile, or set its fee. */
export const editsOf = (loaded: TemplateForm): Pick<Edits<TemplateForm>, 'over'> => {
  const edits = new Edits(loaded, [
    ['chargeType', 'sets'],
    ['origin', 'address'],
  ])
  const provinces = new ListEdits(standing(loaded.sets), undefined, province => province)
  return {
    over(typed, fresh) {
      const present = edits.over(typed, fresh)
      // The way to charge decides on the unit of the quantities, which cannot be mixed.
      if ([typed, fresh].some(({ chargeType }) => chargeType !== loaded.chargeType)) return present
      return { ...present, sets: setsOf(provinces.over(standing(typed.sets), standing(fresh.sets))) }
    },
  }
}

/**
 * Whether delivery would be free before the first step is complete. Thousandths are compared, because they
 * add up exactly.
 */
export const isThresholdLow = ({ proBasicNum, increaseNum, freePostageNum }: PaidRow): boolean =>
  number(freePostageNum) > 0 && kg2g(freePostageNum) < kg2g(proBasicNum) + kg2g(increaseNum)

const QUANTITY = /^\d+(\.\d{1,3})?$/
/** "05" is what is left of a typed 0.5. */
const STEP = /^(0|[1-9]\d*)(\.\d{1,3})?$/

const fieldRefusal = (field: RuleField, text: string): string => {
  if (!text) return ''
  if (field === 'basicPrice' || field === 'increasePrice') return yuanRefusal(text, false)
  return (field === 'increaseNum' ? STEP : QUANTITY).test(plainNumber(text)) ? '' : '请填写正确的数量！'
}

/** Why a rule cannot be saved, with the field that is wrong; "" when it can. */
const rowRefusal = (row: PaidRow, chargeType: ChargeType): string => {
  for (const [field, label] of Object.entries(ruleLabels(chargeType)) as [RuleField, string][]) {
    const refusal = fieldRefusal(field, row[field])
    if (refusal) return `${row.provinceName}${label}：${refusal}`
  }
  return row.proBasicNum && row.increaseNum && isThresholdLow(row) ? LOW_THRESHOLD : ''
}

/** Why the form cannot be saved; "" when it can. */
export const formRefusal = ({ name, address, origin, chargeType, sets }: TemplateForm): string => {
  if (!name.trim()) return '请输入模板名称!'
  if (!address.trim()) return '请输入详细地址!'
  if (origin.length < 3) return '请选择城市!'
  return sets.paid.map(row => rowRefusal(row, chargeType)).find(Boolean) ?? ''
}

/** What the seller has to agree to: he pays for the delivery where he has set no price. "" when that is nowhere. */
export const freeWarning = ({ chargeType, sets }: TemplateForm): string => {
  const free = sets.paid.filter(row => isFreeRule(ruleOf(row, chargeType)))
  const names = free.map(row => row.provinceName).join('、')
  return names && `${names}没有设置运费，将会包邮，确定保存吗？`
}

export const requestOf = (form: TemplateForm, provinces: FreightArea[]): TemplateRequest => {
  const { name, chargeType, origin, address, sets } = form
  return {
    name,
    chargeType,
    sourceAddress: address,
    sourceProvinceCode: origin[0].value,
    sourceCityCode: origin[1].value,
    sourceAreaCode: origin[2].value,
    freeShippAreaList: JSON.stringify(provinces.filter(area => holds(sets.free, area))),
    payAreaList: JSON.stringify(sets.paid.map(row => ruleOf(row, chargeType))),
    notlogisticAreaList: JSON.stringify(sets.notpay.map(areaOf)),
  }
}

/** What the fields of a rule are called. */
export const ruleLabels = (chargeType: ChargeType): Record<RuleField, string> => {
  const word = chargeType === BY_WEIGHT ? '重' : '件'
  return {
    proBasicNum: `首${word}`,
    basicPrice: '首费',
    increaseNum: `续${word}`,
    increasePrice: '续费',
    freePostageNum: '满包邮',
  }
}

const money = (typed: string): string => {
  const [whole, ...rest] = typed
    .replace(/^0\d+/, '0')
    .replace(/[^\d.]/g, '')
    .split('.')
  if (!whole) return ''
  return rest.length ? `${whole}.${rest.join('').slice(0, 2)}` : whole
}

/** What stays of a text that is typed into a field of a rule. The others keep it, and are checked before a save. */
export const cleanRuleText = (field: RuleField, text: string): string => {
  if (field === 'increaseNum') return plainNumber(text).replace(/\D/g, '')
  return field === 'increasePrice' ? money(plainNumber(text)) : text
}
