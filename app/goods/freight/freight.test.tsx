import { fireEvent, screen } from '@testing-library/react-native'
import { listen } from '../../core/events'
import { renderScreen } from '../../core/hooks/renderScreen'
import { BY_PIECE, BY_WEIGHT, type FreightTemplate } from '../../core/types/freight'
import FreightTemplateEditor from './FreightTemplateEditor'
import { invertFree, moveTo, NO_PROVINCES, type ProvinceSets, toggleFree, withRule } from './provinceSets'
import { cleanRuleText, editsOf, formOf, formRefusal, LOW_THRESHOLD, requestOf } from './templateForm'

const mockDrawn: string[] = []
jest.mock('../../component/inputs/AppTextInput', () => ({
  AppTextInput: (props: any) => {
    mockDrawn.push(props.accessibilityLabel)
    return require('react').createElement(require('react-native').TextInput, props)
  },
}))
jest.mock('../../core/httpClient', () => ({ httpClient: { get: () => new Promise(() => {}) } }))

const area = (name: string) => ({ provinceCode: `code ${name}`, provinceName: name })
const [a, b, c] = ['a', 'b', 'c'].map(area)
const rule = { proBasicNum: 1500, basicPrice: 800, increaseNum: 500, increasePrice: 250, freePostageNum: 0 }
const template = {
  name: '模板',
  chargeType: BY_WEIGHT,
  sourceAddress: '文三路',
  sourceProvinceCode: 'p',
  sourceCityCode: 'c',
  sourceAreaCode: 'd',
  freeShippAreaList: [a],
  payAreaList: [{ ...b, ...rule }],
  notlogisticAreaList: [c],
} as FreightTemplate
const { sets } = formOf(template)
const names = (all: ProvinceSets) =>
  [all.free, all.paid, all.notpay].map(set => set.map(one => one.provinceName).join('')).join('|')

test.each([
  ['a free one is unticked', toggleFree(sets, a), '|ba|c'],
  ['a paid one is ticked', toggleFree(sets, b), 'ab||c'],
  ['an undelivered one is ticked', toggleFree(sets, c), 'ac|b|'],
  ['a rule is deleted', moveTo(sets, b, 'notpay'), 'a||cb'],
  ['an undelivered one is charged', moveTo(sets, c, 'paid'), 'a|bc|'],
  ['inverted', invertFree(sets, [a, b, c]), 'bc|a|'],
  ['a new template inverted', invertFree(NO_PROVINCES, [a, b, c]), 'abc||'],
])('provinces: %s', (_, moved, expected) => expect(names(moved)).toBe(expected))

test('a template goes through the form unchanged, and another unit keeps what was typed', () => {
  const form = formOf(template)
  expect(form.sets.paid[0]).toMatchObject({ proBasicNum: '1.5', basicPrice: '8.00', increaseNum: '0.5' })
  expect(JSON.parse(requestOf(form, [a, b, c]).payAreaList)).toEqual(template.payAreaList)
  const byPiece = requestOf({ ...form, chargeType: BY_PIECE }, [a, b, c])
  expect(JSON.parse(byPiece.payAreaList)[0]).toMatchObject({ proBasicNum: 1.5, basicPrice: 800 })
})

test('two people who change different provinces keep both changes, but not in two units', () => {
  const form = formOf(template)
  const typed = { ...form, sets: withRule(sets, b, 'basicPrice', '9') }
  const fresh = { ...form, sets: moveTo(sets, a, 'notpay') }
  const present = editsOf(form).over(typed, fresh)
  expect([names(present.sets), present.sets.paid[0].basicPrice]).toEqual(['|b|ca', '9'])
  const byPiece = { ...typed, chargeType: BY_PIECE } as const
  expect(editsOf(form).over(byPiece, fresh)).toEqual(byPiece)
})

test.each([
  ['2', '9', '10', LOW_THRESHOLD],
  ['2', '3', '10', ''],
  ['0.1', '0.2', '0.3', ''],
  ['', '9', '1', ''],
  ['2', '9', '0', ''],
])('first %s, step %s, free from %s', (first, step, threshold, refusal) => {
  const typed = { proBasicNum: first, increaseNum: step, freePostageNum: threshold }
  const paid = [{ ...sets.paid[0], ...typed }]
  expect(formRefusal({ ...formOf(template), sets: { ...sets, paid } })).toBe(refusal)
})

test.each([
  ['increasePrice', '.5', ''],
  ['increasePrice', '05', '0'],
  ['increasePrice', '１。５', '1.5'],
  ['increaseNum', '1.5', '15'],
  ['basicPrice', '.5', '.5'],
  ['proBasicNum', '1.2345', '1.2345'],
] as const)('%s typed as %s', (field, typed, kept) => expect(cleanRuleText(field, typed)).toBe(kept))

test.each([
  ['basicPrice', '.5', 'b首费：请填写正确的金额！'],
  ['basicPrice', '８。５', ''],
  ['proBasicNum', '1.2345', 'b首重：请填写正确的数量！'],
  ['freePostageNum', '1,200', ''],
  // What is left of a typed 0.5.
  ['increaseNum', '05', 'b续重：请填写正确的数量！'],
])('a rule with the %s "%s" is refused for "%s"', (field, typed, refusal) => {
  const paid = [{ ...sets.paid[0], [field]: typed }]
  expect(formRefusal({ ...formOf(template), sets: { ...sets, paid } })).toBe(refusal)
})

test('whoever types characters that a field drops is told', () => {
  const toasts: string[] = []
  const stop = listen('toast', ({ message }) => toasts.push(message))
  renderScreen(<FreightTemplateEditor data={template} />)
  fireEvent.changeText(screen.getByLabelText('b续重'), '1.5')
  fireEvent.changeText(screen.getByLabelText('b续费'), '12.345')
  fireEvent.changeText(screen.getByLabelText('b首费'), '12.345')
  expect(toasts).toEqual(['续重只能填写整数', '续费只能填写金额，最多两位小数'])
  stop()
})

test('with 34 paid provinces a keystroke draws one row', () => {
  const payAreaList = Array.from({ length: 34 }, (_, place) => ({ ...area(`省${place}号`), ...rule }))
  renderScreen(<FreightTemplateEditor data={{ ...template, payAreaList }} />)
  mockDrawn.length = 0
  fireEvent.changeText(screen.getByLabelText('省7号首费'), '12')
  expect(screen.getByLabelText('省7号首费').props.value).toBe('12')
  expect(new Set(mockDrawn.filter(Boolean).map(label => label.split('号')[0]))).toEqual(new Set(['省7']))
})
