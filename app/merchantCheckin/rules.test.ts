import { ENTERPRISE, PERSON } from '../core/types/agreement'
import type { AuditedEnterprise } from '../core/types/enterprise'
import { checkDataCompletion, EMPTY_SIGNER, identityRecord } from './esign/signerForm'
import {
  areGiftsComplete,
  computeTimeDiff,
  currentWay,
  orderKey,
  servicesText,
  stepState,
  ticked,
  togglePackage,
} from './fees/feeRules'
import { editRequest, inPlace, materialsOf, materialsProblem } from './materials/materialRules'

const packages = (ticks: string) =>
  [...'Pabc'].map(code => ({
    code,
    name: code,
    parent: 'ab'.includes(code) ? 'P' : undefined,
    isSelect: ticks.includes(code),
  }))

test.each([
  ['', 'P', 'Pab'],
  ['a', 'b', 'Pab'],
  ['', 'a', 'a'],
  ['Pab', 'a', 'b'],
  ['Pab', 'P', 'ab'],
  ['', 'c', 'c'],
])('with "%s" ticked, a tap on %s leaves "%s"', (before, code, after) => {
  expect(ticked(togglePackage(packages(before), code)).map(one => one.code)).toEqual([...after])
})

test('what is ordered does not depend on the order of the services', () => {
  const keyOf = (list: ReturnType<typeof packages>) => orderKey({ services: servicesText(list) })
  expect(keyOf(packages('ab').reverse())).toBe(keyOf(packages('ab')))
  expect(keyOf(packages('a'))).not.toBe(keyOf(packages('ab')))
})

test('only ticked services are sent, and only tickets that hold a code', () => {
  expect(servicesText(packages(''))).toBeUndefined()
  const services = packages('ab').map(one => ({ ...one, ticketCode: one.code === 'b' ? 'T' : '' }))
  expect(servicesText(services)).toBe('[{"code":"a"},{"code":"b","ticketCode":"T"}]')
})

test.each([
  ['abc', 'a', false, false],
  ['abc', 'abc', false, true],
  ['abc', 'P', false, true],
  ['', '', false, false],
  ['', '', true, true],
])(
  'two gifts of "%s" with "%s" ticked (empty groups skipped: %s)',
  (options, ticks, skipsEmpty, isComplete) => {
    const group = {
      code: 'P',
      name: '',
      optional: { size: 2, list: [...options].map(code => ({ code, name: '' })) },
    }
    expect(areGiftsComplete([group], packages(ticks), skipsEmpty)).toBe(isComplete)
  },
)

test.each([
  [-1, '已过期'],
  [30_000, '即将到期'],
  [61 * 60_000, '2小时'],
  [86_399_999, '24小时'],
  [86_400_000, '1天'],
])('%i ms left read %s', (left, text) => expect(computeTimeDiff(left, 0)).toBe(text))

test('a withdrawn pay way gives way to the first offered, and an unpaid past step is not drawn', () => {
  expect(currentWay({ stepOnlineOnce: 0, stepOnlineMore: 1, stepDeposit: 0 }, 'stepDeposit')).toBe(
    'stepOnlineMore',
  )
  expect([1, 2, 3].map(step => stepState({ step, status: -1 }, 2))).toEqual([null, 'current', 'waiting'])
})

const record = {
  merchantType: 'merchant',
  nature: 1,
  headimg: 'h',
  phone: '1,2',
  albumBg: ['a'],
  docs: ['d'],
  lat: 30,
  lng: 104,
  addr: '成都',
  docsAudit: -1,
} as AuditedEnterprise

test.each([
  [{}, { items: '' }],
  [{ intro: '新' }, { items: 'intro', auditFailItemName: '营业执照备案' }],
  [{ phone: '3' }, { items: 'phone', phone: '3,2' }],
  [
    { nature: 0 as const, idcard_front: 'f', idcard_back: 'b' },
    { items: 'nature,docs', docs: '["f","b"]', auditFailItemName: '' },
  ],
])('the change %j is handed in as %j', (change, request) => {
  expect(editRequest(record, { ...materialsOf(record), ...change }, record)).toMatchObject(request)
})

test.each([
  [{ phone: '3' }, { items: 'phone' }],
  [{ idcard_front: 'new' }, { items: 'docs', docs: '["new","b","more"]' }],
])('a person with three pictures who changes %j hands in %j', (change, request) => {
  const person = { ...record, nature: 0, docs: ['f', 'b', 'more'] } as AuditedEnterprise
  expect(editRequest(person, { ...materialsOf(person), ...change }, person)).toMatchObject(request)
})

test.each([
  ['the first', ['b'], ['b', 'new'], ['new', 'b']],
  ['the second', ['f'], ['f', 'new'], ['f', 'new']],
  ['no', ['f', 'b'], ['f', 'b', 'new'], ['f', 'b', 'new']],
])('a picture that replaces %s side of an identity card', (_, left, filled, places) => {
  expect(inPlace(filled, inPlace(left, ['f', 'b']))).toEqual(places)
})

test.each([
  [{ albumBg: [], docs: [] }, '请上传宣传图'],
  [{ nature: 0 as const, idcard_back: 'b' }, '请上传身份证正面照'],
  [{ nature: 0 as const, idcard_front: 'f', idcard_back: 'b', isCommitted: false }, '请勾选合法经营承诺书'],
  [{ isCommitted: false }, ''],
])('materials with %j lack "%s"', (change, problem) => {
  expect(materialsProblem('merchant', { ...materialsOf(record), ...change })).toBe(problem)
})

test('an identity holds what its agreement and its signer need, and no more', () => {
  const form = {
    ...EMPTY_SIGNER,
    name: '法人',
    storeName: '公司',
    storeAddr: '杭州',
    bankName: '银行',
    inviteCode: '1',
    idType: 'other',
  }
  const agreement = { fileId: '', fileName: '', signStatus: 0, countyCode: '33', inviteCode: '8' }
  const region = identityRecord(form, { ...agreement, type: 'region' }, ENTERPRISE)
  expect(region).toMatchObject({
    name: '公司',
    orgLegalName: '法人',
    bankName: '银行',
    countyCode: '33',
    inviteCode: '8',
  })
  const plain = identityRecord(form, agreement, PERSON)
  expect([plain.name, plain.bankName, plain.countyCode]).toEqual(['法人', undefined, undefined])
  expect(checkDataCompletion(form, agreement, ENTERPRISE)).toBe('请填写工商注册号')
})
